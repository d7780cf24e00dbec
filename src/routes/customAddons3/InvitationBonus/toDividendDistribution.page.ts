import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { withQuery } from '@/utils/page/withQuery'
import { invitationBonusApi, type InvitationUserData } from './api'
import { assetName, conversionWords } from './memberAssets'

const targets = {
  balance: {
    call: invitationBonusApi.allowanceTransBalance,
    title: () => '转余额',
    holding: ({ allowance }: Partial<InvitationUserData>) => ({ label: '可转数量', amount: allowance ?? 0 }),
    terms: undefined,
  },
  bonus: {
    call: invitationBonusApi.allowanceTransBonus,
    title: (info: Partial<InvitationUserData>) => `转${assetName(info, 'bonus_name')}`,
    holding: ({ can_trans_allowance_num }: Partial<InvitationUserData>) => ({
      label: '可转额度',
      amount: can_trans_allowance_num ?? 0,
    }),
    terms: ({ allowance }: Partial<InvitationUserData>) => `当前数量 ${allowance || 0}`,
  },
}

/** Turns allowance into balance or into a bonus. */
export default withQuery({ type: 'balance' }, ({ type }) => {
  const { call, title, holding, terms } = targets[type === 'balance' ? 'balance' : 'bonus']
  const { all, tooMuch, button, question, done } = conversionWords
  return defineTransfer({
    title,
    load: () => invitationBonusApi.getUserInfo(),
    holding,
    terms,
    amount: () => ({ label: '转换数量', placeholder: '请输入转出金额', all }),
    tooMuch: () => tooMuch,
    button,
    question,
    password: 'never',
    done,
    send: ({ amount }) => call.reply({ change_num: amount }, { showLoading: true }),
  })
})
