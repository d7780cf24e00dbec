/** What somebody applies with who wants to buy as a purchaser; the mall gives it back with its state. */
export interface PurchaserApplication {
  store_info: string
  mobile: string
  license: string
  idcart_front: string
  idcart_back: string
  idcart_hands: string
  /** `PurchaserState` */
  is_poss: number
}

/** A refused application has to be opened anew; all above 0 are the mall's yes. */
export const PurchaserState = { refused: -1, open: 0 } as const
