/*
 * Answers the calls that move money into and out of the score accounts. A recharge opens a bill
 * and hands it a callback with the credits: the amount paid, its bonus, any gifts and a shop's
 * share. A withdrawal resolves the wallet to an account, checks way, password and free amount,
 * debits the account and then keeps a request that the record page lists later. Amounts are cents,
 * except for the account with the key score, which counts whole points.
 */
import {
  scoreAccountApi,
  type RechargeWallet,
  type ScoreRechargeSetting,
} from '@/editions/scoreGame/accountApi'
import { bonusOf } from '@/editions/scoreGame/rechargeOffers'
import { giftsFor } from '@/modules/recharge/gifts'
import { scoreGameApi, type PayoutWallet } from '@/routes/plugins7/ScoreGame/api'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText, readCents } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { bills } from '../../../stock/money/bills'
import { checkPayPassword } from '../../../stock/money/payPassword'
import {
  costScore,
  goldScore,
  isFrozen,
  partnerWalletOf,
  partnerWallets,
  scoreAccounts,
  scoreEntries,
  shopScore,
  type ScoreAccount,
} from '../../../stock/money/scoreAccounts'
import { centsPerPoint } from '../../../stock/money/wallet'
import { leastCents, payoutWays, withdrawals } from '../../../stock/money/withdrawals'
import { sumOf } from '../../../stock/people/teamOrders'
import { scoreShop } from '../../../stock/shops/scoreShops'
import { logRow, setting } from '../../withdrawals'

const folder = '/plugins7/ScoreGame'
sample(`${folder}/goldCoinPointsRecharge`)
const form = `${folder}/goldCoinPointsWithdrawal`
sample(form, { from: 'gold_score', currency_title: '金币积分' })
sample(form, { from: 'shop_partner', currency_title: '门店合伙人积分', shop_id: 1 })
sample(form, { from: 4, currency_title: '积分' })
for (const type of [1, 2, 3]) sample(`${folder}/withdrawalRecord`, { type })

// --- money in ---

const rechargeAccounts: Record<RechargeWallet, string> = {
  gold_score: goldScore.key,
  consumer_card: 'consumerCard',
}

const config = { is_open_recharge: 1, is_user_recharge_num: 1, min_recharge_num: '10' }

/** Given with the first recharge of 100 alone. */
const firstBonus = 2000

/**
 * These terms serve both the setting page and the recharge itself, so what is offered and what is
 * credited come from the same list.
 */
const terms: Record<RechargeWallet, (visit: Visit) => ScoreRechargeSetting> = {
  gold_score: () => ({
    list: ['100', '200', '500', '1000'],
    config: {
      ...config,
      show_notice: '充值即时到账',
      active: {
        give_info: [
          { num: 200, data: [{ type: 'score', data: 50, name: '积分' }] },
          { num: 500, data: [{ type: 'balance', data: 20, name: '元余额' }] },
        ],
      },
    },
  }),
  consumer_card: (visit) => {
    // The first bonus is recognised by its kind and its exact amount. The other card offers give
    // 1500, 4000 and 0 cents, so none is mistaken for it; an offer that also gave 2000 would use
    // up the first bonus.
    const hadBonus = cardEntries(visit).some(({ kind, amount }) => kind === 'bonus' && amount === firstBonus)
    return {
      list: [
        {
          recharge_money: '100.00',
          type: 1,
          is_reward: hadBonus ? 1 : 0,
          reward_money: priceText(firstBonus),
        },
        { recharge_money: '300.00', type: 2, reward_money: '15.00' },
        { recharge_money: '500.00', type: 2, reward_money: '40.00' },
        { recharge_money: '50.00', type: 2, reward_money: '0.00' },
      ],
      config: { ...config, active: [] },
    }
  },
}

const cardEntries = (visit: Visit) => visit.of(scoreAccounts).entries(visit.user.user_id, 'consumerCard')

// The balance is returned under the wallet's own name, so a request for gold_score gets a field
// called gold_score.
answer(scoreAccountApi.rechargeSetting, ({ wallet_type }, visit) => ({
  ...terms[wallet_type](visit),
  [wallet_type]: priceText(visit.of(scoreAccounts).holds(visit.user.user_id, rechargeAccounts[wallet_type])),
}))

answer(scoreAccountApi.recharge, ({ amount, wallet_type, shop_id }, visit) => {
  const cents = readCents(amount)
  // Written as a negated comparison so that an amount that can't be read as a number is refused
  // too. The 1000 cents match min_recharge_num of 10.
  if (!(cents >= 1000)) refuse('最少充值10元')
  const { user_id } = visit.user
  const accounts = visit.of(scoreAccounts)
  // Looked up before the bill is opened, so the callback already has its shop. Gold recharges have
  // none and skip the shop's share.
  const shop = wallet_type === 'consumer_card' ? scoreShop(visit, shop_id ?? 0) : undefined
  const { id, no } = visit.of(bills).open(user_id, cents, () => {
    // Read before anything is credited: once the first bonus is in the account, the same terms
    // would report it as already given.
    const { list, config: known } = terms[wallet_type](visit)
    const account = rechargeAccounts[wallet_type]
    const reason = wallet_type === 'consumer_card' ? '消费卡充值' : '金币积分充值'
    accounts.credit(user_id, account, cents, reason, { kind: 'recharge' })
    accounts.credit(user_id, account, readCents(bonusOf(list, amount) ?? 0), '充值赠送', { kind: 'bonus' })
    for (const gift of giftsFor(Number(amount), known?.active)) {
      if (gift.type === 'coupon') continue
      // Points are credited as they stand, while money is turned into cents: a gift of 50 points
      // adds 50, a gift of 20 in balance adds 2000.
      const units = gift.type === 'score' ? Number(gift.data) : readCents(gift.data)
      accounts.credit(user_id, gift.type, units, '充值赠送', { kind: 'recharge' })
    }
    // A tenth of it in the shop's own score.
    if (shop) {
      const { key } = shopScore(shop.id)
      // A recharge of 100 is 10000 cents and brings 1000 here; rounding keeps the credit a whole
      // number.
      accounts.credit(user_id, key, Math.round(cents / 10), '充值赠送', { kind: 'bonus' })
    }
  })
  return { trade_no: no, trade_id: id }
})

// --- money out ---

const ofMall = '4'

function accountOf({ wallet_type, shop_id }: PayoutWallet): ScoreAccount {
  // The wallet type may be the number 4 or the text, so it is compared as text. Types that are
  // neither this nor the gold or cost key are left to partnerWalletOf, which also needs the shop.
  if (String(wallet_type) === ofMall) return { key: 'score', name: '积分' }
  const own = [goldScore, costScore].find(({ key }) => key === wallet_type)
  return own ?? partnerWalletOf(wallet_type, shop_id)
}

/** What can be taken out, in the account's own units. */
function freeAmount(account: ScoreAccount, visit: Visit) {
  // Frozen entries still count in the balance, so they are taken off it: with 5000 held and 1200
  // frozen, 3800 can be withdrawn.
  const frozen = scoreEntries(account, visit).filter((entry) => isFrozen(entry, visit.mall))
  const held = visit.of(scoreAccounts).holds(visit.user.user_id, account.key)
  return held - sumOf(frozen, ({ amount }) => amount)
}

answer(scoreGameApi.payoutSetting, (wallet, visit) => {
  const account = accountOf(wallet)
  const free = freeAmount(account, visit)
  const usual = setting(account.key, visit)
  // Accounts in cents show their balance as a price. Points need the least amount converted into
  // points as well, and a ratio that says how many points make 100 cents.
  if (account.key !== 'score') return { ...usual, balance: priceText(free) }
  const least = String(leastCents / centsPerPoint)
  return { ...usual, balance: String(free), withdraw_min_number: least, ratio: String(100 / centsPerPoint) }
})

answer(scoreGameApi.withdraw, ({ wallet_type, shop_id, price, type, name, ...request }, visit) => {
  const account = accountOf({ wallet_type, shop_id })
  const amount = account.key === 'score' ? Number(price) : readCents(price)
  const { user_id: userId } = visit.user
  if (!(type in payoutWays)) refuse('请选择提现方式')
  checkPayPassword(request.transaction_password, visit)
  // The negated comparison also catches a price that isn't a number. All checks stand before the
  // debit, so a refused request leaves the account as it was.
  if (!(amount > 0) || amount > freeAmount(account, visit)) refuse('可提现金额不足')
  visit.of(scoreAccounts).debit(userId, account.key, amount, `${account.name}提现`, { kind: 'withdrawal' })
  visit.msg = '提现申请已提交'
  return { id: visit.of(withdrawals).keep({ userId, account: account.key, amount, type, name }).id }
})

answer(scoreGameApi.withdrawals, ({ type = '', ...page }, visit) => {
  visit.of(scoreAccounts)
  // A type that is neither gold, cost nor partner_score matches no account and gives an empty
  // page.
  const own = [goldScore, costScore].filter(({ key }) => key === type)
  const meant = type === 'partner_score' ? partnerWallets : own
  const rows = meant
    .flatMap(({ key, name }) =>
      visit
        .of(withdrawals)
        .of(visit.user.user_id, key)
        .map((one) => ({ one, name })),
    )
    .sort((a, b) => b.one.time - a.one.time)
  return paged(
    rows.map(({ one, name }) => {
      // The fee and the sum after it are taken out of the row here; the remaining fields go on
      // unchanged.
      const { actual_num: _, poundage_num: __, ...row } = logRow(one)
      return { ...row, desc: `${name}提现`, wallet_txt: type === 'partner_score' ? name : undefined }
    }),
    page,
  )
})
