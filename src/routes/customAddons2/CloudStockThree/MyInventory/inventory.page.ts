import { defineComponent, h } from 'vue'
import { heldGoodsLine } from '@/editions/cloudStock/goodsLines'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { formatAddress, relaunch } from '@/platform/pages'
import { useWayBack } from '@/utils/page/useWayBack'
import { cloudStockThreeApi } from '../api'

const Inventory = defineLedger({
  title: '我的库存',
  reload: 'list',
  head: (_, { all_stock = 0 }) => ({
    main: { title: '总云仓库存', value: all_stock },
    buttons: [
      { name: '库存明细', opens: './inventory-detail' },
      { name: '批量提货', opens: './BatchPickup/batch-pickup' },
    ],
  }),
  panel: () =>
    h(EntryList, { entries: [{ name: '库存商品', value: '商品置换记录', opens: './replacement-list' }] }),
  list: cloudStockThreeApi.stock,
  emptyText: '暂无库存商品',
  row: (goods) => ({
    goods: [heldGoodsLine(goods)],
    actions: [
      ...(goods.is_allow_change
        ? [
            {
              name: '置换',
              opens: formatAddress({ route: './replacement', query: { goods_id: goods.goods_id } }),
            },
          ]
        : []),
      {
        name: '提货',
        opens: formatAddress({
          route: './PickUpGoods/pick-up-goods',
          query: { goods_infos: JSON.stringify(goods) },
        }),
      },
    ],
  }),
})

export default defineComponent(() => {
  // Paid orders lead here over the pages on which they were made.
  useWayBack('/customAddons2/CloudStockThree/index', { go: relaunch })
  return () => h(Inventory)
})
