/*
 * Builds the centre page of the agent programme from its entry in `agentProgrammes`.
 */
import { agentProgrammes } from '@/editions/agents/agentProgrammes'
import { defineProgrammeCentre } from '@/editions/agents/defineProgrammeCentre'

export default defineProgrammeCentre(agentProgrammes.agent)
