import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import type { ExpressInfo } from '@/modules/orders/parcelApi'
import { withQuery } from '@/utils/page/withQuery'
import { stockLedgerApi, type PickUpParcel } from './ledgerApi'

/** Where the goods are that an agent has had sent out; `express` tells what is known of a parcel that has left. */
export const definePickUpParcel = (express: (parcel: PickUpParcel) => ExpressInfo | undefined) =>
  withQuery({ id: 0 }, ({ id }) =>
    defineParcelPage(async () => {
      const parcel = await stockLedgerApi.parcel({ id })
      const known = express(parcel)
      return { goods_list: parcel.details, list: known ? [known] : [] }
    }),
  )
