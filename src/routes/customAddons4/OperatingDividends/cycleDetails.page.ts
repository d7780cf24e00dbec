import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { orderedGoods } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { CountStatus, operatingDividendsApi, Role } from './api'

export default withQuery({ type: 0, cycleId: 0 }, ({ type, cycleId }) => {
  const isPartner = type === Role.partner
  const { getPartnerGoodsList, getOperationGoodsList, getPartnerOrderList, getOperationOrderList } =
    operatingDividendsApi
  const query = { cycle_id: cycleId }

  const goods = ledgerList({
    list: isPartner ? getPartnerGoodsList : getOperationGoodsList,
    query,
    limit: 5,
    row: ({ goods: sold, turnover, reward_money, avg_dividend }) => ({
      goods: sold && [{ pic_url: sold.cover_pic, goods_name: sold.goods_name }],
      figures: [
        { title: '营业额', value: turnover || 0 },
        { title: '分红金额', value: reward_money || 0 },
        ...(isPartner ? [{ title: '预计分红', value: avg_dividend || 0 }] : []),
      ],
    }),
  })

  const orders = ledgerList({
    list: isPartner ? getPartnerOrderList : getOperationOrderList,
    query,
    limit: 5,
    filters: [
      {
        kind: 'choice',
        title: '统计状态',
        options: [
          { name: '已统计', query: { settlement_status: CountStatus.counted } },
          { name: '待统计', query: { settlement_status: CountStatus.pending } },
        ],
      },
    ],
    row: ({ order_no, performance, reward_money, order }) => ({
      ...orderedGoods({ ...order, order_no }),
      lines: {
        营业额: performance || 0,
        分红金额: moneyText(reward_money || 0),
        下单时间: handleTime(order?.created_at),
      },
    }),
  })

  return defineLedger({
    title: '周期详情',
    tabs: [
      { name: '商品统计', own: goods },
      { name: '订单统计', own: orders },
    ],
  })
})
