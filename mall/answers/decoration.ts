import { mallApi } from '@/utils/api'
import type { LiveQuery } from '@/utils/api/records/decoration'
import { userCentreApi } from '@/routes/pages/user/api'
import { decoratedPages } from '../decoration'
import { answer } from '../engine'
import type { Visit } from '../engine'
import { catalogue } from '../goods'
import { goodsRow } from '../goodsReplies'
import { orders } from '../orders'
import { sample } from '../samples'

const { index } = mallApi

answer(index.diyIndex, ({ template }, visit) => ({
  id: 1,
  content: JSON.stringify(visit.of(decoratedPages)[template]?.(visit) ?? []),
}))

/** What each kind of live data is made of, by `identify`. */
const live: Record<string, (query: LiveQuery, visit: Visit) => unknown> = {
  goods: ({ id = '[]' }, visit) => {
    const goods = (JSON.parse(id) as number[]).map((one) => visit.of(catalogue).find(one))
    return Object.fromEntries(
      goods.filter(({ state }) => state !== 'off sale').map((one) => [one.id, goodsRow(one, visit)]),
    )
  },
}

answer(index.getComponentsData, ({ form }, visit) => {
  const [query] = JSON.parse(form) as LiveQuery[]
  return query && live[query.identify]?.(query, visit)
})

answer(userCentreApi.withdrawReminder, () => ({ is_wechat_withdraw: false }))

answer(userCentreApi.orderCounts, (_, visit) => {
  const counts: Record<string, number> = {}
  for (const order of visit.of(orders).ofUser(visit.user.user_id)) {
    const status = visit.of(orders).statusOf(order)
    counts[status] = (counts[status] ?? 0) + 1
  }
  return counts
})

sample('/plugins/pages/diy_page/detail', { id: 2 })
sample('/pages/index/webView', { url: 'https://mall.example.com/help', title: '帮助' })
