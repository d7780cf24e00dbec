import type { SmsCodeReply } from '@/utils/api/account'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** A bank card that the person has bound. */
export interface BankCard {
  id: number
  bank_name: string
  bank_card_no: string
  bank_code?: string
  /** Where the account was opened. */
  bank_address?: string
  card_type?: string
  card_type_name: string
  payer_name: string
  idcard?: string
  /** The mobile that the bank knows of; few servers tell it. */
  mobile?: string
  icon?: string
  /** The picture of a certified card's face. */
  back_image?: string
  /** 1: certified for quick payments; where a pay type was asked for, for that one. */
  is_auth?: number
}

/** An add-on that pays by card; 1 in `is_sign`: it may use this one. */
export interface CardAddon {
  id: number
  addons: string
  name: string
  is_sign?: number
}

export interface BankCardDetail extends BankCard {
  addons_bank_card_list: CardAddon[]
}

/** A card as the picker gives it. */
export interface PickedCard {
  name: string
  item: BankCard
}

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** A card was added or signed, whose id comes along where it is known: the card picker takes it. */
    openBankPopup: number | undefined
  }
}

export const bankCardApi = coreApi('v1/user/bank', {
  texts: ['card_type'],
  list: get<{ pay_type?: number }, { list: BankCard[] }>('card-list'),
  detail: get<{ id: number; pay_type?: number }, BankCardDetail>('card-detail'),
  remove: post<{ id: number }, null>('del-card'),
  unbind: post<{ id: number; addons: string; code?: string }, null>('unbind-card'),
  unbindCode: post<{ id: number; mobile?: string }, SmsCodeReply | null>('unbind-code'),
})
