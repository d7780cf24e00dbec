import type { HotelDetail, RoomFilter, RoomPlan } from './api'

export const allRooms: RoomFilter = { bedType: '', breakfast: '', minPrice: '', maxPrice: '' }

export const bedOptions = ({ bedType = [] }: HotelDetail) => bedType.map((bed) => ({ text: bed, value: bed }))

/** The supplier's code. */
const noBreakfast = 'B4'
export const hasBreakfast = ({ breakfast }: RoomPlan) => Boolean(breakfast) && breakfast !== noBreakfast
