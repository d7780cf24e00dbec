import { cardFields } from '@/modules/cards/cardFields'
import { defineCardForm } from '@/modules/cards/defineCardForm'
import { useLoad } from '@/utils/server/useLoad'
import { bankApi } from './api'

const { payer_name, bank_name, bank_card_no, idcard } = cardFields

export default defineCardForm(() => {
  const identity = useLoad(() => bankApi.hasIdcard(), { isPart: true })
  return {
    values: {
      payer_name: '',
      bank_name: '',
      bank_address: '',
      bank_card_no: '',
      idcard: '',
      // The bank tells them later.
      bank_code: '',
      card_type: '',
      card_type_name: '',
    },
    fields: () => [
      payer_name,
      bank_name,
      { kind: 'text', name: 'bank_address', label: '开户行地址', required: '请输入开户行地址' },
      bank_card_no,
      Boolean(identity.data?.has_bank_idcard) && idcard,
    ],
    send: (card) => bankApi.bindCard(card, { showLoading: true }),
  }
})
