/*
 * Forms the start page of a service point's cloud stock. One reply from `centre` fills the person
 * and the two figures, and a fixed grid of tiles leads to stock, changes, income and writing off.
 * Both figures open the same pages as their tiles.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import TileGrid from '@/modules/records/TileGrid.vue'
import { servicePointApi } from '../api'

const folder = '/plugins3/ServicePointAppointment'

const serveArr = [
  { name: '我的库存', icon: 'tosend', opens: `${folder}/MakeStock/myInventory` },
  { name: '库存明细', icon: 'records-o', opens: `${folder}/MakeStock/inventoryDetails` },
  { name: '资金明细', icon: 'balance-list-o', opens: `${folder}/MakeStock/capitalDetails` },
  { name: '去核销', icon: 'scan', opens: `${folder}/index` },
]

export default defineLedger({
  title: '服务点云仓',
  info: servicePointApi.stock.centre,
  infoFirst: true,
  reload: 'show',
  // Without a `user` there is no person line. The level's name is added only with
  // `is_service_user` 1, and missing figures count as 0.
  head: ({ user, is_service_user, service_user, stock_num, capital_amount }) => ({
    person: user && {
      ...personOf(user, is_service_user === 1 ? service_user?.level?.name : undefined),
      opens: '/plugins/pages/settings/userInfo',
    },
    figures: [
      { title: '云库存(组)', value: stock_num ?? 0, opens: `${folder}/MakeStock/myInventory` },
      { title: '累计收益', value: capital_amount ?? 0, opens: `${folder}/MakeStock/capitalDetails` },
    ],
  }),
  panel: () => h(TileGrid, { title: '我的服务', tiles: serveArr }),
})
