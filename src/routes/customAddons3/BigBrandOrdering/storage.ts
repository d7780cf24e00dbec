import { storedRecord, storedText } from '@/platform/storage'

export interface BrandCartLine {
  id: string | number
  goods_id?: string | number
  name: string
  image: string
  /** Of one piece, such as "12.50". */
  price: string
  count: number
  specText: string
  selectedSpec: Record<string, string | number | (string | number)[]>
  skuCode?: string
  skuName?: string
  /** Of an attribute's values the one that was chosen, by the attribute's id. */
  luckinAttrSeqMap?: Record<string, number | string | (number | string)[]>
  deliveryAvailable: boolean
  pickupAvailable: boolean
}

export interface BrandCart {
  items: BrandCartLine[]
  totalCount: number
  totalPrice: string
  /** The chain that sells it all, and its store. */
  brand?: string
  storeCode?: string
  /** Its order was sent, and no reply has come: it may exist. */
  isSent?: boolean
}

export const emptyCart = (): BrandCart => ({ items: [], totalCount: 0, totalPrice: '0.00' })

// All of it tells where a person lives, or what they are about to order.
const personal = { personal: true }

/** The cart of the store that is being ordered from. */
export const cartEntry = storedRecord('bigBrandCart', emptyCart, personal)
/** The address that was chosen on the entry page, and its city as the chains count them. */
export const addressIdEntry = storedText('BigBrandOrder_addressId', personal)
export const cityIdEntry = storedText('BigBrandOrder_cityId', personal)
/** The list of stores as it was last opened, with its query. */
export const storeListEntry = storedText('BigBrandOrder_route', personal)
