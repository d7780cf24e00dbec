import { defineGroupOrder } from '@/editions/groupOrders/groupOrder'
import { withQuery } from '@/utils/page/withQuery'
import { groupRushApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineGroupOrder({
    async load() {
      const { order, address } = await groupRushApi.order({ id })
      return { ...order, address }
    },
  }),
)
