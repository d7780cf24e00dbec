import { h } from 'vue'
import CartPage from '@/modules/cart/CartPage.vue'
import type { CartApi } from '@/modules/cart/useCart'
import { formatAddress } from '@/platform/pages'
import { venueCartApi } from '@/utils/api/cart'
import type { CartItem } from '@/utils/api/records/cart'
import { submitAddress } from '@/utils/mall/submitAddress'
import { useWayBack } from '@/utils/page/useWayBack'
import { withQuery } from '@/utils/page/withQuery'
import { venueCart } from '@/utils/shops/venueCart'
import { useKelmontStore } from '../store'
import { safeNavigateBack } from '../safeNavigateBack'
import { venueGoodsPage } from './venueGoodsPage'

/** What a participant has put aside at the venue of one course. */
export default withQuery({ meetingplace_id: 0 }, ({ meetingplace_id }) => {
  const { list, update } = venueCart(meetingplace_id)
  const api: CartApi = {
    list,
    setCount: (line) => update(line),
    remove: (lines) =>
      venueCartApi.remove(
        { meetingplace_id, list: lines.map(({ attr_id }) => ({ attr_id })) },
        { showLoading: true },
      ),
  }

  function checkout(lines: readonly CartItem[]) {
    const order = {
      meetingplace_id,
      attr_ids: lines.map(({ attr_id }) => attr_id),
      order_source: 'Kelmont',
      address_id: useKelmontStore().defaultAddressId[meetingplace_id] || undefined,
    }
    const goodsIds = lines.map(({ goods_id }) => goods_id)
    return submitAddress({ type: 'cart', key: 'Kelmont', order, goodsIds })
  }

  const venue = formatAddress({
    route: '/customDesigns/Kelmont/pages/courseVenue/courseVenue',
    query: { meetingplace_id },
  })
  useWayBack(venue, { ifAlone: true })
  return () =>
    h(CartPage, {
      api,
      checkout,
      goodsPage: ({ goods_id }) => venueGoodsPage(goods_id, meetingplace_id),
      leave: () => safeNavigateBack(venue),
      typing: true,
      countsRemoved: true,
    })
})
