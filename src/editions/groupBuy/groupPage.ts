import type { VNode } from 'vue'
import type { Amount } from '@/utils/values/money'
import type { Moment } from '@/utils/values/dates'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { Sale } from '@/modules/goods/sale'
import type { GroupMember } from './api'

/** How a group stands and what can be done then. */
export interface GroupState {
  /** Without words they say how many people are still missing. */
  title?: string
  icon?: string
  /** When it came to that. */
  time?: Moment
  button: string
  /** The page that the button opens. Without one, members invite and all others buy. */
  opens?: string
  /** That page takes this one's place, so that going back from it doesn't lead here again. */
  isWayBack?: boolean
}

/** A group as its page shows it, whatever add-on sells to it. */
export interface ShownGroup {
  goods: {
    picture?: string
    title: string
    /** People in a group. */
    size?: number
    price: Amount
    listPrice?: Amount
    /** Pieces that the person has ordered. */
    num?: number
    opens: string
  }
  /** In ms since 1970, while people can join. */
  endsAt?: number
  members: readonly GroupMember[]
  /** Places that are still free. */
  missing?: number
  /** Nothing for a state that has no words. */
  state?: GroupState
  invitation: {
    /** The page where somebody joins this group. */
    route: string
    /** The mall's own code for it, as a picture. */
    code?: string
  }
  /** What somebody who isn't in it yet buys to join. */
  entry?: { goods: GoodsRecord; sale: Sale }
}

export interface GroupPageOptions {
  load(): Promise<ShownGroup>
  /** What only this page has, at its end. */
  below?(): VNode
}
