import type { Action, Figure } from '@/modules/ledger/types'
import { formatAddress } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import type { AccountLabels, AccountLog, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import type { ApiReply } from '@/utils/contract'
import { keepDecimal } from '@/utils/util'
import { assetApi, bottleCouponApi } from '../api'

type Info = Partial<CurrencyAccountInfo>

interface LogTab {
  name: string
  load: (page: PageQuery) => Promise<ApiReply<AccountLog>>
}

/** One kind of account: where its data comes from, and what of it is shown. */
interface Account {
  name: (info: Info) => string
  holds: (info: Info) => string | number | undefined
  load: () => Promise<ApiReply<CurrencyAccountInfo>>
  logs: [LogTab, ...LogTab[]]
  figures?: (info: Info) => Figure[]
  /** Which buttons the mall has switched on. */
  allows: (info: Info) => { withdraws?: boolean; transfers?: boolean; converts?: boolean }
  /** The kind of transfer that its buttons open; the account's own name where they don't differ. */
  transferTypes?: { gives: string; converts: string }
}

const { totalData, scoreList } = mallApi.assets.currency
const scoreName = () => useRootStore().mallConfig.global_text?.score_name || '积分'
const isOn = (flag: number | undefined) => flag === 1

function bottleAccount(code: 'coin' | 'bottle_coupon' | 'quota', own: Omit<Account, 'load' | 'logs'>): Account {
  const log = (type: 1 | 2) => (page: PageQuery) => bottleCouponApi.log({ ...page, capital_type: code, type })
  return {
    ...own,
    load: () => bottleCouponApi.info({ code }),
    logs: [
      { name: '已结算', load: log(1) },
      { name: '未结算', load: log(2) },
    ],
  }
}

const accounts: Record<string, (code: string) => Account> = {
  score: () => ({
    name: scoreName,
    holds: ({ score }) => score,
    load: () => totalData({ code: 'score' }),
    logs: [
      { name: '已结算', load: (page) => scoreList({ ...page, status: 1 }) },
      { name: '未结算', load: (page) => scoreList({ ...page, status: 0 }) },
    ],
    figures: ({ frozen_score, wait_return_score, score_statistics_range }) => [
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
    holds: ({ currency_num }) => currency_num,
    load: () => totalData({ code: 'currency', currency_name: code }),
    logs: [{ name: '', load: (page) => scoreList({ ...page, code }) }],
    allows: ({ is_transfer, enable_balance }) => ({ transfers: isOn(is_transfer), converts: isOn(enable_balance) }),
    transferTypes: { gives: 'currency_user', converts: 'currency_balance' },
  }),
  asset: () => ({
    name: () => '资产通',
    holds: ({ score }) => score,
    load: () => assetApi.info({ code: 'asset' }),
    logs: [
      { name: `${scoreName()}明细`, load: assetApi.scoreLog },
      { name: '红包明细', load: assetApi.redPacketLog },
    ],
    figures: ({ redpack_name, redpack }) => [{ title: redpack_name || '红包', value: redpack }],
    allows: () => ({ converts: true }),
  }),
  coin: () =>
    bottleAccount('coin', {
      name: ({ config }) => config?.coin_name ?? '',
      holds: ({ userWallet }) => userWallet?.coin,
      allows: ({ is_trans_coin }) => ({ transfers: isOn(is_trans_coin) }),
    }),
  bottle_coupon: () =>
    bottleAccount('bottle_coupon', {
      name: ({ config }) => config?.coupon_name ?? '',
      holds: ({ bottle_coupon }) => bottle_coupon,
      figures: ({ config, userWallet }) => [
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
      holds: ({ userWallet }) => userWallet?.quota,
      allows: () => ({}),
    }),
}

/** An account that the app doesn't know by name is shown as its log alone. */
const plainAccount = (type: string): Account => ({
  name: () => '',
  holds: () => 0,
  load: () => totalData({ code: type }),
  logs: [{ name: '', load: scoreList }],
  allows: () => ({}),
})

export const accountOf = (type: string, code: string) => accounts[type]?.(code) ?? plainAccount(type)

export function availableText(amount: string | number | undefined) {
  return amount === undefined || Number.isNaN(Number(amount)) ? '***' : keepDecimal(amount)
}

const transferLabels = [
  'field_setting_transfer',
  'score_to_balance',
  'transfer_confirm_transfer',
  'score_confirm_convert',
  'transfer_current_score',
  'transfer_member',
  'transfer_points',
  'balance_current_score',
  'exchange_points',
] as const satisfies (keyof AccountLabels)[]

/** The ways out of an account, as the mall has switched them on and worded them. */
export function accountButtons(type: string, code: string, info: Info): Action[] {
  const account = accountOf(type, code)
  const name = account.name(info)
  const labels = info.scoreWithdrawFieldNameConfig ?? {}
  const { withdraws, transfers, converts } = account.allows(info)
  const { gives = type, converts: into = type } = account.transferTypes ?? {}

  const transferPage = (modal_type: string) =>
    formatAddress({
      route: '/plugins/pages/assets/balance/transferMoney',
      query: {
        modal_type,
        currencyCode: type === 'currency' ? code : undefined,
        ...Object.fromEntries(transferLabels.map((key) => [key, labels[key] || undefined])),
      },
    })
  const withdrawPage = () =>
    formatAddress({
      route: '/plugins7/ScoreGame/goldCoinPointsWithdrawal',
      query: {
        from: 4,
        currency_title: labels.field_setting_withdraw || name,
        withdraw_all: labels.withdraw_all || '全部提现',
        confirm_withdraw: labels.confirm_withdraw || '确认提现',
        field_setting_withdraw_amount: labels.field_setting_withdraw_amount || '提现金额',
        field_setting_fee: labels.field_setting_fee || '费用说明',
        field_setting_withdraw_method: labels.field_setting_withdraw_method || '提现方式',
        max_withdraw_amount: labels.max_withdraw_amount || '最高可提现',
      },
    })

  const isAsset = type === 'asset'
  const convertName: Record<string, string> = {
    score: labels.score_to_balance || `${name}转余额`,
    asset: `${info.redpack_name ?? '红包'}兑换`,
    bottle_coupon: `${info.config?.quota_name ?? ''}兑换`,
  }
  const ways = [
    withdraws && { name: labels.field_setting_withdraw || `${name}提现`, opens: withdrawPage() },
    transfers && {
      name: (type === 'score' && labels.field_setting_transfer) || (type === 'currency' ? '转赠' : `${name}转赠`),
      opens: transferPage(gives),
    },
    converts && {
      name: convertName[type] ?? `转${name}`,
      opens: isAsset ? '/customAddons/Asets/recharge' : transferPage(into),
    },
    type === 'score' &&
      isOn(info.harvune_score_trans) && {
        name: (info.harvune_diy_name || '兑换至Harvune').slice(0, 10),
        opens: '/customAddons4/Harvune/transferMoney',
      },
  ]
  return ways.filter((way) => way !== false && way !== undefined)
}
