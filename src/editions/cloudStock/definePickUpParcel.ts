import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import type { ExpressInfo } from '@/modules/orders/parcelApi'
import { withQuery } from '@/utils/page/withQuery'
import { stockLedgerApi, type PickUpParcel } from './ledgerApi'

/** Where the goods are that an agent has had sent out; `details` tells more of a parcel that has left. */
export const definePickUpParcel = (details?: (parcel: PickUpParcel) => Partial<ExpressInfo>) =>
  withQuery({ id: 0 }, ({ id }) =>
    defineParcelPage(async () => {
      const parcel = await stockLedgerApi.parcel({ id })
      const { express_name = '', express_no = '', traces } = parcel
      const way = express_no ? { list: { Traces: traces ?? [] }, ...details?.(parcel) } : {}
      return {
        goods_list: parcel.details,
        list: express_no || express_name ? [{ express_name, express_no, ...way }] : [],
      }
    }),
  )
