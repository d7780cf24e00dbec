import { farmApi, type FarmQuestion } from '@/routes/customAddons/Farm/api'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { dayMs, dayText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { farms } from '../../../stock/campaigns/farms'
import { catalogue } from '../../../stock/goods/goods'
import { goodsRow } from '../../../stock/goods/goodsReplies'
import { orders } from '../../../stock/orders/orders'
import { demoPeople } from '../../../stock/people/people'

const { sign, questionnaire, browse } = farmApi

// --- tasks ---

/** What brings sunshine once a day. */
const browsing = { name: '浏览商品', sunshine: 20 }
const asking = { name: '问卷调查', sunshine: 30 }
const buying = { name: '下单奖励', sunshine: 100 }

const isToday = (at: number | undefined, { now }: Visit) => at !== undefined && dayText(at) === dayText(now)

answer(farmApi.task, (_, visit) => {
  const { user_id } = visit.user
  const farm = visit.of(farms)
  const bought = visit.of(orders).paidBy(user_id)
  const hasBought = bought.some(
    ({ paidAt, marketingType }) => marketingType !== 'Farm' && isToday(paidAt, visit),
  )
  // The reward of an order is given when its buyer looks in.
  if (hasBought && !farm.hasEarnedToday(user_id, buying.name))
    farm.earn(user_id, buying.name, buying.sunshine)
  const isDone = (done: boolean) => (done ? 1 : 0)
  return [
    {
      type: 1,
      title: '逛一逛商品',
      desc: '浏览商品15秒',
      num: browsing.sunshine,
      is_done: isDone(farm.hasEarnedToday(user_id, browsing.name)),
    },
    { type: 2, title: '下单赚阳光', desc: '每日首单可得', num: buying.sunshine, is_done: isDone(hasBought) },
    {
      type: 3,
      title: '评价订单',
      desc: '说说收到的商品怎么样',
      num: 0,
      is_done: isDone(bought.some(({ commentedAt }) => isToday(commentedAt, visit))),
    },
    {
      type: 4,
      title: '邀请好友',
      desc: '每邀请一位好友可得',
      num: 50,
      is_done: isDone(farm.friendsOf(user_id).some(({ at }) => isToday(at, visit))),
    },
    {
      type: 5,
      title: '问卷调查',
      desc: '回答几个小问题',
      num: asking.sunshine,
      is_done: isDone(farm.hasEarnedToday(user_id, asking.name)),
    },
  ]
})

// --- signing in: seven days, then anew ---

const stripDays = 7
/** The days on which somebody has signed in, and since when they do. */
const signedDays = slice((mall) => {
  const days = [3, 1].map((daysAgo) => dayText(mall.now() - daysAgo * dayMs))
  return new Map<number, { since: number; days: string[] }>([
    [demoPeople.shopper.user_id, { since: mall.now() - 3 * dayMs, days }],
  ])
})

function signsOf(visit: Visit) {
  const { user_id } = visit.user
  const known = visit.of(signedDays).get(user_id)
  const signs = known && visit.now - known.since < stripDays * dayMs ? known : { since: visit.now, days: [] }
  visit.of(signedDays).set(user_id, signs)
  return signs
}
const sunshineOfDay = (index: number) => 10 * index

function signStrip(visit: Visit) {
  const { since, days } = signsOf(visit)
  return Array.from({ length: stripDays }, (_, place) => {
    const day = dayText(since + place * dayMs)
    const index = place + 1
    return {
      index,
      sunshine: sunshineOfDay(index),
      is_today: day === dayText(visit.now) ? 1 : 0,
      is_sign_in: days.includes(day) ? 1 : 0,
    }
  })
}
answer(sign.detail, (_, visit) => {
  const list = signStrip(visit)
  return { is_sign_in: list.find(({ is_today }) => is_today)?.is_sign_in ?? 0, list }
})
answer(sign.signIn, (_, visit) => {
  const today = signStrip(visit).find(({ is_today }) => is_today)
  if (!today || today.is_sign_in) refuse('今天已经签到过了')
  signsOf(visit).days.push(dayText(visit.now))
  visit.of(farms).earn(visit.user.user_id, '每日签到', today.sunshine, `第${today.index}天`)
  return null
})

// --- questions, and what there is to learn ---

const choices = (...names: string[]) => names.map((name, at) => ({ index: 'ABCD'.charAt(at), name }))
const questions: FarmQuestion[] = [
  { id: 1, type: 1, title: '您家多久买一次水果？', options: choices('每天', '每周', '每月') },
  { id: 2, type: 2, title: '您喜欢哪些水果？', options: choices('脐橙', '苹果', '草莓', '柚子') },
  { id: 3, type: 3, title: '还想在农场里种什么？', options: [{ index: '1', name: '' }] },
]
answer(questionnaire.info, (_, visit) => ({
  list: visit.of(farms).hasEarnedToday(visit.user.user_id, asking.name) ? [] : questions,
  sunshine: asking.sunshine,
  knowledge_content:
    '<p><strong>脐橙为什么有“肚脐”？</strong></p><p>那是一个没有长大的小果，长在大果的顶端。脐橙没有种子，只能靠嫁接一代代种下去。</p><p>晴天多、昼夜温差大的地方，果子更甜。</p>',
  video_cover_pic: '/static/goods/teapot-clay-scene.svg',
  video_url: '/static/video/teahouse.mp4',
}))
answer(questionnaire.answer, ({ list }, visit) => {
  if (list.length !== questions.length) refuse('请回答所有问题')
  visit.of(farms).earnOnce(visit.user.user_id, asking.name, asking.sunshine)
  return null
})

// --- looking at goods ---

const browseSeconds = 15
answer(browse.goods, (page, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({})
      .map((goods) => goodsRow(goods, visit)),
    page,
  ),
)
answer(browse.info, (_, visit) =>
  visit.of(farms).hasEarnedToday(visit.user.user_id, browsing.name)
    ? {}
    : { browse_product_time: browseSeconds, browse_product_reward: browsing.sunshine },
)
answer(browse.reward, (_, visit) => {
  visit.of(farms).earnOnce(visit.user.user_id, browsing.name, browsing.sunshine)
  return null
})
