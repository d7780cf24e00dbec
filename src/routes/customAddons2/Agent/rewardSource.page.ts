import { defineLedger } from '@/modules/ledger/defineLedger'
import type { LineValue, Tone } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { agentApi } from './api'
import { headOf } from './headOf'

const tones: Record<number, Tone> = { 0: 'waiting', 1: 'good' }

const named = (id?: number, nickname = '', avatar = ''): LineValue => ({
  text: `${nickname} (ID：${id ?? ''})`,
  avatar,
})

/** The orders that a cycle's rewards come from. */
export default withQuery({ cycle_id: 0, userData: '' }, ({ cycle_id, userData }) =>
  defineLedger({
    title: '服务商',
    head: headOf(userData, ({ level_name = '' }) => [`服务商等级: ${level_name}`]),
    list: agentApi.getawardList,
    query: { cycle_id },
    row: ({ order, from_user: provider, ...award }) => {
      const buyer = order?.from_user
      return {
        lines: {
          订单编号: award.order_no,
          下单用户: named(buyer?.id, buyer?.nickname, buyer?.avatar_url),
          支付时间: handleTime(award.pay_time),
          订单金额: award.goods_price ?? 0,
          奖励来源: named(provider?.user_id, provider?.nickname, provider?.avatar_url),
          层数: award.rank,
          [award.settle_text ?? '']: { text: `¥${award.money ?? 0}`, tone: tones[award.settle_status] },
        },
      }
    },
  }),
)
