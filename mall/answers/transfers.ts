import { transferApis, type TransferSettings } from '@/routes/plugins/pages/assets/api'
import { mallApi } from '@/utils/api'
import { answer, refuse, type Visit } from '../engine'
import { priceText } from '../engine/format'
import { checkPayPassword } from '../stock/money/payPassword'
import { people } from '../stock/people/people'
import { receiverOf } from '../stock/people/callers'
import { sample } from '../engine/samples'
import { sideAccounts, sideWallet, type SideAccount } from '../stock/money/sideAccounts'
import { centsPerPoint } from '../stock/money/wallet'

for (const modal_type of [
  'get_user',
  'balance',
  'currency',
  'score',
  'score_balance',
  'bottle_coupon_quota',
]) {
  sample('/plugins/pages/assets/balance/transferMoney', { modal_type })
}

type Account = SideAccount | 'balance' | 'score'

/** What a transfer moves: to a member, or into the other account at what one unit gives there. */
const transfers: Record<string, { from: Account; into?: Account; gives?: number }> = {
  get_user: { from: 'balance' },
  balance: { from: 'balance', into: 'score', gives: 100 / centsPerPoint },
  score: { from: 'score' },
  score_balance: { from: 'score', into: 'balance', gives: centsPerPoint / 100 },
  currency: { from: 'balance', into: 'currency' },
  currency_user: { from: 'currency' },
  currency_balance: { from: 'currency', into: 'balance' },
  goods_balance: { from: 'cloudStock', into: 'balance' },
  asset: { from: 'asset', into: 'balance' },
  coin: { from: 'coin' },
  quota: { from: 'quota' },
  bottle_coupon: { from: 'bottle_coupon' },
  bottle_coupon_quota: { from: 'quota', into: 'bottle_coupon', gives: 0.5 },
  drip: { from: 'drip', into: 'balance', gives: 0.1 },
  bottle: { from: 'bottle' },
}

const transferOf = (type: string) => transfers[type] ?? refuse('该账户暂不支持转赠')
/** What the pay password guards. */
const isGuarded = (type: string) => ['get_user', 'balance', 'score', 'score_balance'].includes(type)
/** Points are counted whole, everything else in hundredths. */
const unitsOf = (account: Account) => (account === 'score' ? 1 : 100)

function settings({ modal_type }: { modal_type: string }, visit: Visit): TransferSettings {
  const { from, into, gives = 1 } = transferOf(modal_type)
  const held = visit.of(sideWallet).holds(visit.user.user_id, from)
  return {
    capital: from === 'score' ? String(held) : priceText(held),
    explain: into ? '实时到账，以实际兑换为准' : '实时到账，不收手续费',
    // Told as a whole number, whichever way it is meant.
    ratio: Math.max(gives, 1 / gives),
    config: {
      coin_name: sideAccounts.coin,
      coupon_name: sideAccounts.bottle_coupon,
      quota_name: sideAccounts.quota,
      drip_name: sideAccounts.drip,
      bottle_name: sideAccounts.bottle,
    },
    currency_text: sideAccounts.currency,
    pay_password_status: isGuarded(modal_type) ? 1 : 0,
    is_setting_pay_password: visit.user.payPassword ? 1 : 0,
  }
}

interface Sent {
  modal_type: string
  score: string
  user_id?: string
  transaction_password?: string
}

function send({ modal_type, score, user_id, transaction_password }: Sent, visit: Visit) {
  const { from, into, gives = 1 } = transferOf(modal_type)
  const { user } = visit
  const accounts = visit.of(sideWallet)
  if (isGuarded(modal_type)) checkPayPassword(transaction_password, visit)
  const amount = Math.round(Number(score) * unitsOf(from))
  if (!(amount > 0) || (from === 'score' && !/^\d+$/.test(score))) refuse('请输入正确的数量')
  if (into) {
    accounts.debit(user.user_id, from, amount, '资产兑换', { kind: 'exchange' })
    const gained = Math.floor(Math.round((amount / unitsOf(from)) * gives * unitsOf(into) * 100) / 100)
    accounts.credit(user.user_id, into, gained, '资产兑换', { kind: 'exchange' })
    visit.msg = '兑换成功'
    return null
  }
  const receiver = receiverOf(user_id, visit)
  accounts.transfer(user.user_id, receiver.user_id, from, amount)
  visit.msg = '转赠成功'
  return null
}

for (const api of Object.values(transferApis)) {
  answer(api.settings, settings)
  answer(api.send, send)
}

answer(mallApi.user.searchUser, ({ user_id, type }, visit) => {
  const everybody = visit.of(people)
  const found = type === 1 ? everybody.byMobile(String(user_id)) : everybody.byId(Number(user_id))
  const { user_id: id, nickname, avatar_url, mobile } = found ?? refuse('暂未搜索到相关会员')
  return { id, nickname, avatar_url, mobile }
})
