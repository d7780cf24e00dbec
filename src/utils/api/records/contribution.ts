import type { Amount } from '../../values/money'

export interface ContributionAccount {
  contribution_nums?: Amount
  /** Points that have still to be activated. */
  wait_send_score?: Amount
  total_bonus_score?: Amount
}

/** What is recorded of contributions, as the page of the records knows it. */
export const ContributionRecord = { earned: 3, scoreIn: 4, scoreOut: 5, bonus: 6, activation: 7 } as const
