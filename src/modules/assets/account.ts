import type { Figure } from '@/modules/records/types'
import { mallApi } from '@/utils/api'
import type { AccountLog, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { keepDecimal, scoreName } from '@/utils/values/money'
import { assetApi, bottleCouponApi } from './accountApi'

type Info = Partial<CurrencyAccountInfo>

interface LogTab {
  /** An account with one log only has no tabs. */
  name?: (info: Info, log: Partial<AccountLog>) => string
  load: (page: PageQuery) => Promise<AccountLog>
}

/** One kind of account: where its data comes from, and what of it is shown. */
interface Account {
  name: (info: Info) => string
  load: () => Promise<CurrencyAccountInfo>
  logs: LogTab[]
  figures: (info: Info) => Figure[]
  /** Which buttons the mall has switched on. */
  allows: (info: Info) => { withdraws?: boolean; transfers?: boolean; converts?: boolean }
  /** The kind of transfer that its buttons open; the account's own name where they don't differ. */
  transferTypes?: { gives: string; converts: string }
}

const { totalData, scoreList } = mallApi.assets.currency
export const isOn = (flag: number | undefined) => flag === 1

function available(name: string | undefined, amount: string | number | undefined): Figure {
  const isKnown = amount !== undefined && !Number.isNaN(Number(amount))
  const unknown = '***'
  return { title: `可用${name ?? ''}`, value: isKnown ? keepDecimal(amount) : unknown, meanwhile: unknown }
}

function bottleAccount(
  code: 'coin' | 'bottle_coupon' | 'quota',
  own: Omit<Account, 'load' | 'logs'>,
): Account {
  const log = (type: 1 | 2) => (page: PageQuery) => bottleCouponApi.log({ ...page, capital_type: code, type })
  return {
    ...own,
    load: () => bottleCouponApi.info({ code }),
    logs: [
      { name: () => '已结算', load: log(1) },
      { name: () => '未结算', load: log(2) },
    ],
  }
}

const accounts: Record<string, (code: string) => Account> = {
  score: () => ({
    name: scoreName,
    load: () => totalData({ code: 'score' }),
    logs: [
      {
        name: (_, { tab_alias }) => tab_alias?.finish_settlement || '已结算',
        load: (page) => scoreList({ ...page, status: 1 }),
      },
      {
        name: (_, { tab_alias }) => tab_alias?.wait_settlement || '未结算',
        load: (page) => scoreList({ ...page, status: 0 }),
      },
    ],
    figures: ({ score, frozen_score, wait_return_score, score_statistics_range }) => [
      available(scoreName(), score),
      ...(isOn(score_statistics_range)
        ? [{ title: `待结算${scoreName()}`, value: keepDecimal(frozen_score ?? 0) }]
        : []),
      ...(wait_return_score ? [{ title: `待返${scoreName()}`, value: wait_return_score }] : []),
    ],
    allows: ({ is_score_cash, is_score_transfer, is_score_balance }) => ({
      withdraws: isOn(is_score_cash),
      transfers: isOn(is_score_transfer),
      converts: isOn(is_score_balance),
    }),
    transferTypes: { gives: 'score', converts: 'score_balance' },
  }),
  currency: (code) => ({
    name: ({ name = '' }) => name,
    load: () => totalData({ code: 'currency', currency_name: code }),
    logs: [{ load: (page) => scoreList({ ...page, code }) }],
    figures: ({ name, currency_num }) => [available(name, currency_num)],
    allows: ({ is_transfer, enable_balance }) => ({
      transfers: isOn(is_transfer),
      converts: isOn(enable_balance),
    }),
    transferTypes: { gives: 'currency_user', converts: 'currency_balance' },
  }),
  asset: () => ({
    name: () => '资产通',
    load: () => assetApi.info({ code: 'asset' }),
    logs: [
      { name: () => `${scoreName()}明细`, load: assetApi.scoreLog },
      { name: ({ redpack_name }) => `${redpack_name || '红包'}明细`, load: assetApi.redPacketLog },
    ],
    figures: ({ score, redpack_name, redpack }) => [
      { title: scoreName(), value: score },
      { title: redpack_name || '红包', value: redpack },
    ],
    allows: () => ({ converts: true }),
  }),
  coin: () =>
    bottleAccount('coin', {
      name: ({ config }) => config?.coin_name ?? '',
      figures: ({ config, userWallet }) => [available(config?.coin_name, userWallet?.coin)],
      allows: ({ is_trans_coin }) => ({ transfers: isOn(is_trans_coin) }),
    }),
  bottle_coupon: () =>
    bottleAccount('bottle_coupon', {
      name: ({ config }) => config?.coupon_name ?? '',
      figures: ({ config, userWallet }) => [
        { title: config?.coupon_name ?? '', value: userWallet?.bottle_coupon ?? 0 },
        { title: `可用${config?.coin_name ?? ''}`, value: userWallet?.coin ?? 0 },
        { title: '可用到账额度', value: userWallet?.account ?? 0 },
        { title: `可用${config?.quota_name ?? ''}`, value: userWallet?.quota ?? 0 },
      ],
      allows: ({ is_trans_quota, config }) => ({
        transfers: isOn(is_trans_quota),
        converts: Boolean(config?.is_trans_coupon),
      }),
      transferTypes: { gives: 'bottle_coupon', converts: 'bottle_coupon_quota' },
    }),
  quota: () =>
    bottleAccount('quota', {
      name: ({ config }) => config?.quota_name ?? '',
      figures: ({ config, userWallet }) => [available(config?.quota_name, userWallet?.quota)],
      allows: () => ({}),
    }),
}

/** An account that the app doesn't know by name is shown as its log alone. */
const plainAccount = (type: string): Account => ({
  name: () => '',
  load: () => totalData({ code: type }),
  logs: [{ load: scoreList }],
  figures: () => [available('', 0)],
  allows: () => ({}),
})

export const accountOf = (type: string, code: string) => accounts[type]?.(code) ?? plainAccount(type)
