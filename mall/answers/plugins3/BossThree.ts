/*
 * Keeps two accounts for a promoter without storing either: weekly dividends, and the part of them
 * put aside for purchases. movementsOf derives an account's movements from the settled team weeks.
 * The centre adds them up for a balance and the log lists the same ones, so the two agree.
 */
import { bossThreeApi } from '@/routes/plugins3/BossThree/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { levelIn } from '../../stock/people/levelRights'
import { hasTeam, perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/BossThree/index', {}, { as: 'promoter' })

const dividends = 1
const purchases = 2
const accounts = { [dividends]: '分红账户', [purchases]: '复购账户' }

/** In per cent: what a week pays, and what of that is set aside for purchases. */
const rate = 6
const setAside = 20

/** What has moved in an account, newest first, in cents. */
function movementsOf(visit: Visit, account: number) {
  return teamWeeksOf(visit)
    .filter(({ isSettled, cents }) => isSettled && cents)
    .flatMap(({ no, endsAt, cents }) => {
      // A week of 100,000 cents pays 6,000. Of that 1,200 move on, so the dividend account keeps
      // 4,800.
      const dividend = perCent(cents, rate)
      const kept = perCent(dividend, setAside)
      // Even ids are for transfers and odd ones for payouts, so rows of the dividend log don't
      // clash. The extra minute dates the transfer after the payout that it draws on.
      const moved = {
        id: no * 2,
        at: endsAt + 60_000,
        cents: kept,
        desc: `第${no}周分红的${setAside}%转入复购账户`,
      }
      if (account === purchases) return [moved]
      const paid = {
        id: no * 2 + 1,
        at: endsAt,
        cents: dividend,
        desc: `第${no}周三级股东分红，按渠道业绩的${rate}%发放`,
      }
      // The same transfer seen from the paying side, hence the minus; it stands first because it
      // is the later of the two.
      return [{ ...moved, cents: -kept }, paid]
    })
}

answer(bossThreeApi.centre, (_, visit) => {
  const { nickname, avatar_url } = visit.user
  return {
    nickname,
    avatar_url,
    level_name: hasTeam(visit) ? levelIn('boss') : undefined,
    accountList: Object.entries(accounts).map(([type, text]) => ({
      type: Number(type),
      text,
      price: priceText(sumOf(movementsOf(visit, Number(type)), ({ cents }) => cents)),
      company: '元',
    })),
  }
})

// The sign goes into change_type, so the amount itself is shown without one. Times go from
// milliseconds to seconds.
answer(bossThreeApi.log, ({ type, ...page }, visit) =>
  paged(
    movementsOf(visit, Number(type)).map(({ id, at, cents, desc }) => ({
      id,
      desc,
      change_type: cents > 0 ? 'add' : 'sub',
      change_num: priceText(Math.abs(cents)),
      created_at: Math.floor(at / 1000),
    })),
    page,
  ),
)
