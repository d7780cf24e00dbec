import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import LevelCard from './LevelCard.vue'
import type { LevelRights } from './levelRights'

interface Programme {
  load(): Promise<LevelRights>
  /** What the programme calls a member's level. */
  levelName?: string
  emptyText?: string
}

/** The levels of a programme with what each grants, below the member's own. */
export function defineLevelRights({ load, levelName = '等级', emptyText }: Programme) {
  return defineLedger({
    title: '权益中心',
    head: (_, { info }) => ({
      person: info && {
        ...personOf(info),
        id: undefined,
        marks: [`账号ID: ${info.user_id ?? ''}`, `${levelName}: ${info.level_name ?? ''}`],
      },
    }),
    list: load,
    unpaged: true,
    emptyText,
    row: (level) => h(LevelCard, { level }),
  })
}
