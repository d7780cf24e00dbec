import { AgentLevel } from '@/utils/api/records/regionAgent'

/** Every level of agency, the largest first. */
export const agentLevels = [
  { level: AgentLevel.area, name: '大区代' },
  { level: AgentLevel.province, name: '省代' },
  { level: AgentLevel.city, name: '市代' },
  { level: AgentLevel.district, name: '区代' },
  { level: AgentLevel.town, name: '镇代' },
  { level: AgentLevel.community, name: '小区代' },
]
