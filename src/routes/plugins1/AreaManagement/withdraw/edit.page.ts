/*
 * Lets a manager withdraw money, with the limits, fee and ways to be paid taken from the loaded
 * setting. The log page is both the link to the records and the place to go after sending.
 */
import { h } from 'vue'
import CardField from '@/modules/withdrawal/CardField.vue'
import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import type { WayField } from '@/modules/withdrawal/types'
import { areaManagementApi } from '../api'

const folder = '/plugins1/AreaManagement/withdraw'

const card: WayField = {
  name: 'card',
  kind: 'own',
  label: '银行卡',
  component: (props: object) =>
    h(CardField, { ...props, load: () => areaManagementApi.cards(), addPage: `${folder}/bank/add_card` }),
  required: '请选择你要提现的银行卡',
}

export default defineWithdrawal({
  load: () => areaManagementApi.payoutSetting(),
  verification: '请进行企业认证',
  // Only the way of type 'bank' has its fields replaced by the card picker; other ways pass
  // through unchanged. A setting without `balance_cash_type` offers no ways.
  terms: ({ balance_cash_type = [], ...setting }) => ({
    holding: setting.balance,
    ways: balance_cash_type.map((way) => (way.type === 'bank' ? { ...way, fields: [card] } : way)),
    least: setting.withdraw_min_number,
    tooMuch: '您的可提现金额不足以提现',
    fee: setting.balance_cash_service_fee,
    password: setting,
  }),
  records: `${folder}/withdraw_log`,
  send: areaManagementApi.withdraw.reply,
  next: () => `${folder}/withdraw_log`,
})
