import { mallApi } from '@/utils/api'
import type { LiveQuery } from '@/utils/api/records/decoration'
import { userCentreApi } from '@/routes/pages/user/api'
import { allApps } from '../decoration/allApps'
import { homePage } from '../decoration/home'
import { userCentre } from '../decoration/userCentre'
import { answer } from '../engine'
import type { Visit } from '../engine'
import { catalogue } from '../goods'
import { goodsRow } from '../goodsReplies'

const { index } = mallApi

const pages: Record<string, (visit: Visit) => unknown[]> = {
  home_page: homePage,
  user_center: userCentre,
  diy_page: allApps,
}

answer(index.diyIndex, ({ template }, visit) => ({
  id: 1,
  content: JSON.stringify(pages[template]?.(visit) ?? []),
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
