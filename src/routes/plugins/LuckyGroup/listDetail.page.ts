import { defineGroupOrder } from '@/editions/groupOrders/groupOrder'
import { withQuery } from '@/utils/page/withQuery'
import { luckyGroupApi } from './api'
import { payButton } from './orderButtons'
import { loadConfig, luckyWords } from './words'

export default withQuery({ id: 0 }, ({ id }) =>
  defineGroupOrder({
    async load() {
      const [{ order, address }, config] = await Promise.all([luckyGroupApi.order({ id }), loadConfig()])
      return { ...order, address, playName: luckyWords(config).join_team_text }
    },
    buttons: payButton,
  }),
)
