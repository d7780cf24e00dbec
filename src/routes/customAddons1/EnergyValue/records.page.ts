import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountChange } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { energyValueApi } from './api'

export default withQuery({ wallet: '' }, ({ wallet }) =>
  defineLedger({
    title: (_, { text = '' }) => text,
    head: (_, { text = '', value }) => ({ main: { title: `当前${text}`, value } }),
    list: energyValueApi.log,
    query: { wallet },
    key: ({ id }) => id,
    row: accountChange,
  }),
)
