import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { useRootStore } from '@/store/root'
import { consumUpgradeApi, countsLater, CountStatus, Market } from './api'

const markets = [
  { key: 'self', name: '自身' },
  { key: 'direct', name: '一级市场' },
  { key: 'indirect', name: '二级市场' },
  { key: 'channel', name: '渠道销售' },
] as const

/** Orders are counted meanwhile: the total is asked for again with each market and state, though it is the same for all. */
const total = (_shown: { market?: number; status?: number }) => consumUpgradeApi.getUserInfo()

export default defineLedger({
  title: ({ custom_system }) => custom_system?.title || '消费升级',
  info: total,
  infoFirst: true,
  infoForAll: true,
  whenOff: 'notice',
  head: ({ custom_system, total_num }) => ({
    person: oneself(useRootStore().userInfo?.mobile),
    figures: [
      { title: custom_system?.member_total_calc_count || '当前会员总计算数量', value: total_num || 0 },
    ],
  }),
  tabs: ({ frontend_names: names }) =>
    markets.map(({ key, name }) => ({
      name: names?.[key] || name,
      query: { tab: Market[key] },
      info: { market: Market[key] },
    })),
  filters: ({ statistics_type }, { settled_num, unsettled_num }) =>
    statistics_type === countsLater
      ? [
          {
            kind: 'choice',
            title: '统计状态',
            options: [
              { name: `已统计(${settled_num || 0})`, query: { statistics_status: CountStatus.counted } },
              {
                name: `待统计(${unsettled_num || 0})`,
                query: { statistics_status: CountStatus.pending },
                info: { status: CountStatus.pending },
              },
            ],
          },
        ]
      : [],
  caption: ({ statistics_type }, { settled_num }) =>
    statistics_type === countsLater ? '' : `累计计算数量 ${settled_num || 0}`,
  list: consumUpgradeApi.getList,
  limit: 5,
  row: (order) => ({
    title: order.order_no,
    lines: {
      商品名称: order.goods_name,
      数量: order.goods_num,
      下单人: order.nickname,
      订单金额: `¥${order.original_goods_price ?? ''}`,
      实付金额: `¥${order.goods_price ?? ''}`,
      用户获得数量: order.compute_num,
      下单时间: order.order_time_text,
      订单状态: order.order_status_text,
    },
  }),
})
