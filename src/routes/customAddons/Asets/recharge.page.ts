import { Field as VanField } from 'vant'
import { defineComponent, h, ref } from 'vue'
import { inputs } from '@/components/inputs'
import { askAtPrice } from '@/modules/transfer/askAtPrice'
import { converted } from '@/modules/transfer/converted'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { toast } from '@/platform/toast'
import { assetExchangeApi } from './api'

/** Turns the red packets of the asset account into its currency, which goes to a wallet outside of the mall. */
export default defineComponent(() => {
  const address = ref('')
  const price = ref<string | number>()

  async function readPrice() {
    price.value = (await assetExchangeApi.price())?.close ?? price.value
  }
  async function load() {
    // The exchange works without it.
    const market = readPrice().catch(() => undefined)
    const info = await assetExchangeApi.info()
    await market
    return info
  }
  const given = (amount: string, currency = '') =>
    `${Number(price.value) ? converted(amount, 1, price.value) : 0}${currency}`

  const transfer = defineTransfer({
    title: ({ redpack_name = '' }) => `${redpack_name}兑换`,
    load,
    holding: ({ redpack_name = '', redpack }) => ({ label: `可兑${redpack_name}`, amount: redpack }),
    kinds: ({ currency_name }) =>
      h('div', [
        h(VanField, { label: '兑换类型', modelValue: currency_name, readonly: true }),
        h(VanField, {
          label: '钱包地址',
          placeholder: '请输入钱包地址',
          ...inputs.account(),
          type: 'tel',
          modelValue: address.value,
          'onUpdate:modelValue': (typed: string) => (address.value = typed),
        }),
      ]),
    amount: ({ redpack_name = '' }) => ({ label: redpack_name, placeholder: '请输入兑换数量' }),
    tooMuch: ({ redpack_name = '' }) => `输入${redpack_name}超过当前${redpack_name}`,
    terms: ({ redpack_name = '', currency_name = '' }) =>
      `${price.value || '*'}${redpack_name}兑换1${currency_name}`,
    gives: (amount, { currency_name }) => ({ label: '可兑换', value: given(amount, currency_name) }),
    button: '确认兑换',
    async question({ amount }, _, { currency_name }) {
      if (!(await askAtPrice('您确认兑换吗？', () => given(amount, currency_name), readPrice))) return false
      if (!address.value) toast('请输入红包地址')
      return Boolean(address.value)
    },
    password: 'never',
    async send({ amount }) {
      const reply = await assetExchangeApi.recharge.reply({ amount, address: address.value })
      if (reply.code === 0) address.value = ''
      return reply
    },
  })
  return () => h(transfer)
})
