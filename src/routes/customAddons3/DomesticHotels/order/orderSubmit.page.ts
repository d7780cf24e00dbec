import { h, ref } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import type { OrderData } from '@/utils/api/records/checkout'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import { domesticHotelsApi, type BookedPlan } from '../api'
import { stayText } from '../stay'
import { hotelOrders } from '../withTabBar'
import { newGuest } from './guests'
import { findUnpaid } from './hotelTrade'
import PreviewItem from './PreviewItem.vue'

/** A room is booked for some days, with a guest for each room. */
export default withQuery({ params: '' }, ({ params }) => {
  const {
    hotelCode = '',
    roomCode = '',
    planCode = '',
    checkInDate = '',
    checkOutDate = '',
  } = safeParseJSON<Partial<BookedPlan>>(params, {})
  const guests = ref([newGuest()])
  const booking = ({ num = 1, is_use_buying_card: isUsed }: OrderData) => ({
    hotelCode,
    roomCode,
    planCode,
    checkInDate,
    checkOutDate,
    num,
    is_use_buying_card: isUsed ? (1 as const) : (0 as const),
  })

  return defineCheckout({
    order: { num: 1, is_use_buying_card: true },
    previews: 'once',
    preview: ({ data }, options) => domesticHotelsApi.toOrderPreview(booking(data), options),
    create: domesticHotelsApi.toCreateOrder,
    body: ({ data }, { goods_price }) => ({ ...booking(data), guest_info: guests.value, goods_price }),
    chosen: () => guests.value,
    findLost: (shown) => findUnpaid(shown, { hotelCode, checkInDate, checkOutDate, guests: guests.value }),
    successPage: hotelOrders,
    failPage: hotelOrders,
    totalName: '实付',
    submitName: '去支付',
    delivery: (checkout, detail) =>
      h(PreviewItem, {
        checkout,
        detail,
        days: stayText(checkInDate, checkOutDate),
        guests: guests.value,
        'onUpdate:guests': (changed) => (guests.value = changed),
      }),
  })
})
