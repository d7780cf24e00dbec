import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { given } from '@/utils/server/failure'
import { exactMultiply } from '@/utils/values/exact'
import { keepDecimal } from '@/utils/values/money'
import { loveMallApiMap } from './api'
import { reqChageText } from './texts'

/** Turns token securities into shares of the equity fund. */
export default defineTransfer({
  title: ({ equity_fund_name = '' }) => `转为${equity_fund_name}`,
  load: async () => {
    const [texts, terms] = await Promise.all([reqChageText(), given(loveMallApiMap.sellTerms())])
    return { ...texts, ...terms }
  },
  holding: ({ tong_securities_name = '', tong_securities }) => ({
    label: `可用${tong_securities_name}`,
    amount: tong_securities,
  }),
  amount: ({ tong_securities_name = '' }) => ({
    label: `转出${tong_securities_name}`,
    placeholder: '请输入转出数量',
    all: '全部',
  }),
  unit: ({ tong_securities_name = '' }) => tong_securities_name,
  tooMuch: ({ tong_securities_name = '' }) => `超过可用${tong_securities_name}`,
  gives: (amount, { equity_fund_name = '', sharehold_rate = 0 }) => ({
    label: `可得${equity_fund_name}`,
    value: keepDecimal(exactMultiply(Number(amount) || 0, sharehold_rate)),
  }),
  terms: ({ tong_securities_name, equity_fund_name, sharehold_rate }) =>
    sharehold_rate && `1${tong_securities_name}可转为${sharehold_rate}${equity_fund_name}`,
  button: '确认转入',
  question: '转入后不可撤销，是否确认？',
  send: ({ amount, password }) =>
    loveMallApiMap.sellToShareholding.reply({ num: amount, pay_password: password }),
})
