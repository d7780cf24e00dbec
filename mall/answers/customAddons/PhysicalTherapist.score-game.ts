/*
 * Serves a therapist's workbench: clocking in and out, the orders assigned to them, and the
 * projects they have served. `oneself` finds the caller among the therapists of the visit's shops,
 * and `ordersOf` narrows the order book to that therapist, so order lookups by id search only that
 * narrowed list. Accepting and refusing go through `waitingOrder` first, which tests the status
 * before anything is changed.
 */
import { ScoreOrderStatus } from '@/editions/scoreGame/orderApi'
import { therapistApi, WorkType } from '@/routes/customAddons/PhysicalTherapist/api'
import { answer, refuse, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { orderById } from '../../stock/orders/orderBook'
import { acceptScoreOrder, returnScoreOrder, scoreOrders, timeLeft } from '../../stock/orders/scoreOrders'
import { staffOrder } from '../../stock/orders/scoreReplies'
import { scoreProjects, scoreShop, scoreShops, staffedScoreShop } from '../../stock/shops/scoreShops'

const folder = '/customAddons/PhysicalTherapist'
const as = 'promoter'
sample(`${folder}/index`, {}, { as, title: '理疗师工作台' })
sample(`${folder}/projectData/index`, {}, { as })
sample(`${folder}/orderDeital/index`, { id: 1 }, { as })

/**
 * Refuses a user who is on no shop's team, so the code that follows can count on having a
 * therapist.
 */
function oneself(visit: Visit) {
  const team = visit.of(scoreShops).flatMap(({ therapists }) => therapists)
  return team.find(({ userId }) => userId === visit.user.user_id) ?? refuse('您还不是理疗师')
}
/**
 * Matches by object identity, not by id, so an order must hold the very therapist object that the
 * shops hold. Unpaid orders stay hidden from the therapist.
 */
function ordersOf(visit: Visit) {
  const therapist = oneself(visit)
  return visit
    .of(scoreOrders)
    .all.filter((order) => order.therapist === therapist && order.status !== ScoreOrderStatus.unpaid)
}

answer(therapistApi.info, (_, visit) => ({
  work_type: oneself(visit).isOut ? WorkType.off : WorkType.on,
  physiotherapist_name: scoreShop(visit, staffedScoreShop).therapistTitle,
  config: { go_to_work: '上班打卡成功，今天也要加油', go_off_work: '下班打卡成功，辛苦了' },
}))

answer(therapistApi.clockIn, ({ work_type }, visit) => {
  // Changes the therapist's record in place; the info answer reads this flag back. Any value other
  // than `off` clocks the therapist in.
  oneself(visit).isOut = work_type === WorkType.off
  return null
})

answer(therapistApi.orders, (page, visit) =>
  paged(
    ordersOf(visit).map((order) => {
      const { detail, ...record } = staffOrder(order, visit)
      // An order not yet accepted has no end time, and the field stays undefined. Otherwise the
      // time left is added to now in milliseconds and cut to whole seconds.
      const endsAt = order.acceptedAt && visit.now + timeLeft(order, visit.mall)
      const service_end_time = endsAt ? Math.floor(endsAt / 1000) : undefined
      return {
        ...record,
        created_at: Math.floor(order.createdAt / 1000),
        detail: detail.map((line) => ({ ...line, service_end_time })),
      }
    }),
    page,
  ),
)

answer(therapistApi.order, ({ id }, visit) => {
  const order = orderById(ordersOf(visit), id)
  return {
    ...staffOrder(order, visit),
    pay_type_text: order.card ? '次卡支付' : '在线支付',
    refuse_desc: order.refusal,
  }
})

const waitingOrder = (id: number, visit: Visit) => {
  const order = orderById(ordersOf(visit), id)
  return order.status === ScoreOrderStatus.waiting ? order : refuse('订单状态已变化，请刷新后再试')
}
answer(therapistApi.accept, ({ order_id }, visit) => {
  acceptScoreOrder(waitingOrder(order_id, visit), visit.mall)
  return null
})
answer(therapistApi.refuse, ({ order_id, refuse_desc }, visit) => {
  returnScoreOrder(waitingOrder(order_id, visit), refuse_desc, visit.mall)
  return null
})

answer(therapistApi.projects, ({ name = '', ...page }, visit) => {
  const orders = ordersOf(visit)
  const served = scoreProjects.map((project) => ({
    project: { cover_pic: project.picture, project_name: project.name },
    service_num: orders.filter((order) => order.project === project && order.paidAt).length,
  }))
  // A count of 0 is falsy and drops the project. The default empty name matches every project.
  const found = served.filter(
    ({ project, service_num }) => service_num && project.project_name.includes(name),
  )
  return {
    ...paged(found, page),
    physiotherapist_name: scoreShop(visit, staffedScoreShop).therapistTitle,
  }
})
