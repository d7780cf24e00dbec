/*
 * Shows what a member earns by the team's orders: a summary, a log of single orders, and sums by
 * shop or agent. soldBy gives each order a shop, isOf decides which shop or agent it counts for,
 * and stateOf derives its state, so none of this is stored. The log and the sums share soldBy and
 * isOf and thus agree on which orders belong to an id. The summary's commission is read from the
 * side wallet, not added up from the log.
 */
import { earningsApi, type AgentLevel, type IncomeKind } from '@/routes/customDesigns/Pelindor/earningsApi'
import { dayText } from '@/utils/values/dates'
import { answer, type Visit } from '../../../engine'
import { dayMs, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { sideWallet } from '../../../stock/money/sideAccounts'
import { hasTeam, perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../../stock/people/teamOrders'
import { localShops } from '../../../stock/shops/localShops'

const folder = '/customDesigns/Pelindor'
sample(`${folder}/earningsShare`, { type: 'agent' })
sample(`${folder}/earningsShare`, { type: 'share' })
sample(`${folder}/earningsShare`, { type: 'command' }, { as: 'promoter' })
sample(`${folder}/earningsShare`, { type: 'lock' })
sample(`${folder}/earningsShare`, {}, { as: 'newcomer' })
sample(`${folder}/earningsCentre`)
sample(`${folder}/earningsCentre`, { type: 'city', role: 'agent' })
sample(`${folder}/earningsCentre`, { type: 'province', role: 'command' })
sample(`${folder}/earningsDetail`, { type: 'command_store', store_id: 301 })
sample(`${folder}/earningsDetail`, { type: 'agent', agent_id: 403 })
sample(`${folder}/earningsRecord`, {}, { openedBy: 'links that malls have stored' })

/** What a member earns by an order, in per cent. */
const rates: Record<IncomeKind, number> = { agent: 4, share: 6, command: 3, lock: 2 }

/**
 * The ids matter: isOf takes an id above 400 for an agent's, so a new agent needs one there and a
 * shop must stay out of that range.
 */
const agents = [
  { id: 401, level: 'province', name: '浙江省代理', address: '杭州市上城区解放东路18号' },
  { id: 402, level: 'city', name: '杭州运营中心', address: '杭州市西湖区文三路478号' },
  { id: 403, level: 'city', name: '南京运营中心', address: '' },
  { id: 404, level: 'district', name: '西湖区服务中心', address: '杭州市西湖区黄龙路1号' },
  { id: 405, level: 'district', name: '拱墅区服务中心', address: '杭州市拱墅区体育场路229号' },
  { id: 406, level: 'district', name: '秦淮区服务中心', address: '南京市秦淮区贡院街98号' },
] as const satisfies { id: number; level: AgentLevel; name: string; address: string }[]

/** The orders of the team, each in one of the shops. */
function soldBy(visit: Visit) {
  // Shops are dealt out in turn by position: with three shops, orders 0, 3 and 6 go to the first.
  // With no shops at all, shop is undefined, which is why its readers use shop?.
  const shops = visit.of(localShops)
  return teamOrdersOf(visit).map((order, index) => ({ order, shop: shops[index % shops.length] }))
}
/** An agent has a part in every order of some shops. */
const isOf = (id: number, shopId = 0) => id === shopId || (id > 400 && (id + shopId) % 3 !== 0)

/**
 * The order of the keys is part of the request format, as the log uses commission_status as an
 * index into them: 0 is waiting, 3 is refunded.
 */
const states = { waiting: '未结算', settled: '已结算', paid: '已到账', refunded: '已退款' }
const stateNames = Object.keys(states) as (keyof typeof states)[]
/**
 * The refund test comes first and overrides the dates: an order of 1400 cents divides by 7 and is
 * refunded, settled or not.
 */
function stateOf({ cents, isSettled, settlesAt }: TeamOrder, now: number): keyof typeof states {
  if (cents % 7 === 0) return 'refunded'
  if (!isSettled) return 'waiting'
  return now > settlesAt + 14 * dayMs ? 'paid' : 'settled'
}

const countOf = (wanted: AgentLevel) => agents.filter(({ level }) => level === wanted).length

answer(earningsApi.summary, ({ type }, visit) => {
  const total_commission = priceText(visit.of(sideWallet).holds(visit.user.user_id, 'income'))
  // Without a team the role and the numbers are left out, not sent as zero.
  if (!hasTeam(visit)) return { total_commission }
  return {
    total_commission,
    role_name: type === 'agent' ? '省代理' : '推广员',
    store_number: visit.of(localShops).length,
    // An agent has nobody of the own level below.
    province_name: '省代理',
    province_number: type === 'agent' ? 0 : countOf('province'),
    city_name: '运营中心',
    city_number: countOf('city'),
    district_name: '服务中心',
    district_number: String(countOf('district')),
  }
})

answer(earningsApi.log, ({ type, time, commission_status, store_id, agent_id, ...page }, visit) => {
  const [first = '', last = first] = time.split(',').map(dayText)
  // If neither id is given, Number(undefined) is NaN, which counts as false below, so no branch is
  // filtered out.
  const branch = store_id || Number(agent_id)
  // A missing status, or one outside 0 to 3, gives undefined and lets every state pass.
  const wanted = stateNames[commission_status]
  const asked = soldBy(visit).filter(({ order, shop }) => {
    // A shop id matches that shop alone; an agent id matches by the remainder. Agent 403 has a
    // part in shop 301, as 704 % 3 is 2, but not in shop 302, as 705 % 3 is 0.
    const isAsked = (!wanted || stateOf(order, visit.now) === wanted) && (!branch || isOf(branch, shop?.id))
    return isAsked && dayText(order.at) >= first && dayText(order.at) <= last
  })
  // A type without a rate of its own, such as command_store, is paid at the command rate.
  return {
    list: paged(
      asked.map(({ order, shop }) => ({
        store_name: shop?.name,
        user: { nickname: order.buyer.nickname },
        goods_name: order.goods_name,
        money: priceText(perCent(order.cents, rates[type as IncomeKind] ?? rates.command)),
        created_at: order.time,
        commission_status_text: states[stateOf(order, visit.now)],
      })),
      page,
    ),
  }
})

/** Shops or agents, with what each has brought. */
function branches(
  all: readonly { id: number; name: string; address: string; logo?: string }[],
  page: object,
  visit: Visit,
) {
  const sold = soldBy(visit)
  // Without a team there are no rows, so count is 0. An order can count for several agents and is
  // then part of each one's cents.
  const rows = (hasTeam(visit) ? all : []).map((branch) => ({
    ...branch,
    cents: sumOf(
      sold.filter(({ shop }) => isOf(branch.id, shop?.id)),
      ({ order }) => perCent(order.cents, rates.command),
    ),
  }))
  // count and total cover all rows, not just the page shown. The cents are kept as numbers until
  // here so that they can still be added up.
  return {
    ...paged(
      rows.map(({ id, name, address, logo, cents }) => ({
        id,
        ...(logo && { logo_img: logo }),
        store_name: name,
        address,
        commission_money: priceText(cents),
      })),
      page,
    ),
    count: rows.length,
    total: priceText(sumOf(rows, ({ cents }) => cents)),
  }
}
// Both calls give the same list of shops. Only shops get a logo; agents have none, so logo_img is
// missing from their rows.
for (const call of [earningsApi.stores, earningsApi.agentStores])
  answer(call, (page, visit) =>
    branches(
      visit.of(localShops).map((shop) => ({ ...shop, logo: `/static/store/${shop.id}.svg` })),
      page,
      visit,
    ),
  )
answer(earningsApi.agents, ({ type, page, limit }, visit) =>
  branches(
    agents.filter(({ level }) => level === type),
    { page, limit },
    visit,
  ),
)
