import { agentProgrammes } from '@/modules/agents/agentProgrammes'
import { defineAgentCentre } from '@/modules/agents/defineAgentCentre'

export default defineAgentCentre(agentProgrammes.agent)
