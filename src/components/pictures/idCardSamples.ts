import { static_img_url } from '@/utils/mall/mall'

/** What stands where the two sides of an ID card are to be uploaded. */
export const idCardSamples = {
  portrait: static_img_url('addons/RealAuth/front_crad.png'),
  emblem: static_img_url('addons/RealAuth/reverse_crad.png'),
}
