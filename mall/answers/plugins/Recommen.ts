/*
 * Serves the referral campaigns: a list, the details of one with its invitation code, and a
 * ranking of promoters. The campaigns are constants built when the module loads, with their reward
 * steps computed by `tier`. The ranking is put together from the demo promoter and the buyers in
 * the team orders.
 */
import {
  recommenApi,
  type RecommendActivity,
  type Reward,
  type RewardTier,
} from '@/routes/plugins/Recommen/api'
import { answer, refuse } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, people } from '../../stock/people/people'
import { teamOrders } from '../../stock/people/teamOrders'
import { pageCode } from '../../stock/pictures'

sample('/plugins/Recommen/index', {}, { title: '推荐有奖' })
sample('/plugins/Recommen/list')
sample('/plugins/Recommen/detail', { id: 1 })

const coupons = [{ name: '满100减20', num: 2 }]

const newUserRewards: Reward[] = [{ type: 'score', data: 50 }]

/**
 * Rewards grow with the number of friends brought in: 3 give a balance of 15 and a score of 60,
 * while 5 give 25 and 100 and also the coupons, which start above 4.
 */
const tier = (arrive_num: number): RewardTier => ({
  arrive_num,
  data: [
    { type: 'balance', data: arrive_num * 5 },
    { type: 'score', data: arrive_num * 20 },
    ...(arrive_num > 4 ? [{ type: 'coupon' as const, data: coupons }] : []),
  ],
})

/**
 * Adds what the detail answer needs beyond the api's own record. The list answer picks its fields
 * one by one, so these two don't reach it.
 */
interface Campaign extends RecommendActivity {
  type_name: string
  isForBoth: boolean
}
const campaigns: Campaign[] = [
  {
    id: 1,
    type: 1,
    type_name: '推荐新人有礼',
    isForBoth: true,
    name: '新春邀友季',
    open_time: '2026-12-20 至 2027-02-20',
    recommen_reward: [1, 3, 5, 10, 20].map(tier),
  },
  {
    id: 2,
    type: 2,
    type_name: '推荐阶梯奖励',
    isForBoth: false,
    name: '全年推荐计划',
    open_time: '2027-01-01 至 2027-12-31',
    recommen_reward: [2, 5, 8, 15, 30].map(tier),
  },
]

answer(recommenApi.activities, (page) =>
  paged(
    campaigns.map(({ id, type, name, open_time, recommen_reward }) => ({
      id,
      type,
      name,
      open_time,
      recommen_reward,
    })),
    page,
  ),
)

answer(recommenApi.activity, ({ id }, visit) => {
  // The id may come as text from the page's address, hence the conversion; an unknown one ends the
  // request.
  const campaign = campaigns.find((one) => one.id === Number(id)) ?? refuse('活动不存在')
  // isForBoth turns into a be_status of 2 or 1. The new user's rewards are sent in either case.
  const { type_name, open_time, recommen_reward, isForBoth } = campaign
  return {
    detail: {
      type_name,
      open_time,
      recommen_reward,
      be_status: isForBoth ? 2 : 1,
      be_recommen_reward: [{ data: newUserRewards }],
    },
    qrcode_url: pageCode('/pages/index/index', { pid: visit.guest?.user_id ?? 0 }),
  }
})

answer(recommenApi.ranking, (page, visit) => {
  const promoter = visit.of(people).byId(demoPeople.promoter.user_id) ?? refuse('暂无排行')
  // Keyed by nickname, so a buyer with several orders takes one place, that of the first order,
  // with the avatar of the last.
  const friends = new Map(visit.of(teamOrders).map(({ buyer }) => [buyer.nickname, buyer.avatar_url]))
  // The promoter is put in front and so ranks first. The counts follow from the position: with
  // four people they are 12, 9, 6 and 3.
  const ranked = [[promoter.nickname, promoter.avatar_url] as const, ...friends]
  return paged(
    ranked.map(([nickname, avatar_url], index) => ({
      rank: index + 1,
      nickname,
      avatar_url,
      num: (ranked.length - index) * 3,
    })),
    page,
  )
})
