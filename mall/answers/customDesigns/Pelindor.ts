/*
 * Answers the pension log from the team's orders, each bringing 3 per cent of its amount. The
 * rewards are worked out anew for each call and used twice: the totals cover all of them, while
 * the list is narrowed by days and type.
 */
import { pensionApi } from '@/routes/customDesigns/Pelindor/api'
import { dayText } from '@/utils/values/dates'
import { answer } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customDesigns/Pelindor/pension', {}, { title: '养老金' })

const states = { no_settle: '未结算', is_settle: '待打款', is_entry: '已打款' }

answer(pensionApi.log, ({ time, type, ...page }, visit) => {
  const rewards = teamOrdersOf(visit).map((order) => {
    // A settled order waits as is_settle for 14 days after settlesAt and becomes is_entry only
    // when more time than that has passed.
    const isPaid = visit.now > order.settlesAt + 14 * dayMs
    const state: keyof typeof states = !order.isSettled ? 'no_settle' : isPaid ? 'is_entry' : 'is_settle'
    return { ...order, state, pension: perCent(order.cents, 3) }
  })
  const total = (wanted: keyof typeof states) =>
    priceText(
      sumOf(
        rewards.filter(({ state }) => state === wanted),
        ({ pension }) => pension,
      ),
    )
  // A single day without a comma serves as both first and last, and both ends count.
  const [first = '', last = first] = time.split(',').map(dayText)
  const asked = rewards.filter(
    ({ at, state }) => dayText(at) >= first && dayText(at) <= last && (!type || type === state),
  )
  return {
    total: { no_settle: total('no_settle'), no_send: total('is_settle'), is_send: total('is_entry') },
    list: paged(
      asked.map((order) => ({
        user: { nickname: order.buyer.nickname },
        goods_name: order.goods_name,
        money: priceText(order.pension),
        created_at: order.time,
        settle_status_text: states[order.state],
      })),
      page,
    ),
  }
})
