import { static_img_url } from '@/utils/mall/mall'

/** What a package looks like; the mall's own picture for one without. */
export const petPicture = ({ pet_image }: { pet_image?: string } = {}) =>
  pet_image || static_img_url('diy/default_img.png')
