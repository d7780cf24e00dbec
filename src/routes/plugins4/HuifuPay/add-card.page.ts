import { cardFields } from '@/modules/cards/cardFields'
import { defineCardForm } from '@/modules/cards/defineCardForm'
import { huifuCardApi } from './api'

const { payer_name, bank_name, bank_card_no } = cardFields

export default defineCardForm(() => ({
  values: { payer_name: '', bank_name: '', bank_card_no: '' },
  fields: [
    {
      ...payer_name,
      label: '银行卡开户名',
      placeholder: '请输入银行卡开户名',
      required: '请输入银行卡开户名',
    },
    bank_name,
    bank_card_no,
  ],
  send: (card) => huifuCardApi.addCard(card, { showLoading: true }),
}))
