import { shallowReactive } from 'vue'
import type { OwnPage } from '@/platform/pages'
import type { InstalmentBankCard } from '../api'
import wxPay from './wxPay.vue'

export interface CardQuestion {
  /** Names the provider. */
  goodsId: number
  /** The instalment that is paid early; without one an order is confirmed. */
  nums?: string
  /** The card with which an order was refused stays chosen. */
  chosen?: number
}

/** Asks over a page which bank card pays, and answers nothing when the person leaves it at that. */
export function askCard(page: OwnPage, question: CardQuestion) {
  return new Promise<InstalmentBankCard | undefined>((resolve) => {
    const popup = shallowReactive({
      question,
      isShow: true,
      finish(card?: InstalmentBankCard) {
        popup.isShow = false
        resolve(card)
      },
    })
    page.overlay(wxPay, popup)
  })
}
