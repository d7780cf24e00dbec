/*
 * Shows a member's points rewards: who they are and their sums by state of exchange, then the
 * rewards under a settled and an unsettled tab. The info reply fills the head and also holds the
 * rules, which a button opens in a notice.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { showNotice } from '@/modules/notice/showNotice'
import { quoltScoreApi, SettleStatus } from './api'

/**
 * Keyed by the very words of `exchange_result`; a result with other words, or none, takes the tone
 * 'over'.
 */
const resultTones: Record<string, Tone> = { 兑换中: 'waiting', 兑换成功: 'good', 兑换失败: 'bad' }

export default defineLedger({
  title: 'Quolt积分奖励',
  info: quoltScoreApi.getPageInfo,
  whenOff: 'notice',
  // The empty `id` stands before the spread, so a real one replaces it. Spreading a missing
  // `user_info` adds nothing, which leaves `personOf` an object with an `id`.
  head: ({ user_info, exchanging_amount, success_amount, fail_amount, rule_content }) => ({
    person: personOf({ id: '', ...user_info }, user_info?.mobile || '--'),
    figures: [
      { title: '兑换中', value: exchanging_amount || 0 },
      { title: '兑换成功', value: success_amount || 0 },
      { title: '兑换失败', value: fail_amount || 0 },
    ],
    buttons: [
      {
        name: '活动规则',
        needs: 'info',
        // An empty `rule_content` counts as no rules.
        run: () =>
          showNotice({
            title: '活动规则',
            html: rule_content || '当前无活动规则说明',
            button: '我知道了',
          }),
      },
    ],
  }),
  tabs: [
    { name: '已结算', query: { settle_status: SettleStatus.settled } },
    { name: '未结算', query: { settle_status: SettleStatus.unsettled } },
  ],
  list: quoltScoreApi.getRewardList,
  limit: 10,
  reload: 'show',
  row: (reward) => ({
    person: personOf(reward.order_user),
    amount: { text: reward.reward_amount },
    status: { text: '获赠等值Quolt积分', tone: 'over' },
    lines: {
      订单编号: reward.order_no ?? '',
      兑换结果: {
        text: reward.exchange_result || '--',
        tone: resultTones[reward.exchange_result ?? ''] ?? 'over',
      },
      支付时间: reward.pay_time_text || '--',
      结算时间: reward.settle_time_text || '--',
      兑换时间: reward.exchange_time_text || '—',
    },
  }),
})
