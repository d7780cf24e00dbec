/*
 * Handles applications for an operation centre, the income of its founder and the centre that a
 * member picks. Applications and picks are stored apart and don't affect each other; income is
 * derived from team orders. The promoter counts as founder without an application, while others
 * need an approved one to open the centre page. The pick decides whether the order limit applies.
 */
import { orderLimitApi } from '@/modules/checkout/orderChecks'
import { asPlace, knownPlaces } from '@/platform/standInPlaces'
import { operationCenterApi, type CentreApplication } from '@/routes/plugins3/OperationCenter/api'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { answer, refuse, slice, type Visit } from '../../engine'
import { nearestFirst } from '../../engine/distance'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { Applications } from '../../stock/people/applications'
import { demoPeople } from '../../stock/people/people'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/plugins3/OperationCenter/index', {}, { title: '运营中心', as: 'promoter' })
sample('/plugins3/OperationCenter/index')
sample('/plugins3/OperationCenter/apply')
sample('/plugins3/OperationCenter/apply', {}, { as: 'newcomer' })
sample('/plugins3/OperationCenter/choose', {}, { title: '选择运营中心' })

const [firstPlace] = knownPlaces
const { shopper, promoter } = demoPeople

/** The promoter has a centre, the shopper was refused one. */
const applications = slice((mall) => {
  const all = new Applications<CentreApplication>(() => true, mall)
  // The application has to exist before it can be refused, so the shopper starts with a refused
  // form that the standing can show again.
  all.apply(shopper.user_id, {
    id: 0,
    center_name: '小满运营中心',
    logo: '/static/store/小满运营中心.svg',
    license_img: '',
    place: firstPlace ? asPlace(firstPlace) : null,
    detail_address: '3楼',
    name: '林小满',
    mobile: shopper.mobile,
  })
  all.refuse(shopper.user_id, '请上传清晰的营业执照')
  return all
})

const standingOf = (visit: Visit) => visit.of(applications).of(visit.user.user_id)
const isFounder = ({ user }: Visit) => user.user_id === promoter.user_id

const shareOf = ({ cents }: TeamOrder) => perCent(cents, 2)
/**
 * Others get an empty list, so a member with an approved application can open the page but sees no
 * income.
 */
const earning = (visit: Visit) => (isFounder(visit) ? teamOrdersOf(visit) : [])
const income = rewards(earning, shareOf)

answer(operationCenterApi.info, (_, visit) => {
  const { step } = standingOf(visit)
  // An application under review gets its own message; for other steps short of approval the text
  // asks whether to apply.
  if (!isFounder(visit) && step !== ApplyStep.approved) {
    refuse(step === ApplyStep.underReview ? '您的申请正在审核中' : '您还不是运营中心，是否去申请？')
  }
  const { avatar_url, nickname, user_id } = visit.user
  const { unsettled, total } = income.sums(visit)
  // The last 24 hours, not the calendar day: at 09:00 an order from 10:00 yesterday still counts.
  // Unsettled orders are included.
  const today = earning(visit).filter(({ at }) => at > visit.now - dayMs)
  return {
    avatar_url,
    nickname,
    user_id,
    level_name: '运营中心',
    income: { today_income: '今日收益', unsettled_income: '待结算', total_income: '累计收益' },
    today_income: priceText(sumOf(today, shareOf)),
    unsettled_income: unsettled,
    total_income: total,
  }
})

answer(operationCenterApi.incomes, (page, visit) =>
  paged(
    income.records(visit).map((order) => ({
      from_user_id: order.buyer.id,
      nickname: order.buyer.nickname,
      user: order.buyer,
      fromUser: { mobile: order.mobile },
      status: order.status_text,
      status_type: Number(order.isSettled),
      order_no: order.no,
      order_money: order.price,
      money: order.amount,
      created_at: order.seconds,
    })),
    page,
  ),
)

answer(operationCenterApi.standing, (_, visit) => {
  const { step, form, refusedFor } = standingOf(visit)
  // The step is overridden for the founder, in line with the check in info. The remark and the
  // form come from the application as they are.
  return { apply_step: isFounder(visit) ? ApplyStep.approved : step, check_remark: refusedFor, sent: form }
})

answer(operationCenterApi.apply, (form, visit) => {
  visit.of(applications).apply(visit.user.user_id, form)
  visit.msg = '提交成功，请等待审核'
  return null
})

// --- the centre that a member belongs to ---
const chosen = slice(() => new Map<number, number>())

answer(operationCenterApi.centres, ({ longitude, latitude, ...page }, visit) => {
  const mine = visit.of(chosen).get(visit.user.user_id)
  // Ids are given before sorting by distance, so a centre keeps its id wherever the visitor
  // stands. The stored pick relies on that, and on the order of knownPlaces.
  const centres = knownPlaces.map((place, index) => ({ id: index + 1, place: asPlace(place) }))
  const rows = nearestFirst(centres, { longitude, latitude }).map(({ one: { id, place }, metres }) => ({
    id,
    logo: `/static/store/${place.name}运营中心.svg`,
    center_name: `${place.name}运营中心`,
    address: place.address,
    distance: Number((metres / 1000).toFixed(2)),
    is_selected: Number(mine === id),
  }))
  return paged(rows, page)
})

answer(operationCenterApi.choose, ({ center_id }, visit) => {
  // A second choice replaces the first, as the map holds one centre per user.
  visit.of(chosen).set(visit.user.user_id, center_id)
  visit.msg = '选择成功'
  return null
})

// The limit is 1 until the member has picked a centre and 0 from then on; which centre it is makes
// no difference.
answer(orderLimitApi.orderLimit, (_, visit) => ({
  is_limit: Number(!visit.of(chosen).has(visit.user.user_id)),
}))
