/*
 * Keeps what members earn by their team's orders: an allowance in the wallet, and bonus shares in
 * a list of its own. Allowance goes either to the balance or into a new share, and what a share
 * has grown to can later be taken out to the balance. The constructor seeds two demo members from
 * the team orders and from fixed shares. Growth is not stored but reckoned from a share's age
 * whenever it is asked for.
 */
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from '../people/people'
import { perCent, sumOf, teamOrders } from '../people/teamOrders'
import { wallet } from './wallet'

/** Allowance that has become a bonus: it grows by a thousandth a day until it is taken out. */
export interface BonusShare {
  id: number
  userId: number
  at: number
  /** What was moved in, in cents; and what has left since. */
  cents: number
  taken: number
}

interface BonusPayout {
  id: number
  userId: number
  at: number
  cents: number
}

/** Of an allowance, the part that may become a bonus. */
const bonusPart = 80

const seeds = [
  { userId: demoPeople.shopper.user_id, shares: [20_000, 15_000, 8800] },
  { userId: demoPeople.promoter.user_id, shares: [50_000, 36_000] },
]

/** What members hold for the buyers they have brought: an allowance, and the bonus that it may become. */
class InvitationAssets {
  /** Newest first. */
  readonly shares: BonusShare[] = []
  readonly payouts: BonusPayout[] = []

  constructor(private readonly mall: Mall) {
    for (const { userId, shares } of seeds) {
      for (const order of mall.of(teamOrders).toReversed())
        this.accounts.credit(userId, 'allowance', perCent(order.cents, 3), '', {
          kind: 'order',
          orderNo: order.no,
          time: order.at,
        })
      shares.forEach((cents, index) => {
        // Ages of 90, 60 and 30 days; with `unshift` the youngest ends up in front.
        const at = mall.now() - (90 - index * 30) * dayMs
        this.shares.unshift({ id: userId * 10 + index, userId, at, cents, taken: 0 })
      })
      // `sharesOf` gives the newest first, so the reversed list starts with the 90-day share,
      // which is large enough for the 5,000 cents.
      const [oldest] = this.sharesOf(userId).toReversed()
      if (oldest) this.payOut(oldest, 5000, mall.now() - 20 * dayMs)
    }
  }

  private get accounts() {
    return this.mall.of(wallet)
  }

  entries(userId: number) {
    return this.accounts.entries(userId, 'allowance')
  }

  allowance(userId: number) {
    return this.accounts.holds(userId, 'allowance')
  }

  convertible(userId: number) {
    return perCent(this.allowance(userId), bonusPart)
  }

  daysOf({ at }: BonusShare) {
    return Math.floor((this.mall.now() - at) / dayMs)
  }

  grown(share: BonusShare) {
    // Simple growth on the cents moved in, with parts of a cent dropped: 20,000 after 90 days gain
    // 1,800 and make 21,800.
    return share.cents + Math.floor((share.cents * this.daysOf(share)) / 1000)
  }

  left(share: BonusShare) {
    return this.grown(share) - share.taken
  }

  sharesOf(userId: number) {
    return this.shares.filter((share) => share.userId === userId)
  }

  bonus(userId: number) {
    const shares = this.sharesOf(userId)
    return {
      now: sumOf(shares, (share) => this.left(share)),
      total: sumOf(shares, (share) => this.grown(share)),
    }
  }

  toBalance(userId: number, cents: number) {
    this.accounts.debit(userId, 'allowance', cents, '津贴转余额', { kind: 'balance' })
    this.accounts.credit(userId, 'balance', cents, '津贴转入')
  }

  toBonus(userId: number, cents: number) {
    // The limit follows the allowance as it stands now, so of 10,000 cents 8,000 may go; it is
    // checked before anything moves.
    if (cents > this.convertible(userId)) refuse('可转额度不足')
    this.accounts.debit(userId, 'allowance', cents, '津贴转分红', { kind: 'bonus' })
    this.shares.unshift({ id: this.mall.nextId(), userId, at: this.mall.now(), cents, taken: 0 })
  }

  takeOut(userId: number, id: number, cents: number) {
    // Searched among the member's own shares, so somebody else's id is refused like an unknown
    // one.
    const share = this.sharesOf(userId).find((one) => one.id === id) ?? refuse('记录不存在')
    if (cents > this.left(share)) refuse('可转出金额不足')
    this.payOut(share, cents, this.mall.now())
    this.accounts.credit(userId, 'balance', cents, '分红转入')
  }

  /**
   * Touches the share and the list of payouts, not the wallet: `takeOut` checks the limit before
   * and credits the balance after.
   */
  private payOut(share: BonusShare, cents: number, at: number) {
    share.taken += cents
    this.payouts.unshift({ id: this.mall.nextId(), userId: share.userId, at, cents })
  }
}

export const invitationAssets = slice((mall) => new InvitationAssets(mall))
