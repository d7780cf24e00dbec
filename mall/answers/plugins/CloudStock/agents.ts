/*
 * Answers the calls of the agent pages: the home with its sums, the supplier above the member, the
 * agents below, and the handing on of stock and levels. The team lists, searches and totals all
 * start from the same set of agents below the visiting member, so they agree on who belongs to it.
 * Two answers change shared state: one moves goods in the stock book, the other uses up a place
 * and raises a member. Both turn down an unfit request before they write anything.
 */
import { stockAgentApi } from '@/editions/cloudStock/agentApi'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { formatAddress } from '@/platform/pages'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { dayMs, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { agentHome, agentOf, shownAgent } from '../../../stock/people/agentHome'
import { cloudStock } from '../../../stock/orders/cloudStock'
import { catalogue } from '../../../stock/goods/goods'
import {
  levelName,
  stockAgents,
  stockLevels,
  stockMember,
  type StockAgent,
} from '../../../stock/people/stockAgents'
import { stockRewards } from '../../../stock/money/stockRewards'
import { sumOf } from '../../../stock/people/teamOrders'

const folder = '/plugins/CloudStock'

sample(`${folder}/index`, {}, { title: '云库存' })
sample(`${folder}/mySuppliers`)
sample(`${folder}/wholesalerManage`)
sample(`${folder}/agentStock`)
sample(`${folder}/agentStockDetail`, { user_id: 202 })
sample(`${folder}/distribution`, { goods_id: 24 })
sample(`${folder}/setIdentity`)

/** An amount of the home, with the list that it is made of. */
function rewardTile(title: string, value: string, code: string, params: Record<string, string>) {
  // The sums travel in the address as one JSON string, beside the code that says which list they
  // belong to.
  const query = { code, params: JSON.stringify(params) }
  return { title, value, route: formatAddress({ route: '/customAddons/VitalityPartners2/index', query }) }
}

answer(cloudStockApi.index, (_, visit) => {
  const home = agentHome(visit)
  const { profit, equalLevel, lost } = stockRewards
  // Read once, because the tile shows the total while its link also carries the settled and
  // unsettled parts.
  const levelSums = equalLevel.sums(visit)
  const profits = profit.sums(visit).total
  const losses = lost.sums(visit).total
  return {
    ...home,
    tiles: [
      { title: '已结算收益', value: home.agent_price, route: `${folder}/balance` },
      { title: '昨日收益', value: home.agent_yesterday_price },
      { title: '累计收益', value: home.agent_total_price },
      rewardTile('差价利润', profits, 'price_difference', { difference_profit: profits }),
      rewardTile('平级奖', levelSums.total, 'pending_level_reward', {
        equal_award_frozen_price: levelSums.unsettled,
        equal_award_price: levelSums.settled,
        total_equal_award_price: levelSums.total,
      }),
      rewardTile('流失金额', losses, 'forfeited_amount', { loss_amount: losses }),
    ],
    is_show_my_service: 1,
    is_show_agent_service: 1,
    is_show_parent: 1,
    parent_title: '推荐人',
  }
})

// --- above and below ---

const shownSupplier = ({ user_id, nickname, avatar_url, mobile, level }: StockAgent) => ({
  user_id,
  nickname,
  avatar_url,
  mobile,
  level_name: levelName({ level }),
})

// A member whose supplier isn't in the book gets null, not a refusal.
answer(stockAgentApi.supplier, (_, visit) => {
  const supplier = visit.of(stockAgents).byId(agentOf(visit).supplierId)
  return supplier ? shownSupplier(supplier) : null
})

const below = (visit: Visit) => visit.of(stockAgents).below(visit.user.user_id)
/**
 * Makes a test for one agent. An id or mobile must match in full, a nickname only in part: " 202 "
 * finds user 202 and a nickname holding "202", but not user 2021 by id. Blank input lets everyone
 * through.
 */
const isNamed = (keyword = '') => {
  const typed = keyword.trim()
  return ({ user_id, nickname, mobile }: StockAgent) =>
    !typed || String(user_id) === typed || mobile === typed || nickname.includes(typed)
}

answer(stockAgentApi.wholesalerSummary, (_, visit) => {
  const agents = below(visit)
  // The windows roll back from now and don't follow the calendar: an agent of ten days ago counts
  // in the month but not in the week, and one of exactly seven days has left the week.
  const newSince = (days: number) => agents.filter(({ since }) => since > visit.now - days * dayMs).length
  return {
    all_child_agent: agents.length,
    week_number: newSince(7),
    month_number: newSince(30),
    levels: stockLevels,
  }
})

// Filters run before the mapping, so stock is totalled only for agents that match. Without a
// level, agents of all levels stay in.
answer(stockAgentApi.wholesalers, ({ keyword, level, ...page }, visit) =>
  paged(
    below(visit)
      .filter(isNamed(keyword))
      .filter((agent) => !level || agent.level === level)
      .map((agent) => ({
        ...shownSupplier(agent),
        created_at: timeText(agent.since),
        stock_good_counts: visit.of(cloudStock).total(agent.user_id),
      })),
    page,
  ),
)

/**
 * Shared by the list and the single view, so both show the same total for an agent.
 */
const stockOf = (agent: StockAgent, visit: Visit) => ({
  user: { id: agent.user_id, nickname: agent.nickname, avatar_url: agent.avatar_url },
  level_name: levelName(agent),
  total_stock_num: visit.of(cloudStock).total(agent.user_id),
})

// The field called price holds pieces or people here, with the unit in company. With 12 pieces of
// one's own and 30 below, the team's total is 42.
answer(stockAgentApi.stockSummary, (_, visit) => {
  const agents = below(visit)
  const own = visit.of(cloudStock).total(visit.user.user_id)
  const theirs = sumOf(agents, ({ user_id }) => visit.of(cloudStock).total(user_id))
  return {
    ...shownAgent(visit),
    account: [
      { text: '我的库存', price: own, company: '件' },
      { text: '下级代理库存', price: theirs, company: '件' },
      { text: '团队总库存', price: own + theirs, company: '件' },
      { text: '下级代理', price: agents.length, company: '人' },
    ],
  }
})

answer(stockAgentApi.stocks, (page, visit) =>
  paged(
    below(visit).map((agent) => stockOf(agent, visit)),
    page,
  ),
)

answer(stockAgentApi.stock, ({ user_id, ...page }, visit) => {
  // The search covers only agents below the visitor, so the id of anyone else is refused just like
  // an unknown one.
  const agent = below(visit).find((one) => one.user_id === user_id) ?? refuse('没有该代理')
  // The shelf yields pairs of goods id and number. Goods that have run down to zero are left out.
  const held = [...visit.of(cloudStock).shelf(agent.user_id)].filter(([, num]) => num > 0)
  return {
    ...stockOf(agent, visit),
    ...paged(
      held.map(([goods_id, num]) => {
        const { name, gallery } = visit.of(catalogue).find(goods_id)
        return { goods_id, goods_name: name, cover_pic: gallery[0], num }
      }),
      page,
    ),
  }
})

// --- giving stock and levels ---

answer(cloudStockApi.userInfo, ({ user_keyword }, visit) => {
  const { user_id, ...found } = stockMember(user_keyword, visit) ?? refuse('没有该用户')
  return { id: user_id, nickname: found.nickname, avatar_url: found.avatar_url, mobile: found.mobile }
})

// Sends every match at once, without paging.
answer(cloudStockApi.subAgentList, ({ keyword }, visit) =>
  below(visit)
    .filter(isNamed(keyword))
    .map(({ user_id, nickname, avatar_url, mobile }) => ({ user_id, nickname, avatar_url, mobile })),
)

/**
 * An unknown user and the visitor himself get the same refusal. Both giving answers pass through
 * here, so nobody can give stock or a level to himself.
 */
function otherMember(userId: number, visit: Visit) {
  const member = stockMember(userId, visit)
  return member && member.user_id !== visit.user.user_id ? member : refuse('请选择其他用户')
}

answer(cloudStockApi.issueGive, ({ target_user_id, goods_id, number }, visit) => {
  const { user_id } = otherMember(target_user_id, visit)
  const line = { goodsId: goods_id, count: number }
  // The giver comes first, then the receiver; swapping them would move the goods the other way.
  visit.of(cloudStock).give(visit.user.user_id, user_id, line)
  return null
})

/** The places that agents may give, by level; the mall adds to them when an agent buys more. */
const places = slice(() => new Map([8, 1, 0].map((num, index) => [index + 1, num])))

// Levels count from 1, so the places start as 8 for level 1, 1 for level 2 and 0 for level 3. A
// level without an entry shows 0 and can't be used.
answer(cloudStockApi.levelQuota, (_, visit) => ({
  list: stockLevels.map(({ level, level_name }) => {
    const num = visit.of(places).get(level) ?? 0
    return { name: level_name, num, is_use: num ? 1 : 0 }
  }),
}))

answer(cloudStockApi.setIdentity, ({ user_id, level_name }, visit) => {
  const { nickname, avatar_url, mobile } = otherMember(user_id, visit)
  // A name that no level bears becomes level 0, which has no places, so it ends in the refusal
  // below.
  const { level = 0 } = stockLevels.find((one) => one.level_name === level_name) ?? {}
  const left = visit.of(places).get(level)
  if (!left) return refuse('该等级名额不足')
  // Level 2 starts with one place: the first giving leaves 0, and the next is refused.
  visit.of(places).set(level, left - 1)
  const supplierId = visit.user.user_id
  // The giver is recorded as the supplier, and since is set to now, which is what the counts of
  // new agents go by.
  visit.of(stockAgents).raise({ user_id, nickname, avatar_url, mobile, level, supplierId, since: visit.now })
  return null
})
