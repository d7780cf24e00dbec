import { agentProgrammes, type AgentProgramme } from '@/editions/agents/agentProgrammes'
import { answer } from '../engine'
import { dayMs, priceText } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { commissionsOf } from '../stock/money/commissions'
import { levelIn } from '../stock/people/levelRights'
import { rewards } from '../stock/money/rewards'
import { commissionOf, hasTeam, sumOf, teamOrdersOf } from '../stock/people/teamOrders'

for (const [route, title] of [
  ['/plugins3/agent/index', '代理收益'],
  ['/plugins3/AgentBase/index', '基础代理'],
  ['/plugins7/AgentDividend/index', '代理分红'],
  ['/plugins4/AgentBonus/index', '代理奖金'],
] as const) {
  sample(route, {}, { title, as: 'promoter' })
}

const commission = rewards(teamOrdersOf, commissionOf)

function answerProgramme({ api }: AgentProgramme, levels: string) {
  answer(api.info, (_, visit) => {
    const { avatar_url, nickname, user_id } = visit.user
    const { unsettled, settled, total } = commission.sums(visit)
    const newOrders = teamOrdersOf(visit).filter(({ at }) => at > visit.now - dayMs)
    const accounts = {
      未结算: unsettled,
      已结算: settled,
      昨日收益: priceText(sumOf(newOrders, commissionOf)),
      总收益: total,
    }
    return {
      avatar_url,
      nickname,
      user_id,
      level_name: (hasTeam(visit) && levelIn(levels)) || '',
      accountList: Object.entries(accounts).map(([text, price]) => ({ text, price, company: '元' })),
    }
  })
  answer(api.commissions, ({ list_type, ...page }, visit) => paged(commissionsOf(visit, list_type), page))
}

answerProgramme(agentProgrammes.agent, 'agent')
answerProgramme(agentProgrammes.base, 'AgentBase')
answerProgramme(agentProgrammes.dividend, 'AgentDividend')
answerProgramme(agentProgrammes.bonus, 'AgentBonus')
