import { h } from 'vue'
import { Rate as VanRate } from 'vant'
import PlaceCard from '@/components/PlaceCard.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { nearPlace } from '@/utils/place/nearPlace'
import { secondaryCardApi } from './api'
import type { CardStore } from './api'

const placeOf = (store: CardStore) => ({
  name: store.store_name || '-',
  logo: store.logo_img,
  hours: [store.business_time_start, store.business_time_end] as const,
  distance: `距您${store.distance ?? 0}KM`,
  address: store.address || '-',
  latitude: store.latitude,
  longitude: store.longitude,
  phones: [store.shop_mobile],
})

/** The stores where a card can be used; a tap on one books a service there. */
export default withQuery({ secondary_card_id: 0, order_no: '' }, (card) =>
  defineLedger({
    title: '适用门店',
    list: secondaryCardApi.stores,
    query: { ...nearPlace(), id: card.secondary_card_id },
    limit: 10,
    row: (store) =>
      h(
        PlaceCard,
        {
          place: placeOf(store),
          onClick: () => openPage('./serviceType', { ...card, store_id: store.id, storeData: store }),
        },
        () => [
          h('p', [
            h(VanRate, { modelValue: store.praise ?? 0, readonly: true, allowHalf: true, size: 13 }),
            ` ${store.praise ?? 0}星`,
          ]),
          h('p', `已售${store.sales_volume ?? 0}`),
        ],
      ),
  }),
)
