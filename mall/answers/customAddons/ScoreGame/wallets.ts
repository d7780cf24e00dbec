/*
 * Answers the wallet pages of the score game: points given by shops, partners' wallets, growth
 * earnings and the consumer card. Everything is worked out from the entries and balances of score
 * accounts, and nothing is written. `givers` limits the shop answers to shops with entries,
 * `walletEntry` sums up one partner wallet, and `growthOf` supplies both the earnings totals and
 * their log.
 */
import { scoreWalletApi } from '@/routes/customAddons/ScoreGame/api'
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
  shopScore,
  type PartnerWallet,
  type ScoreAccount,
} from '../../../stock/money/scoreAccounts'
import { sumOf } from '../../../stock/people/teamOrders'
import { scoreShopLogo, scoreShops } from '../../../stock/shops/scoreShops'

const folder = '/customAddons/ScoreGame'
for (const page of [
  'shopScore',
  'shopScoreDetail',
  'shopScoreList',
  'platformScoreList',
  'pointsWinProfits',
  'consumerCard',
  'consumerCardRecharge',
]) {
  sample(`${folder}/${page}`)
}

// --- what shops have given ---

/** The shops that have given something. */
const givers = (visit: Visit) =>
  visit.of(scoreShops).filter(({ id }) => scoreEntries(shopScore(id), visit).length > 0)

// Adds the raw balances of the giving shops and formats only the sum.
answer(scoreWalletApi.shopScore, (_, visit) => ({
  wallet_txt: '店积分',
  now_msg: '当前店积分',
  msg: '店积分由实体店赠送，可在赠送的门店使用',
  total: priceText(sumOf(givers(visit), ({ id }) => scoreHeld(shopScore(id), visit))),
}))

// Entries of several shops are merged before sorting, so the newest comes first across shops and
// not just within one. The shop's name travels along because the entry itself is turned into a row
// only afterwards.
answer(scoreWalletApi.shopScoreLog, (page, visit) =>
  paged(
    givers(visit)
      .flatMap(({ id, name }) => scoreEntries(shopScore(id), visit).map((entry) => ({ entry, name })))
      .sort((one, other) => other.entry.time - one.entry.time)
      .map(({ entry, name }) => ({ ...scoreLogRow(entry), shop_name: name })),
    page,
  ),
)

answer(scoreWalletApi.shopBalances, (page, visit) =>
  paged(
    givers(visit).map(({ id, name }) => ({
      shop_id: id,
      logo_img: scoreShopLogo,
      shop_name: name,
      wallet_txt: shopScore(id).name,
      num: priceText(scoreHeld(shopScore(id), visit)),
    })),
    page,
  ),
)

// --- a partner's wallets ---

function walletEntry(wallet: PartnerWallet, visit: Visit) {
  const entries = scoreEntries(wallet, visit)
  // The sign is dropped after adding, so a kind booked with negative amounts is shown as a
  // positive figure: -3000 and -2000 give 5000.
  const sum = (some: typeof entries) => priceText(Math.abs(sumOf(some, ({ amount }) => amount)))
  return {
    wallet_type: wallet.type,
    wallet_txt: wallet.name,
    now_num: priceText(scoreHeld(wallet, visit)),
    freeze_num: sum(entries.filter((entry) => isFrozen(entry, visit.mall))),
    total_num: sum(entries.filter(({ kind }) => kind === 'reward')),
    withdraw_num: sum(entries.filter(({ kind }) => kind === 'withdrawal')),
  }
}

/**
 * Wallets without entries are left out. Shop id 0 stands for the platform's own wallets, which
 * `platformWallets` asks for.
 */
const walletsAt = (shopId: number, visit: Visit) =>
  partnerWallets
    .filter((one) => one.shopId === shopId && scoreEntries(one, visit).length > 0)
    .map((one) => walletEntry(one, visit))

// The wallets are worked out before filtering, because a shop is shown only if at least one of its
// wallets has entries.
answer(scoreWalletApi.shopWallets, (page, visit) =>
  paged(
    visit
      .of(scoreShops)
      .map(({ id, name }) => ({
        shop: {
          shop_id: id,
          logo_img: scoreShopLogo,
          shop_name: name,
          role: id === 1 ? ['合伙人', '股东'] : [],
        },
        wallet_type: walletsAt(id, visit),
      }))
      .filter(({ wallet_type }) => wallet_type.length > 0),
    page,
  ),
)

answer(scoreWalletApi.platformWallets, (page, visit) => {
  const wallet = walletsAt(0, visit)
  const { nickname, avatar_url: avatar } = visit.user
  // Either one row for the caller or an empty page; a caller without platform entries gets no row
  // with empty wallets.
  return paged(wallet.length ? [{ user: { avatar, nickname, role: ['平台合伙人'] }, wallet }] : [], page)
})

// --- earnings ---

const platformWallet = partnerWallets.filter(({ shopId }) => shopId === 0)
/**
 * The accounts whose growth is reported. Their order is also the order of the tabs and of both
 * lists in the earnings answer.
 */
const growing = [goldScore, costScore, ...platformWallet]
const growthOf = (account: ScoreAccount, visit: Visit) =>
  scoreEntries(account, visit).filter(({ kind }) => kind === 'growth')

answer(scoreWalletApi.earnings, (_, visit) => {
  const grown = growing.map((account) => {
    const entries = growthOf(account, visit)
    // Covers the 24 hours before now, not a calendar day.
    const ofYesterday = entries.filter(({ time }) => time >= visit.now - dayMs)
    return {
      name: account.name,
      all: sumOf(entries, ({ amount }) => amount),
      yesterday: sumOf(ofYesterday, ({ amount }) => amount),
    }
  })
  // `grown` holds plain numbers, so the totals are added first and turned into price text last.
  // Each tab's `type` is the account key that the earnings log gets back.
  return {
    total: {
      total: priceText(sumOf(grown, ({ all }) => all)),
      yesterday_total: priceText(sumOf(grown, ({ yesterday }) => yesterday)),
    },
    increment_arr: grown.map(({ name, all }) => ({ name, value: priceText(all) })),
    yesterday_arr: grown.map(({ name, yesterday }) => ({ name, value: priceText(yesterday) })),
    tags: ['每日增值'],
    tabs: growing.map(({ key, name }) => ({ name, type: key })),
  }
})

// Picks the account by the tab's key. An unknown type matches no account and gives an empty page.
answer(scoreWalletApi.earningsLog, ({ type, ...page }, visit) =>
  paged(
    growing
      .filter(({ key }) => key === type)
      .flatMap((account) => growthOf(account, visit))
      .map(scoreLogRow),
    page,
  ),
)

// --- the consumer card ---

answer(scoreWalletApi.consumerCard, (_, visit) => ({
  score_name: '消费卡',
  pic_url: '/static/addons/ScoreGame/consumerCardBg.png',
  discount: '9',
  score_num: priceText(scoreHeld({ key: 'consumerCard', name: '' }, visit)),
  enable_recharge: true,
  card_explain: '<p>在实体店用消费卡付款，享九折。</p><p>充值金额不可提现，赠送部分与本金同样使用。</p>',
}))
