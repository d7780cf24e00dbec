import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { memberCards } from '@mall/stock/orders/memberCards'
import { logIn, payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { demoPeople } from '@mall/stock/people/people'
import { cardRightsApi } from './api'
import { cardValidity, faceValidity, subCardsLeft } from './cardTerms'
import { ExpireType } from './records'

const folder = '/customAddons2/CardRights'
const { shopper } = demoPeople

it('sells a card to somebody new who has scanned the code at the store', async () => {
  const app = await openApp(`${folder}/MerchantList/detail?scene=1-0`)
  expect(app.has('立即咨询')).toBe(false)
  expect(localStorage.getItem('pid')).toContain(String(demoPeople.promoter.user_id))
  await app.tap('新客体验卡')
  await app.tap('立即购买')
  await logIn(app, shopper.mobile)
  expect(app.route).toBe(`${folder}/MerchantDesks/orderSubmit`)
  await app.tap('去支付')
  await payFromBalance(app, '99.00')
  expect(app.route).toBe(`${folder}/PersonalCard/index`)
  const [order] = app.mall.callsOf(cardRightsApi.createOrder)
  expect(order?.query).toEqual({ id: 4, num: 1, merchant_id: 1, order_type: 1 })
  expect(app.mall.of(memberCards).main[0]).toMatchObject({
    userId: shopper.user_id,
    merchantId: 1,
    card: { id: 4 },
  })
})

it('shows the way to the store to whoever comes by the list', async () => {
  const app = await openApp(`${folder}/MerchantList/index`, { as: 'shopper' })
  await app.wait(500)
  await app.tap('武林广场')
  const asked = app.mall.callsOf(cardRightsApi.getMerchantList).map(({ query }) => query.latitude)
  expect(asked).toEqual(['', '30.2768'])
  await app.type('请输入商家名称', '推拿')
  await app.tap('搜索')
  expect(app.text).not.toContain('素语养肤馆')
  await app.tap('和畅推拿堂')
  await app.tap('服务')
  await app.tap('头皮清洁养护')
  expect(app.text).not.toMatch(/购买方式|立即购买/)
  await app.wait(500)
  await app.tap('取消')
  await app.tap('请到店扫码下单，立即导航')
  expect(app.has('打开地图')).toBe(true)
})

it('takes a service with the card that is ticked', async () => {
  const app = await openApp(`${folder}/MerchantList/serviceDetail?id=1&merchantId=1&isQrCode=1`, {
    as: 'shopper',
  })
  await app.wait(500)
  await app.tap('取消')
  const order = async () => {
    await app.tap('立即购买')
    const { main_card_id, sub_card_id } = app.query ?? {}
    await app.back()
    return [main_card_id, sub_card_id]
  }
  await app.tap('子卡')
  document.querySelector<HTMLElement>('.van-popup__close-icon')?.click()
  await app.settle()
  expect(app.find('主卡').closest('.van-cell')?.querySelector('.van-icon-checked')).toBeTruthy()
  expect(await order()).toEqual(['1', ''])
  await app.tap('子卡')
  await app.tap('年度养护主卡(子卡ID: 71)')
  expect(await order()).toEqual(['', '71'])
})

it('asks for a card before a service is ordered without one', async () => {
  const app = await openApp(`${folder}/MerchantList/serviceDetail?id=1&merchantId=5&isQrCode=1`, {
    as: 'shopper',
  })
  await app.tap('立即购买')
  expect(app.text).toContain('请选择购买方式')
})

it.each([
  ['a card', { id: 2, order_type: 1 }, { current: '1' }],
  ['a service', { id: 3, order_type: 2, sub_card_id: 71 }, { current: '1', orderCurrent: '1' }],
])('pays the order of %s whose reply was lost, and makes no other', async (_, query, list) => {
  const app = await openApp(`${folder}/MerchantList/index`, { as: 'shopper' })
  await app.open(`${folder}/MerchantDesks/orderSubmit`, { merchantId: 1, ...query })
  app.mall.loseReply(cardRightsApi.createOrder)
  await app.tap('去支付')
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.mall.callsOf(cardRightsApi.createOrder)).toHaveLength(1)
  expect(app.route).toBe(`${folder}/PersonalCard/index`)
  expect(app.query).toEqual(list)
})

it('takes a free service once, though the reply got lost', async () => {
  const free = { name: '头皮清洁养护', price: '138.00' }
  const merchant_name = '素语养肤馆'
  answer(cardRightsApi.getOrderPreview, () => ({ merchant_name, list: [free], total_price: '0.00' }))
  answer(cardRightsApi.createOrder, () => ({}))
  answer(cardRightsApi.getPersonalServiceOrderList, () => {
    const order = { id: 9, order_no: 'QH9', order_status: 1, price: '138.00', discount_quota: '138.00' }
    const merchant = { id: 1, merchant_name }
    return { list: [{ ...order, merchant, service_snapshot: free }], page_count: 1 }
  })
  const service = { id: 2, merchantId: 1, order_type: 2, main_card_id: 1 }
  const app = await openApp(`${folder}/MerchantList/index`, { as: 'shopper' })
  await app.open(`${folder}/MerchantDesks/orderSubmit`, service)
  app.mall.loseReply(cardRightsApi.createOrder)
  await app.tap('去支付')
  await app.tap('去支付')
  expect(app.mall.callsOf(cardRightsApi.createOrder)).toHaveLength(1)
  expect([app.route, app.has('订单已提交')]).toEqual([`${folder}/PersonalCard/index`, true])
})

it.each([
  [{ expire_type: ExpireType.days, expire_day: 30 }, '购买后30日内有效', '购买后30日内有效'],
  [{ expire_type: ExpireType.days }, '购买后0日内有效', '购买后0日内有效'],
  [{ expire_type: ExpireType.dates, begin_at: '2027-01-01' }, '有效期：2027-01-01至', '2027-01-01至--有效'],
  [{ expire_type: 0 }, '', '购买后0日内有效'],
])('says how long %j is good for', (card, onFace, inTerms) => {
  expect([faceValidity(card), cardValidity(card)]).toEqual([onFace, inTerms])
})

it('counts the sub cards that are left', () => {
  expect(subCardsLeft({ sub_card_number: '3', send_sub_card_number: 1 })).toBe(2)
})
