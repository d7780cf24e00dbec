import type { Action } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import type { AccountLabels, CurrencyAccountInfo } from '@/utils/api/records/assets'
import { accountOf, isOn } from './account'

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

/** The page on which an account's units are given to another member, or turned into something else. */
export function transferPage(
  type: string,
  code: string,
  way: 'gives' | 'converts',
  labels: AccountLabels = {},
) {
  return formatAddress({
    route: '/plugins/pages/assets/balance/transferMoney',
    query: {
      modal_type: accountOf(type, code).transferTypes?.[way] ?? type,
      currencyCode: type === 'currency' ? code : undefined,
      ...Object.fromEntries(transferLabels.map((key) => [key, labels[key] || undefined])),
    },
  })
}

/** The ways out of an account, as the mall has switched them on and worded them. */
export function accountButtons(type: string, code: string, info: Partial<CurrencyAccountInfo>): Action[] {
  const account = accountOf(type, code)
  const name = account.name(info)
  const labels = info.scoreWithdrawFieldNameConfig ?? {}
  const { withdraws, transfers, converts } = account.allows(info)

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
      name:
        (type === 'score' && labels.field_setting_transfer) || (type === 'currency' ? '转赠' : `${name}转赠`),
      opens: transferPage(type, code, 'gives', labels),
    },
    converts && {
      name: convertName[type] ?? `转${name}`,
      opens: isAsset ? '/customAddons/Asets/recharge' : transferPage(type, code, 'converts', labels),
    },
    type === 'score' &&
      isOn(info.harvune_score_trans) && {
        name: (info.harvune_diy_name || '兑换至Harvune').slice(0, 10),
        opens: '/customAddons4/Harvune/transferMoney',
      },
  ]
  return ways.filter((way) => way !== false && way !== undefined)
}
