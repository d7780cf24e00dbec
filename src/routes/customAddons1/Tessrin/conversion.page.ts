import { defineComponent, h, ref } from 'vue'
import { defineConversion } from '@/modules/transfer/accountTransfers'
import { askAtPrice } from '@/modules/transfer/askAtPrice'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { reportFailure } from '@/utils/server/failure'
import { exactMultiply, exactSubtract } from '@/utils/values/exact'
import { balanceName, isNoAmount, moneyText, type Amount } from '@/utils/values/money'
import { tessrinApi } from './api'

export default defineComponent(() => {
  const price = ref<Amount>()

  async function readPrice() {
    price.value = (await tessrinApi.account())?.info?.now_price ?? price.value
  }
  /** At today's price, less the fee. */
  const estimate = (amount: string, fee: Amount = 0) =>
    isNoAmount(price.value)
      ? undefined
      : converted(String(exactMultiply(amount, price.value ?? 0)), exactSubtract(100, fee), 100)

  const conversion = defineConversion({
    title: ({ title }) => turnsInto(title, balanceName()),
    async load() {
      // One after the other: what fails for both, such as a missing login, is said once.
      const setting = await tessrinApi.cashOutSetting()
      await readPrice().catch(reportFailure)
      return setting
    },
    account: ({ title, wallet_tessrin }) => ({ name: title, holds: wallet_tessrin }),
    placeholder: '请输入数量',
    terms: ({ to_balance_rate }) => `兑换手续费：${to_balance_rate || 0}%`,
    estimate: (amount, { to_balance_rate }) => estimate(amount, to_balance_rate),
    question({ amount }, _, { to_balance_rate }) {
      const given = () => moneyText(estimate(amount, to_balance_rate), '') + balanceName()
      return askAtPrice('您确认转换吗？', given, readPrice)
    },
    button: '确认兑换',
    send: tessrinApi.cashOut.reply,
  })
  return () => h(conversion)
})
