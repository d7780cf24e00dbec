import { defineLedger } from '@/modules/ledger/defineLedger'
import { prizeRow } from '@/modules/records/prizeRow'
import { accountFigure, personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { platformClerkApi, storeRewardApi } from './api'

/** A clerk's rewards; with the type "admin" those of the store whose back office is open. */
export default withQuery({ type: '' }, ({ type }) => {
  const api = type === 'admin' ? storeRewardApi : platformClerkApi
  return defineLedger({
    title: '核销收益',
    info: api.income,
    infoFirst: true,
    head: (clerk) => ({
      person: personOf(clerk),
      figures: clerk.accountList?.map((tile, tab) => ({ ...accountFigure(tile), tab })),
    }),
    tabs: ({ accountList = [] }) => accountList.map((tile) => ({ query: { type: tile.type } })),
    caption: '结算记录',
    list: api.records,
    row: (record, _, clerk) => ({
      ...prizeRow.captioned(clerk, record.amounts),
      lines: {
        商品名称: record.goods_name,
        订单编号: record.order_no,
        核销奖励: record.reward_num,
        核销时间: record.clerk_time,
      },
    }),
  })
})
