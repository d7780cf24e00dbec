import { defineComponent, h, reactive } from 'vue'
import NumberBox from '@/components/NumberBox.vue'
import RichText from '@/components/RichText.vue'
import { cloudStockApi, type StockSettings } from '@/editions/cloudStock/api'
import { openStockPage } from '@/editions/cloudStock/stockActions'
import StockCard from '@/editions/cloudStock/StockCard.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { onPageShow } from '@/platform/pages'
import { StockKind, type StockRow } from '@/utils/api/records/cloudStock'
import { useLoad } from '@/utils/server/useLoad'
import BatchBar from './BatchBar.vue'
import { useBatches } from './useBatches'

/** The figures of a goods row, by the server's names. */
const figures: Record<string, keyof StockRow> = {
  month_limit: 'month_quota',
  remaining_quantity: 'remaining_quantity',
  presale_quantity: 'pre_sale_quantity',
  my_profit: 'profit',
  purchase_price: 'replenish_price',
  suggested_retail_price: 'pirce',
}

const valueOf = (goods: StockRow, code: string) => {
  const field = figures[code]
  return (field && goods[field]) || 0
}

/** The next page shows the profit unless the mall hides it here. */
function showsProfit({ my_cloud_stock_goods_btn: shown = [] }: Partial<StockSettings>) {
  const entry = shown.find(({ code }) => code === 'my_profit')
  return !entry || entry.is_show === 1
}

async function press(code: string, { goods_id }: StockRow, settings: Partial<StockSettings>) {
  const html = settings.agreement_content
  if (code === 'distribution' && html) {
    const content = () => h(RichText, { html, style: { textAlign: 'left' } })
    if (!(await askModal({ title: '配货协议', content, confirmText: '我同意' }))) return
  }
  openStockPage(code, {
    goods_id,
    ...(code === 'replenish' && { show_profit: showsProfit(settings) ? 1 : 0 }),
  })
}

export default defineComponent(() => {
  const batches = useBatches()
  const counts = reactive({ [StockKind.repurchase]: 0, [StockKind.upgradeGift]: 0 })

  async function list(query: { type?: StockKind; page?: number; limit?: number }) {
    // Whatever changes the rows ends the batch that was being filled from them.
    batches.end()
    const { type = StockKind.repurchase } = query
    const data = await cloudStockApi.InventoryList({ ...query, type })
    counts[type] = data.list.count ?? 0
    batches.keep(data.list.list ?? [])
    return data
  }
  const gifts = useLoad(
    async () => {
      const data = await cloudStockApi.InventoryList({ type: StockKind.upgradeGift, page: 1, limit: 10 })
      counts[StockKind.upgradeGift] = data.list.count ?? 0
    },
    { immediate: false, isPart: true },
  )
  onPageShow(gifts.load)

  const page = defineLedger({
    title: '我的库存',
    info: async () => ({ ...(await cloudStockApi.settings()), isKnown: true }),
    reload: 'list',
    head: (_, { all_stock, level_desc }) => ({
      isOfList: true,
      figures: [{ title: '总云仓库存', value: all_stock ?? 0 }],
      buttons: [{ name: '库存明细', opens: './inventoryDetails' }],
      lines: [level_desc?.text],
    }),
    tabs: [
      { kind: StockKind.repurchase, name: '复购商品' },
      { kind: StockKind.upgradeGift, name: '升级礼包商品' },
    ].map(({ kind, name }) => ({
      name: ({ is_show_cloud_stock_partition }: Partial<StockSettings>) =>
        is_show_cloud_stock_partition === 1 ? `${name}(${counts[kind]})` : '',
      query: { type: kind },
    })),
    // The mall may forbid batches.
    panel: ({ isKnown, ...settings }) => (isKnown ? h('div', h(BatchBar, { batches, settings })) : undefined),
    list,
    limit: 10,
    key: ({ goods_id }) => goods_id,
    row: (goods, _, settings) =>
      h(
        StockCard,
        {
          goods,
          figures: (settings.my_cloud_stock_goods_btn ?? [])
            .filter(({ is_show }) => is_show === 1)
            .map(({ code, name }) => ({ title: name, value: valueOf(goods, code) })),
          buttons: (settings.my_cloud_stock ?? []).filter(({ is_show }) => is_show),
          onPress: (code: string) => press(code, goods, settings),
        },
        batches.mode && batches.cart.isLoaded
          ? {
              default: () =>
                h(NumberBox, {
                  modelValue: batches.cart.counts.get(goods.goods_id) ?? 0,
                  min: 0,
                  typing: true,
                  'aria-label': `${goods.goods_name}数量`,
                  'onUpdate:modelValue': (num: number) => batches.cart.change(goods.goods_id, num),
                }),
            }
          : undefined,
      ),
  })
  return () => h(page)
})
