/*
 * Shows weekly weighted dividends next to a side account of stock that members can pass on. The
 * dividends are derived from the team's weeks through a rewards helper, which serves both the
 * tiles and the settlement list. The stock is real state in the side wallet: the tiles, the total
 * and the log read it, and sending goes through giveToMember.
 */
import { bossWeightBonusApi, TileType } from '@/routes/plugins3/BossWeightBonus/api'
import { answer } from '../../engine'
import { dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { sentAmount } from '../../stock/money/payPassword'
import { rewards } from '../../stock/money/rewards'
import { giveToMember, ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { perCent, teamWeeksOf } from '../../stock/people/teamOrders'
import { logRow } from '../assets'

for (const page of ['bonus', 'index', 'stock_transmit']) {
  sample(`/plugins3/BossWeightBonus/${page}`, {}, { as: 'promoter' })
}

/**
 * The account's name serves as tile text, as page title and in the reason for a transfer, so the
 * three match.
 */
const name = sideAccounts.stockIndex
const dividend = rewards(teamWeeksOf, ({ cents }) => perCent(cents, 4))

answer(bossWeightBonusApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const { settled, unsettled } = dividend.sums(visit)
  return {
    user_id,
    nickname,
    avatar_url,
    interest_setting: 1,
    interest_setting_text: '每周按加权比例分红',
    accountList: [
      { text: '已到账', price: settled, type: TileType.settled },
      { text: '待结算', price: unsettled, type: TileType.unsettled },
      {
        text: name,
        price: priceText(visit.of(sideWallet).holds(user_id, 'stockIndex')),
        type: TileType.stock,
      },
    ],
  }
})

// Weeks whose number divides by four are labelled as prize pool weeks with 3 amounts: week 8 is
// one, week 9 isn't. A week that isn't settled shows 0.00 here, although its share already counts
// in the unsettled tile.
answer(bossWeightBonusApi.settlements, ({ type, ...page }, visit) =>
  paged(
    dividend.records(visit, type, TileType).map((week) => ({
      start_time: dayText(week.startsAt),
      end_time: dayText(week.endsAt),
      type_desc: week.no % 4 ? '加权分红' : '奖金池分红',
      commission: week.isSettled ? week.amount : '0.00',
      amounts: week.no % 4 ? 1 : 3,
    })),
    page,
  ),
)

answer(bossWeightBonusApi.stock, (_, visit) => ({
  title: name,
  total_num: priceText(visit.of(sideWallet).holds(visit.user.user_id, 'stockIndex')),
}))

answer(bossWeightBonusApi.stockLog, (page, visit) =>
  paged(
    ownEntries('stockIndex', visit).map((entry) => ({
      ...logRow('stockIndex', entry),
      from_type: entry.amount > 0 ? '转入' : '转出',
    })),
    page,
  ),
)

// The receiver is split off first; sentAmount gets the remaining fields and yields the amount.
answer(bossWeightBonusApi.sendStock, ({ user_id = '', ...sent }, visit) =>
  giveToMember(
    { account: 'stockIndex', amount: sentAmount(sent), tonum: user_id, fee: 0, reason: `${name}转送` },
    visit,
  ),
)
