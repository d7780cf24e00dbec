import { h } from 'vue'
import { membersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import TileGrid from '@/modules/records/TileGrid.vue'
import type { Action, Figure } from '@/modules/records/types'
import type { AgentHome } from '@/utils/api/records/cloudStock'
import { agentPerson } from './agentPerson'

interface HomeOf<Agent> {
  load(): Promise<Agent>
  figures(agent: Partial<Agent>): Figure[]
  /** Whether they stand on cards that are swiped through. */
  onCards?(figures: readonly Figure[]): boolean
  /** Who made them an agent, in the mall's words. */
  parent(agent: Partial<Agent>): string | undefined
  services(agent: Partial<Agent>): { title: string; tiles: Action[] }[]
}

/** Where agents find all that they can do with their stock. */
export function defineAgentHome<Agent extends AgentHome>(home: HomeOf<Agent>) {
  return defineLedger({
    title: '云库存',
    info: home.load,
    infoFirst: true,
    gate: membersOnly,
    reload: 'show',
    head: (agent: Partial<Agent>) => {
      const figures = home.figures(agent)
      return {
        person: agentPerson(agent),
        figures,
        fourInRow: true,
        onCards: home.onCards?.(figures) ?? false,
        lines: [home.parent(agent)],
      }
    },
    panel: (agent) =>
      h(
        'div',
        home.services(agent).map((service) => h(TileGrid, { ...service, columns: 4 })),
      ),
  })
}
