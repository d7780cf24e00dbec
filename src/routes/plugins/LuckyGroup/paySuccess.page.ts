/*
 * Shows how the group of an order stands, loaded by the `order_id` in the address, and where
 * invited friends should go.
 */
import { defineGroupResult } from '@/editions/groupOrders/defineGroupResult'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { luckyGroupApi } from './api'
import { luckyWords, useLuckyConfig } from './words'

const home = '/plugins/LuckyGroup/index'

export default withQuery({ order_id: 0 }, ({ order_id }) => {
  const config = useLuckyConfig()
  return defineGroupResult({
    load: () => luckyGroupApi.result({ order_id }),
    headline: () => `等待${luckyWords(config.value).activity_start_text}`,
    playName: () => luckyWords(config.value).join_team_text,
    // The ticker stays empty until the configuration has arrived and says exactly 1.
    ticker: ({ list = [] }) => (config.value.is_show_lunbo === 1 ? list : []),
    home,
    // Without goods to point at, the invitation leads to the home.
    invitation: ({ goods_id }) =>
      goods_id ? formatAddress({ route: '/plugins/LuckyGroup/productDetail', query: { goods_id } }) : home,
  })
})
