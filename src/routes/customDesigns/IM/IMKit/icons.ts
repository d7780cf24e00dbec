import { static_img_url } from '@/utils/mall/mall'

export const chatIcon = (file: string) => static_img_url(`addons/IM/icon/${file}`)
