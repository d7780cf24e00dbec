import { brandFoodApi } from '@/routes/customAddons3/BigBrandOrdering/api'
import { answer } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { addresses } from '../../../stock/people/addresses'
import { chainCities, chainStoresIn, pointOf } from '../../../stock/shops/chainStores'

const folder = '/customAddons3/BigBrandOrdering'
sample('/plugins/pages/diy_page/detail', { id: 6 }, { title: '大牌点餐' })
sample(`${folder}/index`, { brand: 'lk' })
sample(`${folder}/bigBrandOrder`, { brand: 'lk', currentCity: '杭州市', cityId: '11', shopping_type: 2 })

answer(brandFoodApi.getConfig, () => ({
  desc: '<p>餐品由品牌门店制作，口味、库存与价格以门店为准。</p><p>门店接单前可以取消订单，款项原路退回；开始制作后不支持取消。</p>',
}))

answer(brandFoodApi.getAddressInfo, ({ id }, visit) => {
  const address = visit
    .of(addresses)
    .records(visit.user.user_id)
    .find((one) => one.id === Number(id))
  return address ? { ...address, ...pointOf(address) } : null
})

answer(brandFoodApi.getCityCode, ({ keyword, page }) =>
  paged(
    chainCities.filter(({ cityName }) => cityName.includes(keyword)),
    { page },
  ),
)

answer(brandFoodApi.getStoreList, ({ keyword, ...query }) => {
  const here = query.latitude
    ? { latitude: Number(query.latitude), longitude: Number(query.longitude) }
    : undefined
  const found = chainStoresIn(query, here).filter(({ store }) => store.name.includes(keyword))
  return {
    list: found.map(({ store, metres }, index) => ({
      brand: store.brand,
      storeCode: store.code,
      // Some chains have names of their own for these.
      ...(index % 2
        ? { storeName: store.name, storeAddress: store.address }
        : { name: store.name, address: store.address }),
      starttime: store.hours[0],
      endtime: store.hours[1],
      distancekm: metres ? (metres / 1000).toFixed(1) : undefined,
      lat: String(store.latitude),
      lng: store.longitude,
    })),
  }
})
