import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { storeRewardApi } from './api'

export default defineLedger({
  title: '核销统计',
  list: storeRewardApi.statistics,
  row: ({ user, ...record }) => ({
    person: personOf(user),
    lines: {
      手机号: user?.mobile,
      产品名称: record.goods_name,
      订单编号: record.order_no,
      核销员: record.clerk_user_info,
      核销奖励: record.reward_num,
      核销时间: record.clerk_time,
    },
  }),
})
