import { static_img_url } from '@/utils/mall/mall'

export const picture = (name: string) => static_img_url(`/addons/DomesticHotels/${name}.png`)

/** Marks a hotel's name. */
export const hotelIcon = () => picture('home_sel')
/** Stands for a room without pictures. */
export const roomPicture = () => picture('room_non')
