import { Field as VanField } from 'vant'
import { defineComponent, h, ref } from 'vue'
import { inputs } from '@/components/inputs'
import { checkMobile } from '@/modules/form/checks'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { askModal } from '@/platform/modal'
import { mallApi } from '@/utils/api'
import { orSay } from '@/utils/server/failure'
import { harvuneApi } from './api'

const wrongMobile = checkMobile()

export default defineComponent(() => {
  const mobile = ref('')

  const transfer = defineTransfer({
    title: '兑换至Harvune',
    load: () => mallApi.assets.currency.totalData(),
    holding: ({ score = 0 }) => ({ label: '当前可兑换积分', amount: score }),
    kinds: () =>
      h(VanField, {
        label: '会员手机号',
        placeholder: '请输入会员手机号',
        ...inputs.mobile(mobile.value),
        labelAlign: 'top',
        modelValue: mobile.value,
        'onUpdate:modelValue': (typed: string) => (mobile.value = typed),
      }),
    needsMore: () => mobile.value.length !== 11,
    amount: () => ({ label: '兑换数量', placeholder: '请输入兑换数量', whole: '兑换数量仅支持整数' }),
    tooMuch: () => '输入积分超过当前可兑换积分',
    terms: () => '仅支持整数',
    button: '确认兑换',
    fault: () => wrongMobile(mobile.value),
    question: ({ amount }) =>
      askModal({ content: `确认将 ${amount} 积分兑换至会员 ${mobile.value} 的Harvune账户吗？` }),
    password: 'never',
    done: '兑换成功',
    async send({ amount }) {
      const call = harvuneApi.exchange.reply({ mobile: mobile.value, score: Number(amount) })
      const reply = await orSay(call, '兑换失败')
      if (reply.code === 0) mobile.value = ''
      return reply
    },
  })
  return () => h(transfer)
})
