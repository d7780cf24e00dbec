import { cloudClinicApi, type CloudClinicReport, type Tester } from '@/routes/customAddons/CloudClinic/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, isBetween, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { aiTests, firstAiTest } from '../../stock/goods/aiTests'
import { catalogue } from '../../stock/goods/goods'
import { orders, type Order } from '../../stock/orders/orders'
import { outsidePage } from '../../stock/outsidePages'
import { demoPeople } from '../../stock/people/people'

sample('/customAddons/CloudClinic/index', {}, { title: 'AI体质检测' })

const testPage = outsidePage(
  'ai-test',
  'AI体质检测',
  '<h2>AI体质检测</h2><p>检测已经完成，报告将在一分钟内生成。请回到商城查看。</p>',
)
const reportPage = outsidePage(
  'ai-report',
  '体质检测报告',
  '<h2>体质检测报告</h2><p>体质：平和质，兼有气虚倾向。</p><p>建议：早睡早起，饮食规律，少吃生冷。</p>',
)

interface Finished {
  userId: number
  at: number
  report: CloudClinicReport
}

const clinic = slice((mall) => {
  const { user_id: userId, mobile: phone } = demoPeople.shopper
  const test = (days: number, fields: Partial<CloudClinicReport>): Finished => {
    const at = mall.now() - days * dayMs
    return { userId, at, report: { time: timeText(at), pdf: '/static/ai-report.html', phone, ...fields } }
  }
  return {
    /** What the mall knows of who was tested last. */
    testers: new Map<number, Tester>(),
    finished: [
      test(5, { symptomName: '脾胃虚弱', constitutionNames: '气虚质', name: '林小满' }),
      test(40, { symptomName: '', constitutionNames: '平和质', name: '林建国' }),
      test(80, { constitutionNames: '阳虚质' }),
    ],
    used: new Map<number, number>(),
  }
})

const timesIn = ({ price }: Order) =>
  price.lines.reduce(
    (sum, { goodsId, count }) => sum + (aiTests[goodsId - firstAiTest]?.times ?? 0) * count,
    0,
  )

/** The orders that have brought somebody tests; the shopper has had one as a gift. */
function boughtBy({ user_id }: { user_id: number }, visit: Visit) {
  const paid = visit.of(orders).paidBy(user_id).filter(timesIn)
  const bought = paid.map((order) => ({ no: order.no, at: order.paidAt, times: timesIn(order) }))
  const gift = { no: 'QH202612010001', at: visit.mall.now() - 30 * dayMs, times: 1 }
  return user_id === demoPeople.shopper.user_id ? [...bought, gift] : bought
}

function leftOf(visit: Visit) {
  const { user } = visit
  const bought = boughtBy(user, visit).reduce((sum, { times }) => sum + times, 0)
  return bought - (visit.of(clinic).used.get(user.user_id) ?? 0)
}

answer(cloudClinicApi.user, (_, visit) => {
  const num = leftOf(visit)
  return { mobile: '', ...visit.of(clinic).testers.get(visit.user.user_id), ...(num && { num }) }
})

answer(cloudClinicApi.goods, (page, visit) =>
  paged(
    aiTests.map((_, index) => {
      const { id, gallery, name, price } = visit.of(catalogue).find(firstAiTest + index)
      const goods = { cover_pic: gallery[0], goods_name: name, price: priceText(price) }
      return { id: index + 1, goods_id: id, goods }
    }),
    page,
  ),
)

answer(cloudClinicApi.bought, (page, visit) =>
  paged(
    boughtBy(visit.user, visit).map(({ no, at }) => ({ order_no: no, created_at: timeText(at) })),
    page,
  ),
)

answer(cloudClinicApi.check, (tester, visit) => {
  const { user_id: userId } = visit.user
  const { testers, finished, used } = visit.of(clinic)
  if (leftOf(visit) <= 0) refuse('检测次数不足')
  testers.set(userId, { ...tester, sex: tester.sex })
  used.set(userId, (used.get(userId) ?? 0) + 1)
  const { name, mobile: phone } = tester
  const report = { constitutionNames: '平和质', time: timeText(visit.now), pdf: '', name, phone }
  finished.unshift({ userId, at: visit.now, report })
  visit.mall.review(() => (report.pdf = reportPage(visit)))
  return { url: testPage(visit) }
})

answer(cloudClinicApi.reports, ({ name = '', phone = '', start_time, end_time, ...page }, visit) => {
  const found = visit
    .of(clinic)
    .finished.filter(
      ({ userId, at, report }) =>
        userId === visit.user.user_id &&
        (report.name ?? '').includes(name) &&
        (report.phone ?? '').includes(phone) &&
        isBetween(dayText(at), start_time, end_time),
    )
  return paged(
    found.map(({ report }) => report),
    page,
  )
})
