import { refuse, slice, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople, people, type Person } from './people'
import { reachableBuyer, teamOrders } from './teamOrders'

export const stockLevels = [
  { level: 1, level_name: '区县代理' },
  { level: 2, level_name: '市级代理' },
  { level: 3, level_name: '省级代理' },
]

export type StockMember = Pick<Person, 'user_id' | 'nickname' | 'avatar_url' | 'mobile'>

/** Who may keep goods in the mall's warehouse; whoever made them an agent supplies them. */
export interface StockAgent extends StockMember {
  level: number
  supplierId: number
  since: number
}

export const levelName = ({ level }: Pick<StockAgent, 'level'>) =>
  stockLevels.find((one) => one.level === level)?.level_name ?? ''

export class StockAgents {
  constructor(private readonly all: StockAgent[]) {}

  byId(userId: number) {
    return this.all.find(({ user_id }) => user_id === userId)
  }

  byMobile(mobile: string) {
    return this.all.find((agent) => agent.mobile === mobile)
  }

  /** Whom an agent supplies, the newest first. */
  below(userId: number) {
    return this.all.filter(({ supplierId }) => supplierId === userId).sort((a, b) => b.since - a.since)
  }

  /** Whoever gets goods into the warehouse is an agent from then on. */
  admit(person: Person | undefined, { supplierId = 0, since }: { supplierId?: number; since: number }) {
    if (!person || this.byId(person.user_id)) return
    const { user_id, nickname, avatar_url, mobile } = person
    this.all.push({ user_id, nickname, avatar_url, mobile, level: 1, supplierId, since })
  }

  raise(agent: StockAgent) {
    const known = this.byId(agent.user_id)
    if (known) known.level = agent.level
    else this.all.push(agent)
  }
}

/** The shopper is supplied by the promoter, and supplies the friends who buy from the team. */
export const stockAgents = slice((mall) => {
  const { shopper, promoter } = demoPeople
  const own = [
    { ...shopper, level: 2, supplierId: promoter.user_id },
    { ...promoter, level: 3, supplierId: 0 },
  ].map(({ user_id, level, supplierId }) => {
    const { nickname, avatar_url, mobile } = mall.of(people).byId(user_id) ?? refuse('没有该用户')
    return { user_id, nickname, avatar_url, mobile, level, supplierId, since: mall.now() - 400 * dayMs }
  })
  const friends = new Map(mall.of(teamOrders).map((order) => [order.buyer.id, reachableBuyer(order)]))
  const below = [...friends.values()]
    .sort((one, other) => one.id - other.id)
    .map(({ id, nickname, avatar_url, mobile }, index) => ({
      user_id: id,
      nickname,
      avatar_url,
      mobile,
      level: index % 3 ? 1 : 2,
      supplierId: shopper.user_id,
      since: mall.now() - (2 + index * index * 5) * dayMs,
    }))
  return new StockAgents([...own, ...below])
})

/** Anybody in the mall, agent or not, by id or mobile. */
export function stockMember(typed: number | string, visit: Visit): StockMember | undefined {
  const books = [visit.of(people), visit.of(stockAgents)]
  for (const book of books) {
    const found = book.byMobile(String(typed)) ?? book.byId(Number(typed))
    if (found) return found
  }
  return undefined
}
