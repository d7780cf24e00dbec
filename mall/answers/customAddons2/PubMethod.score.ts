/*
 * Runs a member's grain, drinks and points: balances, logs, exchanges between them, barrels and a
 * dividend history. The three balances are accounts in sideWallet, with grain and drinks kept in
 * cents and points in whole numbers. Exchanges pass through convert, which debits one account and
 * credits another. Drinks still to be released are not in the wallet; they are read from the
 * barrels, which is why the logs have a settled and a waiting source.
 */
import { LogStatus, LogType, pubMethodApi } from '@/routes/customAddons2/PubMethod/api'
import type { AssetLogRow } from '@/utils/api/records/assets'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { sentAmount } from '../../stock/money/payPassword'
import { barrelOf, pubOf, throwBarrel, videosADay, watchedToday } from '../../stock/shops/pubs'
import { ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { sumOf } from '../../stock/people/teamOrders'
import { logRow } from '../assets'

sample('/customAddons2/PubMethod/pubMethodDetails', {}, { title: '我的酒粮' })
sample('/customAddons2/PubMethod/pubMethodConvert/pubMethodConvert', {
  modal_type: 'drinksScore',
  name: '"酒水"',
  changeName: '"积分"',
})

const { grain: grain_name, drinks: drinks_name } = sideAccounts
const pub_name = '青禾酒馆'
/** What one gives of the other. */
const rates = { pointToGrain: 0.5, drinksToPoints: 10 }
/**
 * Charged on drinks turned into points; drinks turned into grain go across in full.
 */
const feePercent = 10

type Account = 'grain' | 'drinks' | 'score'
const holds = (account: Account, visit: Visit) => visit.of(sideWallet).holds(visit.user.user_id, account)

answer(pubMethodApi.getPubMethodUser, (_, visit) => {
  const grain = holds('grain', visit)
  const drinks = holds('drinks', visit)
  return {
    grain_num: priceText(grain),
    drinks_num: priceText(drinks),
    score: holds('score', visit),
    total: priceText(grain + drinks),
    config: {
      is_enable: 1,
      pub_name,
      grain_name,
      drinks_name,
      trans_finance: 1,
      trans_pre: rates.pointToGrain,
      trans_score_pre: rates.drinksToPoints,
      charge_pre: feePercent,
    },
  }
})

/**
 * Used for the texts of an exchange as well as for the pages' capital_type_map, so its keys must
 * match the Account names.
 */
const names: Record<string, string> = { grain: grain_name, drinks: drinks_name, score: '积分' }

/**
 * Merges the logs of several accounts, newest first. The sort compares created_at as text, so it
 * depends on a date format whose text order is also its time order.
 */
const settledRows = (accounts: readonly Account[], visit: Visit) =>
  accounts
    .flatMap((account) =>
      ownEntries(account, visit).map((entry) => ({ ...logRow(account, entry), capital_type: account })),
    )
    .sort((one, other) => String(other.created_at).localeCompare(String(one.created_at)))

/** Drinks that are yet to come. */
const brewingRows = (visit: Visit) =>
  pubOf(visit)
    .barrels.filter(({ waiting }) => waiting > 0)
    .map(({ id, time, waiting }): AssetLogRow => ({
      id,
      desc: `酒桶 ${id} 待释放`,
      change_type: 'add',
      change_num: priceText(waiting),
      created_at: timeText(time),
      capital_type: 'drinks',
    }))

const accountsOf: Record<number, Account[]> = {
  [LogType.grain]: ['grain'],
  [LogType.drinks]: ['drinks'],
  [LogType.settlement]: ['grain', 'drinks'],
}
const isSettled = (status: number) => status === LogStatus.settled

answer(pubMethodApi.getFinanceList, ({ type, status, ...page }, visit) => {
  // A type without an entry in accountsOf is refused. The settlement type covers grain and drinks
  // together.
  const accounts = accountsOf[type] ?? refuse('明细不存在')
  // Only drinks can be waiting, so an unsettled list for grain alone is empty.
  const brewing = accounts.includes('drinks') ? brewingRows(visit) : []
  return {
    ...paged(isSettled(status) ? settledRows(accounts, visit) : brewing, page),
    capital_type_map: names,
  }
})
// Points have no waiting stage here: any status other than settled gives an empty page.
answer(pubMethodApi.getScoreList, ({ status, ...page }, visit) => ({
  ...paged(isSettled(status) ? settledRows(['score'], visit) : [], page),
  capital_type_map: names,
}))

/**
 * given and gained are in the units of their own accounts, so callers convert between cents and
 * points beforehand. The debit comes first: if it throws, nothing has been credited. The gain is
 * rounded down to keep the balance whole.
 */
function convert(from: Account, to: Account, given: number, gained: number, visit: Visit) {
  const accounts = visit.of(sideWallet)
  const { user_id } = visit.user
  accounts.debit(user_id, from, given, `转为${names[to]}`, { kind: 'exchange' })
  accounts.credit(user_id, to, Math.floor(gained), `${names[from]}转入`, { kind: 'exchange' })
  return null
}
// Points are whole and grain is in cents, hence the factor 100: 10 points give 10 × 0.5 × 100 =
// 500 cents, shown as 5 grain.
answer(pubMethodApi.getTransferGrain, ({ score }, visit) =>
  convert('score', 'grain', Number(score), Number(score) * rates.pointToGrain * 100, visit),
)
answer(pubMethodApi.getDrinksTransferGrain, ({ drinks_num: num }, visit) => {
  const amount = sentAmount({ num })
  // Both sides are in cents and trade one for one, so the same amount leaves and arrives.
  return convert('drinks', 'grain', amount, amount, visit)
})
answer(pubMethodApi.getDrinksTransferScore, ({ drinks_num: num }, visit) => {
  const amount = sentAmount({ num })
  // Just whole drinks can become points: 150 cents leaves a remainder of 50 and is refused. With
  // the present rate and fee, this keeps the points whole too.
  if (amount % 100) refuse('请输入整数')
  // Dividing by 10,000 takes out both the cents and the per cent: 300 cents of drinks give 300 ×
  // 10 × 90 / 10,000 = 27 points.
  const points = (amount * rates.drinksToPoints * (100 - feePercent)) / 10_000
  return convert('drinks', 'score', amount, points, visit)
})

answer(pubMethodApi.getPubMethodVideo, (_, visit) => {
  // The task counts as complete once the number watched reaches videosADay; below that is_complete
  // stays 0.
  const complete_num = watchedToday(visit)
  return {
    task_list: [{ name: '看满每日短视频', is_complete: complete_num < videosADay ? 0 : 1 }],
    complete_num,
    short_video_num: videosADay,
  }
})

answer(pubMethodApi.getPubMethodData, (_, visit) => {
  const { barrels } = pubOf(visit)
  // What has been released is derived, not stored: the drinks of all barrels less what still
  // waits. Two barrels of 10,000 cents with 5,000 waiting have released 15,000.
  const waiting = sumOf(barrels, (barrel) => barrel.waiting)
  return {
    pub_name,
    grain_name,
    drinks_name,
    grain_num: priceText(holds('grain', visit)),
    barrel_num: barrels.length,
    barrel_grain: barrelOf.grain / 100,
    barrel_drinks: barrelOf.drinks / 100,
    wait_drinks: priceText(waiting),
    release_drinks: priceText(barrels.length * barrelOf.drinks - waiting),
  }
})
answer(pubMethodApi.getPubDetail, (page, visit) =>
  paged(
    pubOf(visit).barrels.map(({ id, time, waiting }) => ({
      id,
      created_at: timeText(time),
      grain_num: priceText(barrelOf.grain),
      drinks_num: priceText(barrelOf.drinks),
      release_num: priceText(barrelOf.drinks - waiting),
    })),
    page,
  ),
)
answer(pubMethodApi.getThrowBarrel, (_, visit) => {
  throwBarrel(visit)
  // Reached only when throwBarrel returns, so a throw that fails leaves no success message.
  visit.msg = '投桶成功'
  return null
})

/** One a month, in cents. */
const dividends = [1260, 1180, 1315, 990, 1042, 1105, 870, 925, 760, 810, 655, 590]
const waitingDividend = 1340

answer(pubMethodApi.getCapitalData, (_, visit) => ({
  is_show_bonus: 1,
  settle_money: priceText(sumOf(dividends, (cents) => cents)),
  frozen_money: priceText(waitingDividend),
  drinks_num: priceText(holds('drinks', visit)),
}))
// The position in dividends sets the date: the first entry is 5 days old, the second 35, the
// twelfth 335. New amounts therefore belong at the front.
answer(pubMethodApi.getUserCapitalList, (page, visit) =>
  paged(
    dividends.map((cents, index) => ({
      desc: `${pub_name}分红`,
      settle_money: priceText(cents),
      created_at: timeText(visit.now - (index * 30 + 5) * dayMs),
    })),
    page,
  ),
)
