/*
 * Shows one group order, loaded by the `id` in the page's address.
 */
import { defineGroupOrder } from '@/editions/groupOrders/groupOrder'
import { withQuery } from '@/utils/page/withQuery'
import { luckyGroupApi } from './api'
import { payButton } from './orderButtons'
import { luckyWords, useLuckyConfig } from './words'

export default withQuery({ id: 0 }, ({ id }) => {
  const config = useLuckyConfig()
  return defineGroupOrder({
    // The reply holds the address beside the order; spread last, it replaces an `address` of the
    // order's own.
    async load() {
      const { order, address } = await luckyGroupApi.order({ id })
      return { ...order, address }
    },
    // A function, since the configuration may arrive after setup.
    playName: () => luckyWords(config.value).join_team_text,
    buttons: payButton,
  })
})
