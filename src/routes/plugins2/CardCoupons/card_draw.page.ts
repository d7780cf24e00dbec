import { defineLedger } from '@/modules/ledger/defineLedger'
import { cardDrawApi } from './api'

async function draw(id: number) {
  await cardDrawApi.draw({ id }, { showDone: true })
  return 'changed'
}

export default defineLedger({
  title: '领取卡券',
  list: cardDrawApi.list,
  row: ({ id, name, desc, stock = 0, is_draw }) => ({
    title: name,
    time: `剩余${stock}张`,
    note: desc,
    status: is_draw ? { text: '已领取', tone: 'over' } : undefined,
    actions: is_draw
      ? [{ name: '查看卡券', opens: './index' }]
      : stock > 0
        ? [{ name: '立即领取', run: () => draw(id) }]
        : [],
  }),
  emptyText: '暂无可领取的卡券',
})
