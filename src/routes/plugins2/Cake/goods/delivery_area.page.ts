import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { cakeApi } from '../api'
import { cakeCity } from '../cakeCity'

export default withQuery({ goods_id: 0 }, ({ goods_id }) => {
  const { third_city_id, third_city_name } = cakeCity.get()
  return defineLedger({
    title: '配送范围',
    caption: third_city_name && `配送城市：${third_city_name}`,
    list: cakeApi.deliveryAreas,
    query: { goods_id, third_city_id },
    row: ({ district_name, description }) => ({ lines: { [district_name ?? '']: description || '可配送' } }),
    emptyText: '暂不配送到该城市',
  })
})
