import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import { withQuery } from '@/utils/page/withQuery'
import { stockLedgerApi } from './ledgerApi'

/** Where the goods are that an agent has had sent out. */
export default withQuery({ id: 0 }, ({ id }) =>
  defineParcelPage(async () => {
    const { details, express_name = '', express_no = '', traces } = await stockLedgerApi.parcel({ id })
    const list = express_no ? { Traces: traces ?? [] } : null
    return {
      goods_list: details,
      list: express_no || express_name ? [{ express_name, express_no, list }] : [],
    }
  }),
)
