/** A card as its bank knows it. */
export interface BankInfo {
  bank_card_no: string
  bank_name: string
  bank_code: string
  card_type: string
  card_type_name: string
  payer_name: string
}

export interface NewBankCard extends BankInfo {
  idcard: string
  bank_address: string
}

/** Asks a channel to let a card pay: a known one by its id, a new one by all that the bank knows. */
export interface SigningRequest extends Partial<BankInfo> {
  card_id?: number
  /** 1: identity card. */
  id_type: 0 | 1
  id_no: string
  /** The mobile goes under both names. */
  mobile_no: string
  mobile: string
  validdate: ''
  cvv2: ''
}

export interface SignedCard {
  is_need_face_verify?: false | 0
  card_id: number
  /** The channel's own, to be sent back with the code. */
  thpinfo: string
}

export interface FaceDemand {
  is_need_face_verify: true | 1
  face_url: string
}
