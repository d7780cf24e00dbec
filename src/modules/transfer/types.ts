import type { FoundMember } from '@/utils/api/records/account'
import type { ApiReply } from '@/utils/server/contract'
import type { Shown } from '../ledger/types'
import type { PasswordRule } from '../payPassword/passwordRule'

export interface SentTransfer {
  amount: string
  /** The member who was found, else the id as it was typed. */
  userId?: string
  password?: string
}

/** One way to move an amount out of an account: to a member, or into another account of one's own. */
export interface Transfer<Settings extends PasswordRule> {
  title: string | ((settings: Partial<Settings>) => string)
  /** Asked on each showing: a password may have been set meanwhile. */
  load(): Promise<Settings>
  holding(settings: Partial<Settings>): { label: string; amount: Shown }
  /**
   * Who gets it; a conversion into an account of one's own has nobody. "found": sent only once the member is found;
   * "typed": an id will do; "nobody": may be left out. `unit` follows the amount in the question: "100元".
   */
  receiver?: {
    label: string
    needs: 'found' | 'typed' | 'nobody'
    unit(settings: Partial<Settings>): string
    /** The add-on's own search, where the mall's won't do. */
    find?(typed: string): Promise<FoundMember>
  }
  amount(settings: Partial<Settings>): { label: string; placeholder: string }
  /** What is said of an amount above the holding, which then can't be sent; without it the server decides. */
  tooMuch?(settings: Partial<Settings>): string
  /** What the typed amount gives, as an estimate. */
  gives?(amount: string, settings: Partial<Settings>): { label: string; value: string }
  /** Fees and ratios. */
  terms?(settings: Partial<Settings>): Shown
  button: string
  /** "您确认转赠吗？"; the receiver is named below it. */
  question: string
  /** "never": this account moves without the pay password. */
  password?: 'never'
  /** True: what was typed stays after a success, for a series of transfers. */
  keepsInput?: boolean
  /** Answers the whole reply, whose words are shown. */
  send(transfer: SentTransfer): Promise<ApiReply<unknown>>
}

/** A definition once its own types have been checked. */
export type AnyTransfer = Transfer<Record<string, unknown> & PasswordRule>
