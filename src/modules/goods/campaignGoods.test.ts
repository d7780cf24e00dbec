import { expect, it } from 'vitest'
import { groupRushApi } from '@/routes/plugins1/GroupRush/api'
import { mallApi } from '@/utils/api'
import { localCartApi } from '@/utils/api/localShops'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { catalogue } from '@mall/stock/goods/goods'
import { goodsRecord, goodsRow } from '@mall/stock/goods/goodsReplies'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { defineGoodsList } from './defineGoodsList'
import { defineGoodsPage } from './defineGoodsPage'
import type { Sale } from './sale'

const submitPage = '/plugins/pages/order/submit'

it('leads from a campaign’s list to the group that an order joins', async () => {
  const app = await openApp('/plugins1/GroupRush/index', { as: 'shopper' })
  await app.tap('立即拼团')
  expect(app.query).toEqual({ activity_id: '1', group_owner_id: '77' })
  expect(app.text).toContain('加入周启航的团')
  await app.tap('立即拼团')
  await app.tap('2.5kg')
  await app.tap('立即拼团')
  expect([app.route, app.query?.key]).toEqual([submitPage, 'group_rush'])
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ activity_id: 1, group_owner_id: 77, num: 1 })
  expect(app.text).toContain('￥48.93')
})

it('skips the gaps of a list, and shows none of its head without pictures', async () => {
  const gap = null
  answer(groupRushApi.activities, () => ({ list: [gap], banner: [] }))
  const app = await openApp('/plugins1/GroupRush/index')
  expect(app.text.trim()).toBe('团购专区 没有更多了')
})

/** A goods page whose foot has just this. */
async function openPageWith(sales: () => Sale[] | string, as?: 'shopper') {
  const { tea } = coreApi('test/v1', { tea: get<{}, ReturnType<typeof goodsRecord>>('tea') })
  answer(tea, (_, visit) => goodsRecord(visit.of(catalogue).find(1), visit))
  const page = defineGoodsPage({ load: tea, sales })
  return openApp('/test/tea', { as, pages: { '/test/tea': async () => ({ default: page }) } })
}

it('says why nothing can be bought, in the foot or at the tap, before it asks anybody to log in', async () => {
  let app = await openPageWith(() => '未开始')
  await app.tap('未开始')
  expect(app.has('数量')).toBe(false)

  app = await openPageWith(() => [{ name: '立即购买', refusal: '您不符合活动参与条件！' }])
  await app.tap('立即购买')
  expect(app.text).toContain('您不符合活动参与条件！')
  expect(app.route).toBe('/test/tea')
})

it('asks for a specification, unless the campaign has words of its own for none', async () => {
  let app = await openPageWith(() => [{ name: '立即购买' }])
  expect(app.text).toContain('选择 请选择规格与数量')
  app = await openApp('/plugins/group_buy/goodsDetail?active_id=5001')
  expect(app.text).toContain('已选 默认')
})

it('keeps a choice open that the page’s own cart refuses', async () => {
  const { add } = coreApi('test/v1', { add: get<{ attr_id: number }, null>('cart/add') })
  answer(add, () => null)
  const app = await openPageWith(() => [{ name: '加入活动购物车', take: (choice) => add(choice) }], 'shopper')
  app.mall.refuseNext(add, '活动已满')
  await app.tap('加入活动购物车')
  await app.tap('50g 罐装')
  await app.tap('加入活动购物车')
  expect(app.text).toContain('活动已满')
  await app.tap('加入活动购物车')
  expect(app.has('数量')).toBe(false)
  expect(app.mall.callsOf(add).map(({ query }) => query.attr_id)).toEqual(['101', '101'])
})

it('puts nothing twice into a cart of another seller because a reply got lost', async () => {
  const app = await openApp('/customDesigns/Pelindor/goodsDetail?goods_id=3&store_id=301', { as: 'shopper' })
  app.mall.loseReply(localCartApi.add)
  await app.tap('加入购物车')
  await app.tap('100g 罐装')
  await app.tap('加入购物车')
  await app.tap('加入购物车')
  expect(app.text).toContain('购物车里已有1件，还要再加1件吗？')
  await app.tap('不加了')
  expect(app.mall.callsOf(localCartApi.add)).toHaveLength(1)
})

it('buys from the list itself, with the specifications that the add-on knows', async () => {
  const { list, detail } = coreApi('test/v1', {
    list: get<PageQuery, PageList<GoodsRow>>('list'),
    detail: get<{ goods_id: number }, ReturnType<typeof goodsRecord>>('detail'),
  })
  answer(list, (_, visit) => ({ list: [goodsRow(visit.of(catalogue).find(1), visit)] }))
  answer(detail, ({ goods_id }, visit) => goodsRecord(visit.of(catalogue).find(goods_id), visit))
  const page = defineGoodsList({
    title: '门店商品',
    list,
    card: ({ goods_name: title }) => ({ title }),
    button: ({ id }) => ({
      name: '购买',
      goods: { id },
      load: (goods) => detail({ goods_id: goods.id }),
      submitPage: `${submitPage}?pageSource=AreaPartner`,
    }),
  })
  const app = await openApp('/test/list', { pages: { '/test/list': async () => ({ default: page }) } })
  await app.tap('购买')
  await logIn(app, '13800000002')
  await app.tap('50g 罐装')
  await app.tap('购买', 1)
  expect([app.route, app.query?.pageSource]).toEqual([submitPage, 'AreaPartner'])
  expect(app.mall.callsOf(detail)).toHaveLength(1)
  expect(app.mall.callsOf(mallApi.goods.detail)).toHaveLength(0)
})
