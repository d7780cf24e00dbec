import { defineLedger } from '@/modules/ledger/defineLedger'
import { memberLine, type Member } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { agentApi } from './api'
import { headOf } from './headOf'

const tones: Record<number, Tone> = { 0: 'waiting', 1: 'good' }

const named = (member: Member) => memberLine(member, (nickname, id) => `${nickname} (ID：${id})`)

/** The orders that a cycle's rewards come from. */
export default withQuery({ cycle_id: 0, userData: '' }, ({ cycle_id, userData }) =>
  defineLedger({
    title: '服务商',
    head: headOf(userData, ({ level_name = '' }) => [`服务商等级: ${level_name}`]),
    list: agentApi.getawardList,
    query: { cycle_id },
    row: ({ order, from_user: provider, ...award }) => ({
      lines: {
        订单编号: award.order_no,
        下单用户: named(order?.from_user ?? {}),
        支付时间: handleTime(award.pay_time),
        订单金额: award.goods_price ?? 0,
        奖励来源: named({ ...provider, id: provider?.user_id }),
        层数: award.rank,
        [award.settle_text ?? '']: { text: `¥${award.money ?? 0}`, tone: tones[award.settle_status] },
      },
    }),
  }),
)
