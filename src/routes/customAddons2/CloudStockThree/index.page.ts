import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import TileGrid from '@/modules/records/TileGrid.vue'
import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { cloudStockThreeApi } from './api'

const icon = (name: string) => static_img_url(`addons/CloudStock/${name}.png`)

export default defineLedger({
  title: '云仓',
  info: cloudStockThreeApi.home,
  reload: 'show',
  head: ({ fee_name = '运费资产', my_fee_money_amount = 0, my_stock_goods_amount = 0 }) => ({
    figures: [
      { title: fee_name, value: my_fee_money_amount },
      { title: '我的库存', value: my_stock_goods_amount },
    ],
  }),
  panel: ({ fee_name }) =>
    h(TileGrid, {
      title: '我的服务',
      columns: 4,
      tiles: [
        { name: '我的库存', icon: icon('myInventory'), opens: './MyInventory/inventory' },
        { name: '我的提货单', icon: icon('extractGoods'), opens: './delivery-order' },
        {
          name: fee_name || '运费资产明细',
          icon: icon('mySuppliers'),
          opens: formatAddress({ route: './freight-asset', query: { fee_name } }),
        },
        { name: '云仓商品', icon: icon('wholesalerManage'), opens: './cloud-products' },
        {
          name: '我的地址',
          icon: icon('setIdentity'),
          opens: '/plugins/pages/settings/address?type=setting',
        },
      ],
    }),
})
