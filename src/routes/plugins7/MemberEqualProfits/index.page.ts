import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { prizeRow } from '@/modules/records/prizeRow'
import { withUnit } from '@/modules/records/recordParts'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { equalProfitsApis, type EqualProfit } from './api'

function incomeOf(profit: EqualProfit) {
  const isSettled = profit.is_settle === 1
  return {
    user_id: profit.user_id,
    avatar_url: profit.order_user_avatar_url,
    nickname: profit.order_user_nickname,
    created_at: profit.order_created_at,
    status: profit.settle_status || (isSettled ? '已结算' : '未结算'),
    status_type: Number(isSettled),
  }
}

export default withQuery({ type: 'member_equal_profits', name: '会员平级收入' }, ({ type, name: title }) => {
  const api = equalProfitsApis.get(type)
  if (!api) {
    toast('未知的业务类型')
    return defineLedger({ title, panel: () => h(krEmpty) })
  }
  return defineIncomeCentre({
    title,
    info: api.info,
    whenOff: 'notice',
    marks: ({ agent_level }) => [agent_level],
    tiles: (info) => [
      incomeTile('未结算', info.un_settle_commission),
      incomeTile('已结算', info.settle_commission),
      incomeTile('昨日收益', info.yesterday_settle_commission),
      incomeTile('总收益', info.total_commission),
    ],
    caption: '收入明细',
    list: api.profits,
    limit: 10,
    row: (profit) => ({
      ...prizeRow.timed(incomeOf(profit), '下单时间'),
      lines: {
        订单编号: profit.order_no,
        分润金额: withUnit(profit.amount),
        收入: { text: withUnit(profit.commission), tone: 'good' },
        收入类型: profit.type,
      },
    }),
  })
})
