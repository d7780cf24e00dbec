import { h } from 'vue'
import PlaceCard from '@/components/PlaceCard.vue'
import StarRating from '@/components/StarRating.vue'
import { storePlace } from '@/components/storePlace'
import { openPage } from '@/platform/pages'
import { told } from '@/utils/values/told'
import type { CardStore, HeldServiceCardDetail } from './api'

type BookedCard = Pick<HeldServiceCardDetail, 'secondary_card_id' | 'order_no'>

/** A store where a card can be used; a tap books a service there. */
export const storeRow = (store: CardStore, { secondary_card_id, order_no }: BookedCard) =>
  h(
    PlaceCard,
    {
      place: storePlace(store),
      onClick: () =>
        openPage('./serviceType', { secondary_card_id, order_no, store_id: store.id, storeData: store }),
    },
    () => [
      h('p', [
        h(StarRating, { modelValue: store.praise ?? 0, readonly: true, size: 13 }),
        ` ${store.praise ?? 0}星`,
      ]),
      h('p', told`已售${store.sales_volume}`),
    ],
  )
