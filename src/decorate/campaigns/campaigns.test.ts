/*
 * Checks how campaign goods are turned into ids, addresses and cards. Most cases call one helper
 * with plain objects and compare the exact result; the cases on picked goods also open a decorated
 * page in the test app and tap through to the campaign. Addresses are compared as whole strings,
 * so the order and encoding of query parameters count too.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { decoratedPages } from '@mall/decoration'
import { block, goodsLink, nav } from '@mall/decoration/block'
import { campaignId } from '@mall/stock/campaigns/campaignIds'
import { catalogue } from '@mall/stock/goods/goods'
import { openApp } from '@tests/kit'
import { campaignOf } from '../picked'
import { isOver, lookOf } from './look'
import { presaleCard } from './presale'
import { activityIds, seckillPage, seckillRows } from './seckill'
import { subscriptionPage } from './subscription'

describe('a block of flash sales', () => {
  const picked = {
    goods: [{ params: { goods_id: 8, id: 21 } }, { params: { activityId: 5, id: 6 } }, { params: {} }],
  }
  // Ids keep the type they were written in: '[5,9]' parses to numbers, while '5' parses to no list
  // and is split into the text '5'. The gap in '5,,9' is dropped. An empty setting, '' or '[]',
  // gives way to the next source, at last to the picked goods, where 21 comes from id, 5 from
  // activityId, and {} adds nothing.
  it.each([
    ['a list', { activity_id: [3, 7] }, [3, 7]],
    ['one number', { activity_id: 5 }, [5]],
    ['text with commas', { activity_ids: '5,,9' }, ['5', '9']],
    ['the text of a list', { activity_ids: '[5,9]' }, [5, 9]],
    ['the text of a number', { activity_ids: '5' }, ['5']],
    ['an empty setting beside another', { activity_id: '', activity_ids: '4' }, ['4']],
    ['none', { activity_id: '[]', ...picked }, [21, 5]],
  ])('knows its sales from %s', (_, data, ids) => {
    expect(activityIds(data)).toEqual(ids)
  })

  const row = { goods_id: 8 }
  // The outer brackets of each case are the argument list of it.each, so the replies are [row], {
  // list: [row] }, [[row]] and [{ list: [row] }].
  it.each([[[row]], [{ list: [row] }], [[[row]]], [[{ list: [row] }]]])('finds the goods in %j', (reply) => {
    expect(seckillRows(reply)).toEqual([row])
  })
  it.each([[null], [{}], ['closed']])('finds none in %j', (reply) => expect(seckillRows(reply)).toEqual([]))

  const page = '/plugins/pages/goods/detail?proId=8&marketing_type=Seckill'
  // The sale travels as JSON inside the params query value, so it is encoded once more than the
  // rest of the address.
  const inSale = (id: number) => `${page}&params=${encodeURIComponent(`{"activity_id":${id}}`)}`
  // A route wins over everything. With goods_id 8 beside it, id 21 is the sale, and an explicit
  // activity_id 4 beats it; an id standing alone is the goods itself, so { id: 8 } opens without a
  // sale.
  it.each([
    ['its own route', { route: '/a', goods_id: 8 }, '/a'],
    ['its sale', { goods_id: 8, id: 21, activity_id: 4 }, inSale(4)],
    ['the sale that its record is', { goods_id: 8, id: 21 }, inSale(21)],
    ['no sale', { id: 8 }, page],
    ['nothing', {}, ''],
  ])('opens a goods by %s', (_, goods, address) => expect(seckillPage(goods)).toBe(address))
})

describe('a picked goods', () => {
  const ids = { activity_id: 4, activityId: 5, active_id: 6, id: 12, goods_id: 12 }
  // The order is activity_id, activityId, active_id, id; a key that is undefined is passed over,
  // and goods_id is never taken for a campaign.
  it.each([
    [ids, 4],
    [{ ...ids, activity_id: undefined }, 5],
    [{ id: 12, active_id: 6 }, 6],
    [{ id: 12 }, 12],
  ])('of %j belongs to campaign %i', (goods, campaign) => expect(campaignOf(goods)).toBe(campaign))

  // The last column is the query key under which the campaign id must arrive; the presale page
  // expects it as id, the others as active_id.
  it.each([
    ['group-goods', '立即参团', '/plugins/group_buy/goodsDetail', 'active_id'],
    ['bargain-goods', '立即砍价', '/plugins/bargain/goodsDetail', 'active_id'],
    ['presale-goods', '付定金', '/plugins1/earnest/presellDetail', 'id'],
    ['subscribe-goods', '立即预约', '/plugins/pages/goods/detail', 'active_id'],
  ] as const)(
    'on a block of type %s shows its price and opens its campaign',
    async (type, button, page, key) => {
      // This mall only lends its catalogue for building the link; the app runs on the second one
      // below.
      const { route, title, params } = goodsLink(new Mall().of(catalogue).find(12))
      const goods = [{ route, title, params: { ...params, goods_id: 12, activity_id: campaignId(12) } }]
      const mall = new Mall()
      // Replaced before the app opens, so that the page consists of a nav and the one block under
      // test.
      mall.of(decoratedPages).diy_page = () => [nav({}), block(type, { goods })]
      const app = await openApp('/plugins/pages/diy_page/detail', { as: 'shopper', mall })
      expect(app.text).toMatch(/￥ ?499/)
      await app.tap(button)
      // Query values are text, hence String around the id.
      expect([app.route, app.query?.[key]]).toEqual([page, String(campaignId(12))])
      expect(app.text).toContain('珐琅铸铁炖锅')
    },
  )
})

// The same ids go into each case and only the kind differs: a service leaves goods_id and store_id
// out of its address, and the mall's goods carry active_id twice, in the query and in params.
it.each([
  ['a service', { type: 2 }, '/plugins1/Subscribe/detail?id=5&from=SubscribeGoods'],
  [
    'store goods',
    { type: 1, goods_type: 2 },
    '/plugins2/Store/store/storeDetail?store_id=3&goods_id=8&active_id=5&from=SubscribeStoreGoods',
  ],
  [
    "the mall's goods",
    { type: 1 },
    `/plugins/pages/goods/detail?proId=8&marketing_type=Subscribe&active_id=5&params=${encodeURIComponent('{"active_id":5,"from":"SubscribeGoods"}')}`,
  ],
])('%s is reserved on a page of its own', (_, kind, address) => {
  expect(subscriptionPage({ active_id: 5, goods_id: 8, store_id: 3, ...kind })).toBe(address)
})

it.each([
  ['2027-01-01 09:59:59', true],
  ['2027-01-01 10:00:01', false],
  [undefined, false],
  ['', false],
])('a sale until %s is over at ten: %s', (end, over) => {
  // Month 0 is January, so the clock stands at ten in the morning, one second from either end
  // time. A sale without an end is never over.
  expect(isOver(end, new Date(2027, 0, 1, 10).getTime())).toBe(over)
})

// Text is read as a number; a missing or unknown look falls back to rows, 1.
it.each([
  [3, 3],
  ['2', 2],
  [undefined, 1],
  [9, 1],
])('look %s is %i', (typeIndex, look) => expect(lookOf({ typeIndex })).toBe(look))

describe('a presale card', () => {
  // No app is mounted here, and a store used outside one needs an active Pinia; each test gets a
  // fresh one.
  beforeEach(() => setActivePinia(createPinia()))
  const goods = { title: '新米', price: '69.90', presale_price: '59.90', virtual_payment_num: 12 }

  it('shows the lines that the mall has chosen, in its colours', () => {
    const card = presaleCard(goods, {
      showContent: [
        { label: 4, color: '#123' },
        { label: 5, color: '#456' },
      ],
    })
    // Labels 4 and 5 are the presale price and the buyers. toMatchObject compares the length of
    // arrays, so this also proves that the note with the ordinary price, label 3, is gone.
    expect(card).toMatchObject({
      price: '59.90',
      priceColor: '#123',
      notes: [{ text: '12人付款', color: '#456' }],
    })
    expect(card.title).toBeUndefined()
  })

  it('shows them all where nothing is chosen, with its badge', () => {
    // Without showContent each line counts as chosen and has no colour; the buyers come before the
    // ordinary price.
    expect(presaleCard(goods, { isShowHot: true, hotName: '热卖' })).toMatchObject({
      title: '新米',
      badge: '热卖',
      notes: [{ text: '12人付款' }, { text: '商品售价￥69.90' }],
    })
  })
})
