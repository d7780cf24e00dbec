import { rewards } from './rewards'
import { perCent, teamOrdersOf } from '../people/teamOrders'

const rates = { profit: 15, equalLevel: 2, lost: 1 }

/** What an agent earns, or misses, by what their team buys. */
export const stockRewards = {
  profit: rewards(teamOrdersOf, ({ cents }) => perCent(cents, rates.profit)),
  equalLevel: rewards(teamOrdersOf, ({ cents }) => perCent(cents, rates.equalLevel)),
  lost: rewards(teamOrdersOf, ({ cents }) => perCent(cents, rates.lost)),
  /** Profit and what agents of one's own level bring. */
  earned: rewards(
    teamOrdersOf,
    ({ cents }) => perCent(cents, rates.profit) + perCent(cents, rates.equalLevel),
  ),
}
