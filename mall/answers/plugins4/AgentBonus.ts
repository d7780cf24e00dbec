/*
 * Passes the rights call on to rightsIn under the key AgentBonus, for the visitor who asks.
 */
import { agentBonusApi } from '@/routes/plugins4/AgentBonus/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { rightsIn } from '../../stock/people/levelRights'

sample('/plugins4/AgentBonus/rights', {}, { as: 'promoter' })

answer(agentBonusApi.rights, (_, visit) => rightsIn('AgentBonus', visit))
