import { defineStore } from 'pinia'
import { shallowRef } from 'vue'
import { whenSignedOut } from '../signedOut'

export interface BankCard {
  id: number
  payer_name: string
  bank_name: string
  bank_card_no: string
  idcard?: string
  bank_address?: string
}

/** The person's bank cards, as withdrawal forms offer them. */
export const useBankModelStore = defineStore('bankModel', () => {
  const bankList = shallowRef<BankCard[]>([])

  function bankModify(list: BankCard[]) {
    bankList.value = list
  }
  whenSignedOut(() => bankModify([]))

  return { bankList, bankModify }
})
