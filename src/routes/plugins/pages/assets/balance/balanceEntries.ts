import { isInstallAddons } from '@/utils/mall/addons'
import type { BalanceSummary } from '@/utils/api/records/assets'
import { balanceName, scoreName } from '@/utils/values/money'
import type { EquitySetting } from '../api'

const transferPage = (modalType: string) =>
  `/plugins/pages/assets/balance/transferMoney?modal_type=${modalType}`

/** The further pages of the balance that the mall has switched on. */
export function balanceEntries(info: Partial<BalanceSummary>, equity: EquitySetting) {
  const { is_balance_transfer, is_balance_score, is_balance_currency } = info
  const equityName = equity.text ?? ''
  return [
    { name: '我的钱包', opens: '/plugins/pages/assets/balance/myWallet' },
    { name: '提现记录', opens: '/plugins/pages/assets/balance/list?type=2' },
    { name: '消费记录', opens: '/plugins/pages/assets/balance/list?type=3' },
    { name: `${balanceName()}转送`, opens: transferPage('get_user'), isOn: is_balance_transfer === 1 },
    {
      name: `${balanceName()}转${scoreName()}`,
      opens: transferPage('balance'),
      isOn: is_balance_score === 1,
    },
    { name: '余额转货币', opens: transferPage('currency'), isOn: is_balance_currency === 1 },
    {
      name: `${balanceName()}转${equityName}`,
      opens: '/customAddons1/TessrinEquity/transfer',
      isOn: equity.blance_transfer_equity === 1,
    },
    {
      name: `${equityName}转CE`,
      opens: '/customAddons1/EnergyValue/transfer',
      isOn: equity.blance_convert_ce === 1,
    },
    {
      name: `${scoreName()}余额`,
      opens: '/plugins2/CardCoupons/score_card_list_detail',
      isOn: isInstallAddons('CardCoupons'),
    },
  ].filter(({ isOn = true }) => isOn)
}
