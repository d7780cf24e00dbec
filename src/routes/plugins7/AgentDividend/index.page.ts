import { agentProgrammes } from '@/modules/agents/agentProgrammes'
import { defineProgrammeCentre } from '@/modules/agents/defineProgrammeCentre'

export default defineProgrammeCentre(agentProgrammes.dividend)
