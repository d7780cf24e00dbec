/*
 * Lets members put up red packets that others claim from a shared poster. A grant opens a bill,
 * and the packet joins the shared list only when the bill's callback runs. Claiming then adds the
 * member to the packet's takers and credits the wallet. What is left is derived from the takers
 * and stored nowhere, so the list of takers is the one record to keep right.
 */
import { posterRedpackApi } from '@/routes/plugins2/PosterShareRedpack/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, people } from '../../stock/people/people'
import { bills } from '../../stock/money/bills'
import { wallet } from '../../stock/money/wallet'

const folder = '/plugins2/PosterShareRedpack'
sample(`${folder}/index`, {}, { title: '海报红包' })
sample(`${folder}/index`, { id: 2 })
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/GrantRedpack`, {}, { title: '发红包' })
sample(`${folder}/RedPackRecordList`)

/**
 * A packet is used up once takenBy is as long as count. Each user id may appear there once, which
 * the receive answer checks before adding.
 */
interface Redpack {
  id: number
  userId: number
  /** Of one of them. */
  cents: number
  count: number
  at: number
  takenBy: number[]
}

/** What members have put up and paid, newest first. */
const redpacks = slice((mall): Redpack[] => {
  const { shopper, promoter, newcomer } = demoPeople
  const before = (days: number) => mall.now() - days * dayMs
  return [
    { id: 3, userId: shopper.user_id, cents: 188, count: 10, at: before(1), takenBy: [promoter.user_id] },
    { id: 2, userId: promoter.user_id, cents: 666, count: 5, at: before(2), takenBy: [] },
    { id: 1, userId: shopper.user_id, cents: 100, count: 1, at: before(20), takenBy: [newcomer.user_id] },
  ]
})

/**
 * Reads the guest and not the user, so a packet can be shown to someone who isn't signed in; both
 * flags are then false. With a count of 10 and one taker, left_num is 9.
 */
function record({ id, userId, cents, count, at, takenBy }: Redpack, visit: Visit) {
  const { nickname = '', avatar_url } = visit.of(people).byId(userId) ?? {}
  return {
    id,
    nickname,
    avatar_url,
    money: priceText(cents),
    num: count,
    left_num: count - takenBy.length,
    created_at: timeText(at),
    is_own: userId === visit.guest?.user_id,
    is_received: visit.guest ? takenBy.includes(visit.guest.user_id) : false,
  }
}
const find = (id: number, visit: Visit) =>
  visit.of(redpacks).find((one) => one.id === id) ?? refuse('红包不存在')
/**
 * Filtering keeps the order of the list, newest first, so the home answer can take the first entry
 * as the caller's latest.
 */
const ownOf = (visit: Visit) => visit.of(redpacks).filter(({ userId }) => userId === visit.user.user_id)

answer(posterRedpackApi.home, ({ id }, visit) => {
  // Without an id the page shows the caller's latest packet, or null if there is none yet. An
  // unknown id is refused instead.
  const redpack = id ? find(id, visit) : ownOf(visit)[0]
  return { redpack: redpack ? record(redpack, visit) : null }
})

answer(posterRedpackApi.receive, ({ id }, visit) => {
  // takenBy is the packet's own array and not a copy, so the push below changes the stored packet.
  const { userId, cents, count, takenBy } = find(id, visit)
  const { user_id } = visit.user
  if (userId === user_id) refuse('不能领取自己的红包')
  if (takenBy.includes(user_id)) refuse('您已经领过这个红包')
  // Comes after the check for an earlier claim, so someone who already took a share of an empty
  // packet is told that, and not that they were too late.
  if (takenBy.length >= count) refuse('手慢了，红包已被领完')
  // The claim is noted before the credit, and all refusals lie above both.
  takenBy.push(user_id)
  visit.of(wallet).credit(user_id, 'balance', cents, '领取红包', { kind: 'other' })
  return { money: priceText(cents) }
})

answer(posterRedpackApi.wording, () => ({
  navbar: { title: '发红包' },
  red_packet_text: '红包记录',
  amount_text: '单个金额',
  number_text: '红包个数',
  button_text: '塞钱进红包',
  notes: '支付后生成海报，好友扫码即可领取，每人限领一个。',
  content: '红包发出后不能撤回，确认发出吗？',
  confirm_text: '去支付',
}))

answer(posterRedpackApi.grant, ({ RedPackMoney, RedPackNum }, visit) => {
  const [cents, count] = [readCents(RedPackMoney), Number(RedPackNum)]
  // The negated comparison also refuses NaN, and a count such as 2.5 fails the integer test.
  if (!(cents > 0) || !Number.isInteger(count) || count < 1) refuse('请输入正确的金额和个数')
  const { user_id: userId } = visit.user
  // The id is drawn before payment so that the reply can name a packet that isn't in the list yet.
  const id = visit.mall.nextId()
  // The bill covers all shares: 10 at 188 cents each makes 1880 cents. The packet is added in the
  // callback, so until then it can be neither found nor claimed.
  const bill = visit.of(bills).open(userId, cents * count, () => {
    visit.of(redpacks).unshift({ id, userId, cents, count, at: visit.now, takenBy: [] })
  })
  return { id, trade: { trade_no: bill.no, trade_id: bill.id }, money: priceText(cents * count) }
})

answer(posterRedpackApi.records, (page, visit) =>
  paged(
    ownOf(visit).map((redpack) => record(redpack, visit)),
    page,
  ),
)
