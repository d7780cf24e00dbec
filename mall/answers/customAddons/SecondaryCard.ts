import { secondaryCardApi } from '@/routes/customAddons/SecondaryCard/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { storeRow } from '../../stock/shops/storeReplies'
import { stores } from '../../stock/shops/stores'

const card = { secondary_card_id: 1, order_no: 'SC202612010001' }
sample('/customAddons/SecondaryCard/storeList', card, { title: '次卡适用门店' })
sample('/customAddons/SecondaryCard/serviceType', card)

answer(secondaryCardApi.stores, ({ longitude, latitude, ...page }, visit) =>
  paged(
    visit.of(stores).map((store) => ({
      ...storeRow(store, { longitude, latitude }, visit),
      praise: store.praise,
      latitude: store.latitude,
      longitude: store.longitude,
      business_time_start: '09:00',
      business_time_end: '21:00',
      shop_mobile: '0571-8600 1200',
    })),
    page,
  ),
)
