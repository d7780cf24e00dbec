import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { lorvaneApi } from './api'

export default defineWithdrawal({
  load: () => lorvaneApi.payoutSetting(),
  terms: ({ user_info, setting }, type) => {
    const { custom_name, withdraw_min_number, transform_rate } = setting
    const fee = type === 'balance' ? setting.balance_fee_rate : setting.service_fee_rate
    return {
      holding: user_info.amount,
      ways: setting.balance_cash_type,
      least: withdraw_min_number,
      fee,
      ratio: transform_rate,
      lines: {
        [`可提现${custom_name}`]: user_info.amount,
        最低提现数量: Number(withdraw_min_number) > 0 ? withdraw_min_number : undefined,
        提现比例: `${transform_rate}${custom_name}=1元`,
        手续费率: `${fee}%`,
      },
    }
  },
  words: ({ setting }) => ({ amount: '提现', unit: setting?.custom_name ?? '' }),
  async send(request) {
    const reply = await lorvaneApi.withdraw.reply(request)
    return reply.code === 0 ? { ...reply, msg: '提现成功' } : reply
  },
})
