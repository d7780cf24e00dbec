import { defineGroupResult } from '@/editions/groupOrders/defineGroupResult'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { luckyGroupApi } from './api'
import { loadConfig, luckyWords } from './words'

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineGroupResult({
    async load() {
      const [result, config] = await Promise.all([luckyGroupApi.result({ order_id }), loadConfig()])
      return { ...result, config }
    },
    headline: ({ config = {} }) => `等待${luckyWords(config).activity_start_text}`,
    playName: ({ config = {} }) => luckyWords(config).join_team_text,
    ticker: ({ config, list }) => (config.is_show_lunbo === 1 ? list : []),
    home: '/plugins/LuckyGroup/index',
    invitation: ({ goods_id }) =>
      formatAddress({ route: '/plugins/LuckyGroup/productDetail', query: { goods_id } }),
  }),
)
