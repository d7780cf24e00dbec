import { h } from 'vue'
import { openStockPage } from '@/editions/cloudStock/stockActions'
import StockCard from '@/editions/cloudStock/StockCard.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { addonCalls } from '@/utils/api/addons'
import { moneyText } from '@/utils/values/money'

const buttons = [
  { code: 'inventory_details', name: '库存明细' },
  { code: 'replenish', name: '补货' },
  { code: 'distribution', name: '云仓配货' },
  { code: 'pick_up_goods', name: '提货到线下' },
]

export default defineLedger({
  title: '我的库存',
  reload: 'list',
  head: (_, { all_stock = 0 }) => ({
    main: { title: '总云仓库存', value: all_stock },
    buttons: [{ name: '库存明细', opens: './inventoryDetails' }],
  }),
  list: addonCalls.cloud_stock.InventoryList,
  limit: 10,
  key: ({ goods_id }) => goods_id,
  row: (goods, { is_enable_cloud }) =>
    h(StockCard, {
      goods,
      figures: [
        { title: '零售价', value: moneyText(goods.pirce) },
        { title: '进货价', value: moneyText(goods.replenish_price) },
        { title: '利润', value: moneyText(goods.profit), colour: 'var(--accent)' },
      ],
      buttons: buttons.filter(({ code }) => code !== 'distribution' || is_enable_cloud === 1),
      onPress: (code: string) => openStockPage(code, { goods_id: goods.goods_id }),
    }),
})
