import { defineGroupOrder } from '@/editions/groupOrders/groupOrder'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { groupRushApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineGroupOrder({
    async load() {
      const { order, address } = await given(groupRushApi.order({ id }))
      return { ...order, address }
    },
  }),
)
