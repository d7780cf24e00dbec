import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { saleOf } from './upgradeGoods'

it.each([
  [{ id: 7 }, 1, { opens: '/plugins/pages/goods/detail?proId=7' }],
  [{ id: 7, store_id: 2 }, 2, { opens: '/plugins2/Store/store/storeDetail?store_id=2&goods_id=7' }],
  [
    { id: 7, store_id: 2, goods_style: 2 },
    2,
    { opens: '/plugins2/Store/mall/shopDetail?store_id=2&goods_id=7' },
  ],
  [{ id: 7 }, 2, { refusal: '门店/商品ID缺失' }],
  [{ id: 7 }, 3, { refusal: '商品类型异常' }],
])('%j of kind %i leads to %j', (goods, kind, sale) => {
  expect(saleOf(goods, kind)).toEqual(sale)
})

it.each([
  ['[{"id":', true],
  ['{"id":1}', false],
  ['', false],
])('is empty for the list %j; told as a failure: %s', async (goods_list, isTold) => {
  const query = new URLSearchParams({ upgrade_type: '1', upgrade_method: '2', level: '1', goods_list })
  const app = await openApp(`/customAddons2/BusinessBonus/shopList?${query}`, { as: 'shopper' })
  expect([app.has('暂无商品'), app.text.includes('数据加载失败')]).toEqual([true, isTold])
})

it('opens a goods by a tap on its card as by its button', async () => {
  const goods_list = '[{"id":3,"goods_name":"正山小种"}]'
  const query = new URLSearchParams({ upgrade_type: '1', upgrade_method: '2', level: '0', goods_list })
  const app = await openApp(`/customAddons2/BusinessBonus/shopList?${query}`, { as: 'shopper' })
  await app.tap('正山小种')
  expect([app.route, app.query]).toEqual(['/plugins/pages/goods/detail', { proId: '3' }])
})
