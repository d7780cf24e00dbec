import { AgentIdentity } from './api'

interface Relatives {
  title: string
  /** Whose profile leads to them. */
  of: readonly AgentIdentity[]
}

const { city, district, master } = AgentIdentity

/** The people around somebody's identity, by the list's type. */
export const relatives = {
  superior: { title: '所属上级', of: [district, master] },
  area: { title: '区县代理', of: [city] },
  master: { title: '我的区域师傅', of: [city, district] },
} satisfies Record<string, Relatives>

type RelativesType = keyof typeof relatives
export const isRelativesType = (type: string): type is RelativesType => type in relatives
