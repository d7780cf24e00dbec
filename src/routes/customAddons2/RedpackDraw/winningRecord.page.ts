import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, withSign } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { confirmReceipt, isWaiting } from '@/modules/withdrawal/confirmReceipt'
import { useRootStore } from '@/store/root'
import type { TransferResult } from '@/utils/api/records/assets'
import { handleTime } from '@/utils/values/dates'
import { redpackDrawApi, RewardStatus, toBeAccepted, type RedpackRewardRow } from './api'

const states: Record<number, RecordContent['status']> = {
  [RewardStatus.waiting]: { text: '待收款', tone: 'waiting' },
  [RewardStatus.failed]: { text: '到账失败', tone: 'bad' },
}

/** The money arrives a little later: the person is told to look again then. */
async function accept(transfer: TransferResult) {
  await confirmReceipt(transfer)
}

function acceptance({ status, reward_type, transfer_result }: RedpackRewardRow): RecordContent {
  if (reward_type !== toBeAccepted || status !== RewardStatus.waiting) return {}
  return {
    note: '收款时效为24小时，超过时效则资金退回',
    actions:
      transfer_result && isWaiting(transfer_result)
        ? [{ name: '确认收款', run: () => accept(transfer_result) }]
        : [],
  }
}

export default defineLedger({
  title: '中奖记录',
  head() {
    const { level_name, mobile } = useRootStore().userInfo ?? {}
    return { person: oneself(level_name, mobile) }
  },
  list: redpackDrawApi.getRewardLog,
  row: (reward) => ({
    icon: 'calendar-o',
    title: reward.desc,
    time: handleTime(reward.created_at),
    status: states[reward.status] ?? { text: '到账成功', tone: 'good' },
    amount: withSign('+', reward.reward_money),
    ...acceptance(reward),
  }),
})
