import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { pageStack } from '@/platform/pages'
import { fillAddress, payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { giftPackageApi } from './api'

const folder = '/customAddons/PriceDifferenceGiftPackage'
const home = '/plugins/CloudStock/index'

async function more(app: OpenApp, label: string, times: number) {
  for (let time = 0; time < times; time += 1) {
    app.find(label).querySelector<HTMLElement>('.van-stepper__plus')?.click()
    await app.settle()
  }
}

it.each([[home], [`${folder}/index`]])(
  'from %s: is chosen, sent to a new address, ordered once, and leads to the cloud stock',
  async (start) => {
    const app = await openApp(start, { as: 'shopper' })
    const { user_id } = demoPeople.shopper
    for (const { id } of app.mall.of(addresses).of(user_id)) app.mall.of(addresses).remove(user_id, id)

    await app.open(`${folder}/index`)
    await app.tap('新手进货礼包')
    await more(app, '五常稻花香大米自提', 1)
    expect(app.text).toContain('再买451.07元，即可满足礼包金额条件')
    await more(app, '五常稻花香大米云仓', 10)
    await app.tap('去支付')
    expect(app.route).toBe(`${folder}/choose/index`)
    await app.tap('去支付')
    expect(app.text).toContain('自提x1 云仓x10')

    await app.tap('去支付')
    expect(app.text).toContain('请选择地址')
    expect(app.mall.callsOf(giftPackageApi.create)).toEqual([])
    await app.tap('请先添加地址')
    await fillAddress(app)
    await app.tap('去支付')
    // The cashier is left: the order stays, and is paid by the next tap.
    await app.tap('关闭')
    await app.tap('离开')
    await app.tap('去支付')
    await payFromBalance(app, '546.23')
    expect(app.route).toBe(`${folder}/pay/paysuccess`)
    expect(app.mall.callsOf(giftPackageApi.create).map(({ query }) => query)).toMatchObject([
      { receiver_name: '王五', receiver_mobile: '13900000005', address_id: expect.any(Number) },
    ])

    await app.back()
    expect(app.route).toBe(home)
    expect(pageStack().open.filter(({ address }) => address.route === home)).toHaveLength(1)
    await app.tap('我的提货单')
    expect(app.text).toMatch(/待发货 五常稻花香大米 x1 /)
  },
)

it.each([
  ['has been paid meanwhile', true, '已支付成功'],
  ['may still be paid', false, '还没有支付结果'],
])('isn’t bought twice unasked after a reload, when the first one %s', async (_, isPaid, words) => {
  const app = await openApp(`${folder}/choose/index?id=1`, { as: 'shopper' })
  await more(app, '五常稻花香大米云仓', 11)
  await app.tap('去支付')
  await app.tap('去支付')
  await app.tap('去支付')
  await payUnheard(app)
  await app.reload()
  if (isPaid) payLate(app)
  await app.tap('去支付')
  expect(app.text).toContain(words)
  expect(app.mall.callsOf(giftPackageApi.create)).toHaveLength(1)
})

it('counts to the cent, throws out what is ticked, and needs no address for the warehouse', async () => {
  const rice = { goods_id: 1, goods_name: '大米', cover_pic: '', price: '0.10', stock: 9 }
  answer(giftPackageApi.goods, () => ({ price: '0.30', list: [rice] }))
  answer(giftPackageApi.preview, ({ goods_ids }) => ({
    is_show_address: true,
    list: goods_ids.map((line) => ({ ...rice, ...line })),
    shipping_fee: '0.00',
    pay_money: '0.30',
  }))
  const app = await openApp(`${folder}/choose/index?id=1`, { as: 'shopper' })
  await more(app, '大米云仓', 3)
  expect(app.text).toContain('已满足礼包金额条件')
  await app.tap('去支付')
  await app.tap('去支付')
  expect(app.text).toContain('云仓x3')
  expect(app.has('请先添加地址')).toBe(false)
  await app.back()
  await app.tap('已选商品')
  await app.tap('全选')
  await app.tap('删除')
  expect(app.text).toContain('再买0.3元')
})

it('goes to the address that was chosen, whichever the mall names with the price', async () => {
  const line = { goods_id: 3, goods_name: '正山小种', cover_pic: '', price: '500.00' }
  const app = await openApp(home, { as: 'shopper' })
  const [usual, other] = app.mall.of(addresses).of(demoPeople.shopper.user_id)
  answer(giftPackageApi.preview, ({ goods_ids }) => ({
    is_show_address: 1,
    address_info: usual,
    list: goods_ids.map((pieces) => ({ ...line, ...pieces })),
    shipping_fee: '8.00',
    pay_money: '508.00',
  }))
  answer(giftPackageApi.create, () => ({ transaction: { trade_no: 'T1', trade_id: 1, order_ids: [] } }))
  const order = { price_difference_gift_package_id: 1, goods_ids: [{ goods_id: 3, self_pickup_num: 1 }] }
  await app.open(`${folder}/order_details/index?data=${encodeURIComponent(JSON.stringify(order))}`)
  await app.tap(usual?.detail ?? '')
  await app.tap(`${other?.province}${other?.city}${other?.district}${other?.detail}`)
  expect(app.text).toContain(other?.detail)
  await app.tap('去支付')
  expect(app.mall.callsOf(giftPackageApi.create)[0]?.query).toMatchObject({
    address_id: other?.id,
    receiver_name: other?.name,
  })
  expect(app.has('收银台')).toBe(true)
})
