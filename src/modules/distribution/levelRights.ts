import type { Member } from '@/modules/records/recordParts'

/** A level of a programme, and what it grants. */
export interface RightsLevel {
  name: string
  /** Text with line breaks. */
  explain?: string
}

export interface LevelRights {
  /** The member, with their level in the programme. */
  info?: Member & { level_name?: string }
  list: RightsLevel[]
}
