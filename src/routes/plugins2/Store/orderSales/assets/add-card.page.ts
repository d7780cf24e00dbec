import { cardFields } from '@/modules/cards/cardFields'
import { defineCardForm } from '@/modules/cards/defineCardForm'
import { storeFinanceApi } from './api'

export default defineCardForm(() => ({
  values: { payer_name: '', bank_name: '', bank_card_no: '' },
  fields: [cardFields.payer_name, cardFields.bank_name, cardFields.bank_card_no],
  send: (card) => storeFinanceApi.addCard(card, { showLoading: true }),
}))
