import type { Amount } from '../../values/money'

export interface ContributionAccount {
  contribution_nums?: Amount
  /** Points that have still to be activated. */
  wait_send_score?: Amount
  total_bonus_score?: Amount
}
