import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { dollarsSymbol } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { storeFinanceApi, type StorePayoutSetting } from './api'
import { waysOut } from './waysOut'

const records = '/plugins2/Store/orderSales/assets/withdrawalRecords'

function explanation(setting: StorePayoutSetting) {
  const {
    balance_cash_service_fee: fee,
    balance_cash_service_fee_limit,
    balance_cash_service_fee_month,
  } = setting
  return [
    '1、提现到个人账户余额无需手续费',
    `2、提现到银行卡手续费费率${fee || 0}%`,
    ...(balance_cash_service_fee_limit === 1
      ? [`3、当月累计提现${balance_cash_service_fee_month}元内，免手续费`]
      : []),
  ].join('\n')
}

export default defineWithdrawal({
  load: () => storeFinanceApi.payoutSetting(),
  verification: '请进行企业认证',
  terms: (setting, type) => ({
    holding: setting.balance,
    ways: waysOut(setting),
    tooMuch: '您的可提现金额不足以提现',
    explanation: explanation(setting),
    lines: {
      可提现金额: `${setting.balance ?? 0}元`,
      提现手续费:
        type === 'alipay_tax' ? { text: told`${setting.balance_cash_service_fee}%`, tone: 'bad' } : undefined,
    },
    password: setting,
  }),
  words: () => ({ symbol: dollarsSymbol('store') }),
  records,
  send: storeFinanceApi.withdraw.reply,
  next: () => records,
})
