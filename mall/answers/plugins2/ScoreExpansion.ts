/*
 * Answers for points handed out in red packets, which can then be turned into other money or given
 * to a member. Points sit in two side accounts, frozen and active, and the table of accounts is
 * shared by grabbing, the log and both transfers. Converting debits one of them and credits the
 * target less a fee, while giving is left to the shared transfer code with the same fee rate.
 */
import { scoreExpansionApi } from '@/routes/plugins2/ScoreExpansion/api'
import { answer, refuse } from '../../engine'
import { dayMs } from '../../engine/format'
import { sample } from '../../engine/samples'
import { answerGrabbing, packetAccount } from '../../stock/campaigns/redPackets'
import { giveToMember, sideWallet } from '../../stock/money/sideAccounts'

const folder = '/plugins2/ScoreExpansion'
sample(`${folder}/index`, {}, { title: '积分红包' })
sample(`${folder}/redEnvelopes`)
sample(`${folder}/transferMoney`, {}, { title: '积分转出' })
sample(`${folder}/transferMoneyFriend`, {}, { title: '积分转给好友' })

const name = '积分'
/** Counted in whole points. */
const accounts = { frozen: 'frozenScore', active: 'score', text: String }

answerGrabbing(
  scoreExpansionApi,
  ({ now }) => [
    {
      id: 1,
      name: '积分红包雨',
      award: 100_000,
      startsAt: now - dayMs,
      endsAt: now + 6 * dayMs,
      shows: { integral_name: name, redpack_type: 1 },
    },
  ],
  accounts,
)

answer(scoreExpansionApi.log, (page, visit) => packetAccount(name, accounts, page, visit))

/** In per cent. */
const fee = 2
/** By the order in which they are offered; what a point gives there, in cents. */
const targets = [
  { name: '余额', account: 'balance', cents: 10 },
  { name: '红包', account: 'redPacket', cents: 12 },
]
/**
 * Translates the names used in requests into those of the side accounts. The account answer offers
 * the same keys, so a new one has to be added in both places.
 */
const accountOf: Record<string, string> = { frozen_integral: accounts.frozen, integral: accounts.active }
const wholePoints = (num: string) =>
  Number.isInteger(Number(num)) ? Number(num) : refuse('积分只能按整数转出')

answer(scoreExpansionApi.account, (_, visit) => {
  const holds = (account: string) => visit.of(sideWallet).holds(visit.user.user_id, account)
  // The rate is shown per point in whole currency units: 10 cents becomes 0.1. The list keeps the
  // order of targets because the client sends back a position in it.
  return {
    config: { redpack_name: name, integral_name: name, money_service: fee },
    typeArr: { frozen_integral: `冻结${name}`, integral: `可用${name}` },
    redpacknum: { frozen_integral: holds(accounts.frozen), integral: holds(accounts.active) },
    accountTypeArr: targets.map(({ name: target, cents }) => ({ name: target, ratioNum: cents / 100 })),
  }
})

answer(scoreExpansionApi.convert, ({ transfertype, accountType, num }, visit) => {
  const from = accountOf[transfertype] ?? refuse('请选择转出类型')
  // accountType is an index, so reordering targets would change what a request means.
  const into = targets[accountType] ?? refuse('请选择到账类型')
  const points = wholePoints(num)
  // Zero and negative numbers can be whole too, so they pass wholePoints and are stopped here.
  if (!(points > 0)) refuse('请输入正确的数量')
  const { user_id } = visit.user
  const held = visit.of(sideWallet)
  // The debit comes before the credit, so if it fails, nothing has been paid in.
  held.debit(user_id, from, points, `转为${into.name}`, { kind: 'exchange' })
  // Multiplies before dividing and rounds down, so a part of a cent is never paid. 15 points into
  // the red packet account give 15 × 12 × 98 / 100 = 176.4, hence 176 cents.
  const gained = Math.floor((points * into.cents * (100 - fee)) / 100)
  held.credit(user_id, into.account, gained, `${name}转入`, { kind: 'exchange' })
  visit.msg = '转账成功'
  return null
})

answer(scoreExpansionApi.give, ({ transfertype, num, tonum }, visit) => {
  const account = accountOf[transfertype] ?? refuse('请选择转出类型')
  return giveToMember({ account, amount: wholePoints(num), tonum, fee, reason: '积分转账' }, visit)
})
