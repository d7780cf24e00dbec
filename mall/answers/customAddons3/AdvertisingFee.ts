import {
  advertisingFeeApi,
  AuditStatus,
  type AdvertisementForm,
} from '@/routes/customAddons3/AdvertisingFee/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { demoPeople } from '../../stock/people/people'
import { isPromoter } from '../../stock/people/callers'
import { sumOf } from '../../stock/people/teamOrders'
import { wallet } from '../../stock/money/wallet'

const folder = '/customAddons3/AdvertisingFee'
sample(`${folder}/index`, {}, { title: '电商带货' })
sample(`${folder}/upload`)
// The seeded ones, by their state.
for (const status of [0, 1, 2]) sample(`${folder}/upload`, { log_id: status + 1, status })

interface Advertisement extends Pick<AdvertisementForm, 'content' | 'pic_url'> {
  id: number
  userId: number
  status: AuditStatus
  reason: string
  at: number
}

const timesADay = 3
const pointsEach = 10
const awardEach = 880
const stateTexts = ['审核中', '已通过', '未通过'] as const

const advertisements = slice((mall): Advertisement[] => {
  const shelf = mall.of(catalogue).search({})
  const seeds = [
    { status: AuditStatus.reviewing, content: '新茶上市，买二送一', reason: '', days: 1 },
    { status: AuditStatus.passed, content: '这只陶杯我每天都在用，手感很好', reason: '', days: 4 },
    { status: AuditStatus.refused, content: '全网最低价', reason: '文案含有绝对化用语，请修改', days: 6 },
  ]
  return seeds.map(({ days, ...seed }, index) => ({
    ...seed,
    id: index + 1,
    userId: demoPeople.shopper.user_id,
    pic_url: shelf.slice(index, index + 2).map(({ gallery }) => gallery[0]),
    at: mall.now() - days * dayMs,
  }))
})

const ownOf = (visit: Visit) =>
  visit
    .of(advertisements)
    .filter(({ userId }) => userId === visit.user.user_id)
    .sort((one, other) => other.at - one.at)

const paidFor = ({ status }: Advertisement) => (status === AuditStatus.passed ? awardEach : 0)

function timesLeft(visit: Visit) {
  const today = dayText(visit.now)
  return timesADay - ownOf(visit).filter(({ at }) => timeText(at).startsWith(today)).length
}

answer(advertisingFeeApi.userCentre, (_, visit) => ({
  reminder_times: 1,
  is_reminder: isPromoter(visit) && timesLeft(visit) > 0,
  reminder_text: `今天还可以上传${timesLeft(visit)}条带货广告，通过审核即得奖励`,
}))

answer(advertisingFeeApi.getUserData, (_, visit) => ({
  info: {
    invite_num: visit.user.level * 2,
    can_upload_times: timesLeft(visit),
    upload_times: timesADay,
    total_award: priceText(sumOf(ownOf(visit), paidFor)),
  },
}))

answer(advertisingFeeApi.getFriendList, ({ type, ...page }, visit) => ({
  ...paged(
    ownOf(visit)
      .filter(({ status }) => type === undefined || status === type)
      .map((advertisement) => ({
        id: advertisement.id,
        status: advertisement.status,
        confirm_text: stateTexts[advertisement.status],
        total_award: priceText(awardEach),
        real_award: priceText(paidFor(advertisement)),
        score: pointsEach,
        invite_num: visit.user.level,
        created_date: timeText(advertisement.at),
      })),
    page,
  ),
  score_name: '积分',
}))

const findOwn = (visit: Visit, log_id: number | string) =>
  ownOf(visit).find(({ id }) => id === Number(log_id)) ?? refuse('该广告不存在')

answer(advertisingFeeApi.getAuditLogDetail, ({ log_id }, visit) => {
  const { content, pic_url, reason } = findOwn(visit, log_id)
  return { content, pic_url, reason }
})

answer(advertisingFeeApi.submitApplication, ({ log_id, content, pic_url }, visit) => {
  const { user_id: userId } = visit.user
  const former = log_id ? findOwn(visit, log_id) : undefined
  if (former && former.status !== AuditStatus.refused) refuse('该广告不能修改')
  if (!former && timesLeft(visit) < 1) refuse('今日上传次数已用完')
  visit.of(wallet).debit(userId, 'score', pointsEach, '上传广告')
  const sent = { content, pic_url, status: AuditStatus.reviewing, reason: '', at: visit.now }
  const advertisement: Advertisement = Object.assign(former ?? { id: visit.mall.nextId(), userId }, sent)
  if (!former) visit.of(advertisements).push(advertisement)
  visit.mall.review(() => (advertisement.status = AuditStatus.passed))
  return null
})
