import type { AgentHome } from '@/utils/api/records/cloudStock'
import { refuse, type Visit } from '../../engine'
import { dayMs, dayText, priceText, readCents } from '../../engine/format'
import { levelName, stockAgents } from './stockAgents'
import { stockRewards } from '../money/stockRewards'
import { sumOf } from './teamOrders'

export const agentOf = (visit: Visit) =>
  visit.of(stockAgents).byId(visit.user.user_id) ?? refuse('您还不是云仓代理，购买差价礼包即可加入')

export function shownAgent(visit: Visit) {
  const agent = agentOf(visit)
  return {
    agent_avatar_url: agent.avatar_url,
    agent_nickname: agent.nickname,
    agent_user_id: agent.user_id,
    agent_level_name: levelName(agent),
  }
}

/** What both editions show on an agent's home. */
export function agentHome(visit: Visit): AgentHome {
  const { earned } = stockRewards
  const income = earned.sums(visit)
  const yesterday = dayText(visit.now - dayMs)
  const earnedYesterday = earned.records(visit).filter(({ time }) => time.startsWith(yesterday))
  return {
    ...shownAgent(visit),
    parent_user_nickname: visit.of(stockAgents).byId(agentOf(visit).supplierId)?.nickname ?? '平台',
    agent_price: income.settled,
    agent_frozen_price: income.unsettled,
    agent_yesterday_price: priceText(sumOf(earnedYesterday, ({ amount }) => readCents(amount))),
    agent_total_price: income.total,
  }
}
