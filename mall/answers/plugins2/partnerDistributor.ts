import { CheckStatus, partnerDistributorApi } from '@/routes/plugins2/partnerDistributor/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { cheapestGoods } from '../../stock/goods/goodsReplies'
import { briefly, demoPeople, friends } from '../../stock/people/people'
import { districtAt, districtIn, regionNames } from '../../stock/regions'
import { perCent, sumOf, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'

const folder = '/plugins2/partnerDistributor'
sample(`${folder}/distributor/index`, {}, { title: '渠道商中心', as: 'promoter' })
sample(`${folder}/distributor/commodity`, { id: 1, regional_level: 2 }, { as: 'promoter' })
sample(`${folder}/partner/index`, {}, { title: '合伙人中心' })
sample(`${folder}/partner/myTeam`)
sample(`${folder}/apply/applyForm`, {}, { title: '申请代理', as: 'newcomer' })
sample(`${folder}/apply/myApply`, {}, { title: '代理申请记录' })

/** What can be applied for, and which agency it brings. */
const identities = [
  { id: 1, name: '区县合伙人', is_channel_provider: 0, regional_level: 3 },
  { id: 2, name: '城市合伙人', is_channel_provider: 0, regional_level: 2 },
  { id: 3, name: '城市渠道商', is_channel_provider: 1, regional_level: 2 },
  { id: 4, name: '区县渠道商', is_channel_provider: 1, regional_level: 3 },
]

interface Application {
  id: number
  userId: number
  name: string
  identityId: number
  district: ReturnType<typeof districtAt>
  at: number
  refusedFor?: string
}

const founder = {
  user: briefly(friends[0]),
  province: '浙江省',
  city: '杭州市',
}

/** Newest first. */
const applications = slice((mall): Application[] => {
  const seed = (id: number, days: number) => ({ id, at: mall.now() - days * dayMs })
  const { shopper, promoter } = demoPeople
  return [
    {
      ...seed(3, 40),
      userId: shopper.user_id,
      name: '林小满',
      identityId: 1,
      district: districtIn('杭州市西湖区'),
    },
    {
      ...seed(2, 52),
      userId: shopper.user_id,
      name: '林小满',
      identityId: 3,
      district: districtIn('杭州市西湖区'),
      refusedFor: '该城市已有渠道商',
    },
    {
      ...seed(1, 90),
      userId: promoter.user_id,
      name: '周启航',
      identityId: 3,
      district: districtIn('杭州市西湖区'),
    },
  ]
})

const reviewMs = 60_000
const isReviewed = ({ at }: Application, { now }: Visit) => now - at >= reviewMs
const applicationsOf = (visit: Visit) =>
  visit.of(applications).filter(({ userId }) => userId === visit.user.user_id)

/** What the mall has agreed to last. */
function proxyOf(visit: Visit) {
  const agreed = applicationsOf(visit).find((one) => !one.refusedFor && isReviewed(one, visit))
  const identity = identities.find(({ id }) => id === agreed?.identityId)
  if (!agreed || !identity) return refuse('您还没有代理身份，请先申请')
  return {
    ...regionNames(agreed.district),
    id: agreed.id,
    identity: identity.name,
    regional_level: identity.regional_level,
    is_channel_provider: identity.is_channel_provider,
    cate_id: identity.is_channel_provider,
    parent: founder,
  }
}

answer(partnerDistributorApi.centre, ({ type }, visit) => {
  const { nickname, user_id, avatar_url } = visit.user
  const team = customersOf(visit, 1)
  return {
    nickname,
    user_id,
    avatar_url,
    proxy: proxyOf(visit),
    optionList: [
      { name: '区域订单', counts: teamOrdersOf(visit).length },
      { name: '团队人数', counts: team.length, btnTxt: type === 'partner' ? '查看团队' : undefined },
    ],
  }
})

answer(partnerDistributorApi.incomes, (page, visit) =>
  paged(
    teamWeeksOf(visit)
      .filter(({ isSettled, cents }) => isSettled && cents)
      .map(({ no, endsAt, cents }) => ({
        created_at: timeText(endsAt),
        intro: `第${no}周区域订单收益 ${priceText(perCent(cents, 2))}元`,
      })),
    page,
  ),
)

answer(partnerDistributorApi.team, (page, visit) => {
  const team = customersOf(visit, 1)
  const roleOf = (id: number) => identities[id % identities.length]
  const providers = sumOf(team, ({ id }) => roleOf(id)?.is_channel_provider ?? 0)
  return {
    ...paged(
      team.map(({ id, nickname, avatar_url }) => ({
        user: { id, nickname, avatar_url },
        is_channel_provider: roleOf(id)?.is_channel_provider ?? 0,
        level_name: roleOf(id)?.name ?? '',
        region: '浙江省杭州市',
        parent: id % 3 ? { user: founder.user, region: founder.province + founder.city } : null,
      })),
      page,
    ),
    optionList: [
      { name: '合伙人', counts: team.length - providers },
      { name: '渠道商', counts: providers },
    ],
  }
})

answer(partnerDistributorApi.applications, (page, visit) => ({
  ...paged(
    applicationsOf(visit).map((one) => {
      const identity = identities.find(({ id }) => id === one.identityId)
      const state = {
        check_at: timeText(one.at + reviewMs),
        check_remark: one.refusedFor ?? '欢迎加入',
      }
      return {
        ...regionNames(one.district),
        name: one.name,
        level: identity?.name ?? '',
        is_channel_provider: identity?.is_channel_provider ?? 0,
        regional_level: identity?.regional_level ?? 0,
        created_at: timeText(one.at),
        parent: founder,
        ...(!isReviewed(one, visit)
          ? { check_status: 0, check_status_txt: '待审核' }
          : one.refusedFor
            ? { ...state, check_status: CheckStatus.refused, check_status_txt: '已驳回' }
            : { ...state, check_status: CheckStatus.passed, check_status_txt: '已通过' }),
      }
    }),
    page,
  ),
  title: '我的申请',
  info: { avatar_url: visit.user.avatar_url, nickname: visit.user.nickname, region: '浙江省杭州市' },
}))

answer(partnerDistributorApi.identities, () => ({ list: identities.map(({ id, name }) => ({ id, name })) }))

answer(partnerDistributorApi.apply, ({ identity_id, name, district_id }, visit) => {
  if (applicationsOf(visit).some((one) => !isReviewed(one, visit))) refuse('您已有申请正在审核')
  visit.of(applications).unshift({
    id: visit.mall.nextId(),
    userId: visit.user.user_id,
    name,
    identityId: Number(identity_id),
    district: districtAt(Number(district_id)),
    at: visit.now,
  })
  visit.msg = '申请已提交，请等待审核'
  return null
})

answer(partnerDistributorApi.goods, (page, visit) => paged(cheapestGoods(visit), page))
