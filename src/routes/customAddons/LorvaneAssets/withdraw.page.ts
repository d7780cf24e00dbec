import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import type { PayoutRequest } from '@/utils/api/records/assets'
import { given } from '@/utils/server/failure'
import { told } from '@/utils/values/told'
import { lorvaneApi, type PointsPayoutTerms } from './api'

/** Until the mall has set something else. */
const usualTerms: PointsPayoutTerms = {
  custom_name: 'Lorvane',
  withdraw_min_number: 0,
  transform_rate: 1,
  service_fee_rate: 0,
  balance_fee_rate: 0,
  balance_cash_type: [],
}

/** A private account, or a bank card where the way asks for that. */
const usualAccount = { bank_account_type: 1 }

/** The mall takes one form for all ways: what a way doesn't ask for is sent empty. */
const emptyRequest: Omit<PayoutRequest, 'price' | 'type'> = {
  ...usualAccount,
  name: '',
  mobile: '',
  id_card: '',
  bank_account: '',
  bank_name: '',
  content: '',
  wechat_qrcode: '',
  receive_bank_chanel_no: '',
}

export default defineWithdrawal({
  async load() {
    const { user_info, setting } = await given(lorvaneApi.payoutSetting())
    return { ...usualTerms, ...setting, amount: user_info?.amount ?? 0 }
  },
  terms: ({ amount, custom_name, withdraw_min_number, transform_rate, ...setting }, type) => {
    const fee = type === 'balance' ? setting.balance_fee_rate : setting.service_fee_rate
    return {
      holding: amount,
      ways: setting.balance_cash_type.map((way) => ({ ...way, known: usualAccount })),
      least: withdraw_min_number,
      fee,
      ratio: transform_rate,
      lines: {
        [`可提现${custom_name}`]: amount,
        最低提现数量: Number(withdraw_min_number) > 0 ? withdraw_min_number : undefined,
        提现比例: told`${transform_rate || undefined}${custom_name}=1元`,
        手续费率: `${fee || 0}%`,
      },
    }
  },
  words: ({ custom_name = '' }) => ({ amount: '提现', unit: custom_name }),
  done: '提现成功',
  send: (request) => lorvaneApi.withdraw.reply({ ...emptyRequest, ...request }),
})
