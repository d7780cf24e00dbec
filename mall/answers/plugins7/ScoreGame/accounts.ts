/*
 * Answers the balance pages of the gold, cost and partner scores and the lists of movements behind
 * them. Entries are read from the score accounts for the current visit, totalled by kind for the
 * page headers, and turned into rows by scoreLogRow for the lists. The partner pages merge several
 * wallets into one list, so they carry each wallet's name beside its entry. Nothing here changes
 * an account.
 */
import { scoreAccountApi } from '@/editions/scoreGame/accountApi'
import type { ScoreLogRow } from '@/editions/scoreGame/incomeList'
import { scoreGameApi } from '@/routes/plugins7/ScoreGame/api'
import { answer, type Visit } from '../../../engine'
import { dayMs, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import {
  costScore,
  goldScore,
  isFrozen,
  partnerWallets,
  scoreEntries,
  scoreHeld,
  scoreLogRow,
  type ScoreAccount,
} from '../../../stock/money/scoreAccounts'
import { wallet, type WalletEntry } from '../../../stock/money/wallet'
import { sumOf } from '../../../stock/people/teamOrders'

const folder = '/plugins7/ScoreGame'
for (const page of ['goldScore', 'costScore', 'partnerScore', 'freezeRecords']) sample(`${folder}/${page}`)

// --- what the accounts hold ---

const sum = (entries: readonly WalletEntry[], ...kinds: string[]) =>
  priceText(
    Math.abs(
      sumOf(
        entries.filter(({ kind }) => kinds.includes(kind)),
        ({ amount }) => amount,
      ),
    ),
  )

/**
 * The total named yesteday_added_num covers the 24 hours up to now, not a calendar day, so growth
 * from 23 hours ago counts and growth from 25 hours ago doesn't. Kinds without entries come out as
 * a zero price, since sum adds up an empty list.
 */
function headerOf({ name }: Pick<ScoreAccount, 'name'>, entries: readonly WalletEntry[], { now }: Visit) {
  return {
    score_name: name,
    withdraw_num: sum(entries, 'withdrawal'),
    total_added_num: sum(entries, 'growth'),
    yesteday_added_num: sum(
      entries.filter(({ time }) => time >= now - dayMs),
      'growth',
    ),
  }
}

answer(scoreGameApi.gold, (_, visit) => {
  const entries = scoreEntries(goldScore, visit)
  return {
    ...headerOf(goldScore, entries, visit),
    score_num: priceText(scoreHeld(goldScore, visit)),
    recharge_num: sum(entries, 'recharge'),
    consume_num: sum(entries, 'order'),
  }
})

/** What the latest purchases bring, once they are settled. */
const waiting = (visit: Visit): WalletEntry[] =>
  [1280, 2680].map((amount, index) => ({
    id: index + 1,
    amount,
    after: scoreHeld(costScore, visit),
    time: visit.now - (index + 1) * dayMs,
    reason: '实体店消费返还',
    kind: 'reward',
  }))

// The waiting sum is made up of the two fixed entries above, 1280 + 2680 = 3960 cents, and is no
// part of the settled rewards, which come from the account's own entries.
answer(scoreGameApi.cost, (_, visit) => {
  const entries = scoreEntries(costScore, visit)
  return {
    ...headerOf(costScore, entries, visit),
    score_num: priceText(scoreHeld(costScore, visit)),
    wait_settlement_num: sum(waiting(visit), 'reward'),
    settlement_num: sum(entries, 'reward'),
  }
})

/** The movements of all wallets of a partner, newest first, each with the wallet's name. */
const partnerEntries = (visit: Visit) =>
  partnerWallets
    .flatMap((one) => scoreEntries(one, visit).map((entry) => ({ entry, name: one.name })))
    .sort((one, other) => other.entry.time - one.entry.time)

// Both freeze and total_num start from rewards alone, so frozen rewards are also contained in the
// total. A visitor without any reward entry gets no role.
answer(scoreGameApi.partner, (_, visit) => {
  const entries = partnerEntries(visit).map(({ entry }) => entry)
  const earned = entries.filter(({ kind }) => kind === 'reward')
  return {
    ...headerOf({ name: '合伙人积分' }, entries, visit),
    now: priceText(sumOf(partnerWallets, (one) => scoreHeld(one, visit))),
    freeze: sum(
      earned.filter((entry) => isFrozen(entry, visit.mall)),
      'reward',
    ),
    total_num: sum(earned, 'reward'),
    user_role: earned.length ? ['平台合伙人', '门店合伙人'] : [],
  }
})

// --- their movements ---

type PartnerEntry = ReturnType<typeof partnerEntries>[number]
const partnerRow = ({ entry, name }: PartnerEntry) => ({ ...scoreLogRow(entry), wallet_txt: name })

/**
 * Keyed by the type the log call sends. A type without a key here leads to an empty page, because
 * the caller falls back to an empty list.
 */
const logs: Record<string, (visit: Visit) => ScoreLogRow[]> = {
  gold_score: (visit) => scoreEntries(goldScore, visit).map(scoreLogRow),
  cost_score: (visit) => scoreEntries(costScore, visit).map(scoreLogRow),
  partner_score: (visit) => partnerEntries(visit).map(partnerRow),
  consumer_card: (visit) => visit.of(wallet).entries(visit.user.user_id, 'consumerCard').map(scoreLogRow),
}

// A missing settlement counts as 1 and shows the real movements. With 0 the waiting entries are
// shown whatever the type is.
answer(scoreAccountApi.log, ({ type, settlement = 1, ...page }, visit) =>
  paged(settlement ? (logs[type]?.(visit) ?? []) : waiting(visit).map(scoreLogRow), page),
)

// Filtering comes before paging, so pages are cut from frozen entries alone and stay newest first.
answer(scoreGameApi.frozen, (page, visit) => {
  const frozen = partnerEntries(visit).filter(({ entry }) => isFrozen(entry, visit.mall))
  return paged(frozen.map(partnerRow), page)
})
