import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import type { WayField } from '@/modules/withdrawal/types'
import CardField from '@/modules/withdrawal/CardField.vue'
import { static_img_url } from '@/utils/mall/mall'
import { given } from '@/utils/server/failure'
import { invitationBonusApi } from '../api'

const card: WayField = {
  name: 'card',
  kind: 'own',
  label: '银行卡',
  component: CardField,
  required: '请添加银行卡',
}

export default defineWithdrawal({
  async load() {
    const [{ config }, { reward_income }] = await Promise.all([
      given(invitationBonusApi.getUserInfo()),
      given(invitationBonusApi.getServiceCenterDetail()),
    ])
    return { ...config, reward_income }
  },
  terms: ({ reward_income = 0, withdraw_fee }) => ({
    holding: reward_income,
    ways: [
      {
        type: 'bank',
        name: '提现到银行卡',
        img: static_img_url('addons/HuifuPay/huifupay.png'),
        fields: [card],
      },
    ],
    tooMuch: '您的可提现金额不足以提现',
    explanation: `手续费${withdraw_fee || 0}%`,
    lines: { '可提现金额：': { text: `${reward_income}元`, tone: 'bad' } },
  }),
  amountFirst: true,
  proof: ({ withdraw_dialog_desc }) => withdraw_dialog_desc || '--',
  send: ({ pic_list = [], ...request }) =>
    invitationBonusApi.toWithdraw.reply({ from: '13', pic_list, ...request }, { showLoading: true }),
  next: () => undefined,
})
