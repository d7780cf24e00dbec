import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it } from 'vitest'
import { isOver, lookOf } from './look'
import { presaleCard } from './presale'
import { activityIds, seckillPage, seckillRows } from './seckill'
import { subscriptionPage } from './subscription'

describe('a block of flash sales', () => {
  const picked = {
    goods: [{ params: { goods_id: 8, id: 21 } }, { params: { activityId: 5, id: 6 } }, { params: {} }],
  }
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
  it.each([[[row]], [{ list: [row] }], [[[row]]], [[{ list: [row] }]]])('finds the goods in %j', (reply) => {
    expect(seckillRows(reply)).toEqual([row])
  })
  it.each([[null], [{}], ['closed']])('finds none in %j', (reply) => expect(seckillRows(reply)).toEqual([]))

  const page = '/plugins/pages/goods/detail?proId=8&marketing_type=Seckill'
  const inSale = (id: number) => `${page}&params=${encodeURIComponent(`{"activity_id":${id}}`)}`
  it.each([
    ['its own route', { route: '/a', goods_id: 8 }, '/a'],
    ['its sale', { goods_id: 8, id: 21, activity_id: 4 }, inSale(4)],
    ['the sale that its record is', { goods_id: 8, id: 21 }, inSale(21)],
    ['no sale', { id: 8 }, page],
    ['nothing', {}, ''],
  ])('opens a goods by %s', (_, goods, address) => expect(seckillPage(goods)).toBe(address))
})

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
  expect(isOver(end, new Date(2027, 0, 1, 10).getTime())).toBe(over)
})

it.each([
  [3, 3],
  ['2', 2],
  [undefined, 1],
  [9, 1],
])('look %s is %i', (typeIndex, look) => expect(lookOf({ typeIndex })).toBe(look))

describe('a presale card', () => {
  beforeEach(() => setActivePinia(createPinia()))
  const goods = { title: '新米', price: '69.90', presale_price: '59.90', virtual_payment_num: 12 }

  it('shows the lines that the mall has chosen, in its colours', () => {
    const card = presaleCard(goods, {
      showContent: [
        { label: 4, color: '#123' },
        { label: 5, color: '#456' },
      ],
    })
    expect(card).toMatchObject({
      price: '59.90',
      priceColor: '#123',
      notes: [{ text: '12人付款', color: '#456' }],
    })
    expect(card.title).toBeUndefined()
  })

  it('shows them all where nothing is chosen, with its badge', () => {
    expect(presaleCard(goods, { isShowHot: true, hotName: '热卖' })).toMatchObject({
      title: '新米',
      badge: '热卖',
      notes: [{ text: '12人付款' }, { text: '商品售价￥69.90' }],
    })
  })
})
