/*
 * Answers the pages on dating events: lists, details, fees, registration and the codes on shared
 * posters. Events and registrations belong to the datingActivities stock, and paid places also
 * pass through the bills. Registration either happens at once or is handed to a bill, depending on
 * the fee. The share answer writes a code of event and member that getContentByCode takes apart
 * again.
 */
import { brenquilApi } from '@/routes/customDesigns/Brenquil/api'
import { answer, refuse } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { datingActivities } from '../../../stock/dating/activities'
import { bills } from '../../../stock/money/bills'

const folder = '/customDesigns/Brenquil/Sarvelle/eventRegistration'
sample(`${folder}/index`, { isUser: 0 })
sample(`${folder}/index`)
sample(`${folder}/detail`, { id: 2 })
sample(`${folder}/orderSubmit`, { id: 2 })
sample(`${folder}/orderResult`, { audit_status: 1 })

answer(brenquilApi.getActivityList, ({ activity_status, ...page }, visit) =>
  paged(visit.of(datingActivities).list(activity_status, visit), page),
)
answer(brenquilApi.getUserActivityList, ({ page, limit }, visit) => {
  const own = visit.of(datingActivities).own(visit)
  return paged(
    own.map((activity) => ({ activity })),
    { page, limit },
  )
})
answer(brenquilApi.getActivityDetail, ({ id }, visit) => visit.of(datingActivities).detail(id, visit))

answer(brenquilApi.activityPreview, ({ id }, visit) => ({
  price: priceText(visit.of(datingActivities).feeFor(id, visit)),
}))

answer(brenquilApi.activityCreate, ({ id }, visit) => {
  const activities = visit.of(datingActivities)
  const cents = activities.feeFor(id, visit)
  // Kept as a function so that both ways use the same step: a free event calls it now, a paid one
  // hands it to the bill. Registering before the bill is opened would give away a place not yet
  // paid for.
  const register = () => activities.register(id, visit.user.user_id)
  if (!cents) {
    register()
    return {}
  }
  const bill = visit.of(bills).open(visit.user.user_id, cents, register)
  return { is_need_pay: 1, transaction: { trade_no: bill.no, trade_id: bill.id } }
})

// A poster's code: "2-101" is the second event, shared by the member 101.
answer(brenquilApi.activityShare, ({ id }, visit) => {
  // Without a guest the part after the dash is empty, as in "2-", which the pattern below accepts.
  // The picture is the first of a comma-separated list.
  const { img, title } = visit.of(datingActivities).detail(id, visit)
  return {
    share_img: img?.split(',')[0],
    title: `一起参加「${title}」`,
    qrcode_url: `${folder}/detail?scene=${id}-${visit.guest?.user_id ?? ''}`,
  }
})
answer(brenquilApi.getContentByCode, ({ code }) => {
  // "2-101" gives the id 2 and the pid "101", "2-" an empty pid. The pid stays a string while the
  // id becomes a number; any other shape is refused.
  const [, id, pid = ''] = /^(\d+)-(\d*)$/.exec(code) ?? refuse('二维码已失效')
  return { id: Number(id), pid }
})
