import type { ApiReply } from '@/utils/contract'

type Shown = string | number | null | undefined

/** What every account that can be moved says of the pay password. */
export interface PasswordRule {
  /** 1: the mall asks for it. */
  pay_password_status?: number
  /** Whether the person has one. */
  is_setting_pay_password?: number | boolean
}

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
  load(): Promise<ApiReply<Settings>>
  holding(settings: Partial<Settings>): { label: string; amount: Shown }
  /** Who gets it; a conversion into an account of one's own has nobody. "found": sent only once the member is found. */
  receiver?: { label: string; needs: 'found' | 'typed' }
  amount(settings: Partial<Settings>): { label: string; placeholder: string }
  /** Amounts above the holding are refused on the phone; without it the server decides. */
  upToHolding?: boolean
  /** What the typed amount gives, as an estimate. */
  gives?(amount: string, settings: Partial<Settings>): { label: string; value: string }
  /** Fees and ratios, in the server's words. */
  terms?(settings: Partial<Settings>): Shown
  button: string
  /** "您确认转赠吗？"; the receiver is named below it. */
  question: string
  /** "never": this account moves without the pay password. */
  password?: 'never'
  /** True: what was typed stays after a success, for a series of transfers. */
  keepsInput?: boolean
  send(transfer: SentTransfer): Promise<ApiReply<unknown>>
}

export type AnyTransfer = Transfer<Record<string, unknown> & PasswordRule>
