import { cardFields } from './cardFields'
import { defineCardForm } from './defineCardForm'

// Read by the type check alone: each of these mistakes has to stop a card's form from compiling.

const { bank_name, idcard } = cardFields
const values = { bank_name: '', mobile: '' }
const send = async () => null

defineCardForm(() => ({
  values,
  fields: ({ mobile }) => [bank_name, mobile !== '' && { name: 'mobile', kind: 'mobile' }],
  send: async (card) => ({ id: card.mobile.length }),
}))

// @ts-expect-error: this card has no identity number
defineCardForm(() => ({ values, fields: [idcard], send }))
// @ts-expect-error: what the call answers isn't a card
defineCardForm(() => ({ values, fields: [bank_name], send: async () => 'ok' }))
