import { addonCalls } from '@/utils/api/addons'
import { static_img_url } from '@/utils/mall/mall'

/** A shop that sells boxes whose content is a surprise, and pays its buyers bonuses. */
export interface BlindBoxEdition {
  api: typeof addonCalls.BlindBox
  /** Puts a box into the cart. */
  cartIcon(): string
}

export const blindBox: BlindBoxEdition = {
  api: addonCalls.BlindBox,
  cartIcon: () => static_img_url('addons/BlindBox/addCart.png'),
}

/** A second shop beside the first. */
export const blindBoxs: BlindBoxEdition = {
  api: addonCalls.BlindBoxs,
  cartIcon: () => static_img_url('addons/BlindBoxs/addCart.png'),
}
