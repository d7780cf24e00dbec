import type { VNode } from 'vue'
import type { FoundMember } from '@/utils/api/records/account'
import type { ApiReply } from '@/utils/server/contract'
import type { Shown } from '@/modules/records/types'
import type { PasswordRule } from '../payPassword/passwordRule'

export interface SentTransfer {
  amount: string
  /** The member who was found, else the id as it was typed. */
  userId?: string
  password?: string
}

/** What stands around the field in which a member is named. */
export interface ReceiverWords {
  label: string
  placeholder?: string
  /** Before whoever was found: "好友". */
  found?: string
  missing?: string
  /** Said to who searches without a text; nothing happens then unless given. */
  empty?: string
  /** In the place of a mobile that the mall doesn't know; empty: there is no such line. */
  noMobile?: string
}

/** What stands around the field in which an amount is typed. */
export interface AmountWords {
  label: string
  placeholder: string
  /** Counted in pieces, of which there are no parts: what is said of "12.5". */
  whole?: string
  /** Names the button that fills in the holding. */
  all?: string
  /** What it fills in, where not all of the holding can go. */
  most?: number
}

/** One way to move an amount out of an account: to a member, or into another account of one's own. */
export interface Transfer<Settings extends object> {
  title: string | ((settings: Partial<Settings>) => string)
  /** Asked on each showing: a password may have been set meanwhile. */
  load(): Promise<Settings>
  /** `grows`: what is moved comes from elsewhere and is added to it. */
  holding(settings: Partial<Settings>): { label: string; amount: Shown; grows?: true }
  /** Rows of the page's own: which of several kinds is moved, or an address that it goes to. */
  kinds?(settings: Partial<Settings>): VNode
  /** The page itself still waits for something, such as the kind. */
  needsMore?(settings: Partial<Settings>, amount: string): boolean
  /**
   * Who gets it; a conversion into an account of one's own has nobody. "found": sent only once the member is found;
   * "typed": an id will do; "nobody": may be left out.
   */
  receiver?: ReceiverWords & {
    needs: 'found' | 'typed' | 'nobody'
    /** The add-on's own search, where the mall's won't do. */
    find?(typed: string): Promise<FoundMember>
  }
  amount(settings: Partial<Settings>): AmountWords
  /** Follows the amount where it is asked about: "100元". */
  unit?(settings: Partial<Settings>): string
  /** What is said of an amount above the holding, which then can't be sent; without it the server decides. */
  tooMuch?(settings: Partial<Settings>): string
  /** What the typed amount gives, as an estimate; or a component of the page's own, where the mall tells it. */
  gives?(amount: string, settings: Partial<Settings>): { label: string; value: string } | VNode
  /** What is wrong with the page's own rows, such as an address. */
  fault?(): string | undefined
  /** Fees and ratios. */
  terms?(settings: Partial<Settings>, amount: string): Shown
  /** The page of earlier transfers. */
  records?: { name: string; opens: string }
  button: string
  /** "您确认转赠吗？"; the receiver is named below it. Or a question of the page's own, and whether it was answered with yes. */
  question:
    | string
    | ((
        sent: SentTransfer,
        receiver: FoundMember | undefined,
        settings: Partial<Settings>,
      ) => Promise<boolean | undefined>)
  /** "never": this account moves without the pay password. */
  password?: 'never'
  /** What stays after a success, for a series of transfers: all that was typed, or who was found. */
  keepsInput?: boolean | 'receiver'
  /** What is said of a success, in place of the server's words. */
  done?: string
  /** Answers the whole reply, whose words are shown. */
  send(transfer: SentTransfer): Promise<ApiReply<unknown>>
}

/** A definition once its own types have been checked. */
export type AnyTransfer = Transfer<Record<string, unknown> & PasswordRule>
