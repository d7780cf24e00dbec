import { mallApi } from '@/utils/api'
import { static_img_url } from '@/utils/mall/mall'

/** A shop that sells boxes whose content is a surprise, and pays its buyers bonuses. */
export interface BlindBoxEdition {
  api: typeof mallApi.BlindBox
  /** Puts a box into the cart. */
  cartIcon(): string
}

export const blindBox: BlindBoxEdition = {
  api: mallApi.BlindBox,
  cartIcon: () => static_img_url('addons/BlindBox/addCart.png'),
}

/** A second shop beside the first. */
export const blindBoxs: BlindBoxEdition = {
  api: mallApi.BlindBoxs,
  cartIcon: () => static_img_url('addons/BlindBoxs/addCart.png'),
}
