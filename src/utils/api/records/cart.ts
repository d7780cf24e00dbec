/** One line of a shopping cart. */
export interface CartItem {
  goods_id: number
  /** The specification. */
  attr_id: number
  goods_name: string
  cover_pic: string
  /** The specification in words. */
  attr: string
  price: string
  member_price?: string
  num: number
  /** Anything but 1: it can't be bought any more. */
  is_on_sale: number
  stock?: number
  store_id?: number
  /** 1: it can't be ordered now. */
  disabled?: number
  /** 1: goods of that client build, which are ordered on a page of its own. */
  [build: `is_${string}_goods`]: number | undefined
}

/** How many of a specification. */
export type CartPieces = Pick<CartItem, 'goods_id' | 'attr_id' | 'num'>

/** What lies in the cart from one shop. */
export interface CartGroup {
  mch_id?: number
  store_id?: number
  store_name?: string
  logo_img?: string
  mch_name?: string
  mch_pic?: string
  /** The member level that the prices are for. */
  level?: number
  /** How many pieces lie in it, where the server counts them. */
  total_num?: number
  list: CartItem[]
}
