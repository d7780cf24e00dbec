import { describe, expect, it } from 'vitest'
import { pickedLines } from '@/editions/cloudStock/pickedLines'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { userStock } from '@mall/stock/orders/userStock'
import { mallApi } from '@/utils/api'
import { paymentApi } from '@/utils/phone/pay'
import { payFromBalance, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { cloudStockThreeApi, SendStatus, type CstPickOrder } from './api'

const folder = '/customAddons2/CloudStockThree'
const { user_id } = demoPeople.shopper
const tea = 3
const held = (app: OpenApp, goodsId = tea) => app.mall.of(userStock).count(user_id, goodsId)
const open = (page: string) => openApp(`${folder}/${page}`, { as: 'shopper' })

async function press(app: OpenApp, goods: string, side: 'plus' | 'minus' = 'plus') {
  app.find(`${goods}数量`).querySelector<HTMLElement>(`.van-stepper__${side}`)?.click()
  await app.settle()
}

it('keeps the mall’s order of goods, those without a place at 0, and equal ones together', () => {
  const goods = (...places: [name: string, sort?: number | string | null][]) => ({
    goods_details: places.map(([goods_name, sort]) => ({
      goods_name,
      sort,
      pic_url: '',
      goods_price: 1,
      num: 1,
    })),
  })
  const group = {
    1: goods(['late', '9'], ['five', 5]),
    2: goods(['five too', '5'], ['no place'], ['odd', 'x']),
    3: goods(['first', -1]),
    4: goods(),
    5: {},
  }
  const lines = pickedLines([{ goods: group }])
  expect(lines.map(({ goods_name }) => goods_name)).toEqual([
    'first',
    'no place',
    'odd',
    'five too',
    'five',
    'late',
  ])
})

describe('having goods sent', () => {
  it('takes them out of the stock, pays a part of the freight, and ends on the home page', async () => {
    const app = await open('index')
    expect(app.text).toContain('运费金 35.00')
    await app.tap('我的库存', 1)
    await app.tap('提货')
    await app.type('请填写提货数量', '2')
    await app.type('货品备注', '轻放 & 防潮')
    await app.tap('确定')
    expect(app.text).toContain('运费 ￥8.00 运费抵扣 ￥3.00')
    await app.tap('确定')
    await app.press('123456')
    await app.tap('余额支付')
    await app.tap('确认支付 ￥5.00')
    expect(app.text).toContain('提货成功')
    await app.back()
    expect(app.text).toContain('拥有数量：26')
    expect(app.mall.of(userStock).pickUps[0]).toMatchObject({ remark: '轻放 & 防潮', status: 0 })
    await app.back()
    expect(app.route).toBe(`${folder}/index`)
    expect(app.text).toContain('运费金 32.00')
  })

  it('sends them to the chosen address, also when the usual one is told late', async () => {
    const app = await open('MyInventory/inventory')
    const tellUsual = app.mall.hold(mallApi.user.address)
    await app.tap('提货')
    await app.tap('请选择提货地址')
    await app.tap('林建国')
    tellUsual()
    await app.type('请填写提货数量', '2')
    await app.tap('确定')
    expect(app.route).toBe(`${folder}/preview-of-delivery-order`)
    expect(app.text).toContain('林建国')
  })

  it('shows no other address than the one that they are being sent to', async () => {
    const app = await open('MyInventory/inventory')
    await app.tap('提货')
    await app.type('请填写提货数量', '2')
    await app.tap('确定')
    const order = app.mall.hold(cloudStockThreeApi.pickUp)
    await app.tap('确定')
    await app.press('123456')
    await app.tap('文三路 478 号青禾公寓 2 幢 1203 室')
    expect(app.has('订单已提交，不能再修改')).toBe(true)
    order()
    await app.settle()
    expect(app.has('收银台')).toBe(true)
    await app.browserBack()
    await app.browserBack()
    // The order has taken two of them, also unpaid.
    expect(app.text).toContain('拥有数量：26')
  })

  it('tells who has gone back before the mall has answered that they are ordered', async () => {
    const app = await open('MyInventory/inventory')
    await app.tap('提货')
    await app.type('请填写提货数量', '2')
    await app.tap('确定')
    const order = app.mall.hold(cloudStockThreeApi.pickUp)
    await app.tap('确定')
    await app.press('123456')
    await app.back()
    order()
    await app.settle()
    expect(app.text).toContain('订单已提交')
  })

  it('sends a batch in the order in which it was ticked', async () => {
    const app = await open('MyInventory/BatchPickup/batch-pickup')
    await app.tap('全选')
    await app.tap('全选')
    await app.tap('提货')
    expect(app.text).toContain('请选择要提货的商品')
    await app.tap('选择316 不锈钢保温杯')
    await app.tap('选择正山小种 松烟香')
    await press(app, '316 不锈钢保温杯')
    await app.type('请输入备注信息', '一起寄')
    await app.tap('提货')
    expect(app.mall.callsOf(cloudStockThreeApi.setCart).map(({ query }) => query.list)).toEqual([
      [
        { goods_id: 49, num: 2 },
        { goods_id: tea, num: 2 },
      ],
    ])
    expect(app.text).toMatch(/保温杯 .*正山小种/)
    await app.tap('确定')
    await app.press('123456')
    expect(app.mall.of(userStock).pickUps[0]).toMatchObject({ remark: '一起寄', lines: { length: 2 } })
    await app.browserBack()
    await app.browserBack()
    await app.tap('提货')
    expect(app.text).toContain('请选择要提货的商品')
  })

  it('keeps a number that is changed while the batch is loaded anew', async () => {
    const app = await open('MyInventory/BatchPickup/batch-pickup')
    await app.tap('全选')
    await app.tap('全选')
    await app.tap('选择正山小种 松烟香')
    await app.tap('提货')
    const cart = app.mall.hold(cloudStockThreeApi.cart)
    await app.back()
    await press(app, '正山小种 松烟香')
    cart()
    await app.settle()
    // Nor does it go when somebody is led away, such as to the login, before the mall has heard of it.
    await app.open(`${folder}/index`)
    await app.back()
    await app.tap('提货')
    expect(app.mall.callsOf(cloudStockThreeApi.setCart).map(({ query }) => query.list)).toEqual([
      [{ goods_id: tea, num: 2 }],
      [{ goods_id: tea, num: 3 }],
    ])
  })

  it.each([
    ['is empty', (): CstPickOrder[] => []],
    ['has only those from before', (orders: CstPickOrder[]) => orders],
  ])('isn’t paid because the mall’s list of orders %s', async (_, listed) => {
    const app = await open('MyInventory/inventory')
    await app.tap('提货')
    await app.type('请填写提货数量', '2')
    await app.tap('确定')
    const before = await cloudStockThreeApi.orders({ page: 1, status: '-1' })
    await app.tap('确定')
    await app.press('123456')
    const old = before.list.map((order) => ({ ...order, send_status: SendStatus.completed }))
    answer(cloudStockThreeApi.orders, () => ({ ...before, list: listed(old) }))
    await payUnheard(app, '5.00')
    expect([app.has('请确认支付是否已完成'), app.text.includes('提货成功')]).toEqual([true, false])
  })

  it('tells on a page of its own why the mall sends nothing', async () => {
    const app = await open('MyInventory/inventory')
    await app.tap('提货')
    await app.type('请填写提货数量', '99')
    await app.tap('确定')
    await app.tap('确定')
    await app.press('123456')
    expect(app.route).toBe(`${folder}/payment-status`)
    expect(app.text).toBe(' 正山小种 松烟香库存不足 返回 ')
    expect(held(app)).toBe(28)
  })
})

describe('the orders', () => {
  it('are paid or cancelled, with goods and freight coming back', async () => {
    const app = await open('delivery-order')
    await app.tap('待付款')
    await app.tap('重新支付')
    await payFromBalance(app, '13.00')
    await app.tap('待付款')
    expect(app.text).toContain('暂无提货单数据')
    await app.tap('待发货')
    await app.tap('取消提货')
    await app.tap('确定')
    expect(app.text).toContain('取消提货成功')
    expect(app.mall.of(userStock).pickUps[0]?.status).toBe(4)
    expect(app.mall.of(userStock).fee(user_id)).toBe(3800)
  })

  it('offer what the mall allows', async () => {
    const order = { order_no: '', details: [], address: '', name: '', mobile: '', created_at: '' }
    answer(cloudStockThreeApi.orders, () => ({
      list: [0, 5].map((send_status) => ({ ...order, id: send_status + 1, send_status })),
      page_count: 1,
      hide_addr_btn: 2,
      hide_cancel_btn: 1,
    }))
    const app = await open('delivery-order')
    for (const words of ['取消提货', '修改地址', '确认收货']) expect(app.has(words)).toBe(false)
    expect(app.has('查看物流')).toBe(true)
  })
})

describe('exchanging goods', () => {
  async function choose() {
    const app = await open('MyInventory/replacement?goods_id=3')
    await app.tap('去支付')
    expect(app.text).toContain('请选择置换商品')
    await press(app, '亚麻立领衬衫')
    await press(app, '316 不锈钢保温杯')
    await app.tap('去支付')
    return app
  }

  it('gives pieces for other goods, never more than there are', async () => {
    answer(cloudStockThreeApi.exchangeOffer, () => ({
      goods: { goods_name: '茶', cover_pic: '', num: 2 },
      list: [1, 2].map((id) => ({
        id,
        goods_name: `杯${id}`,
        cover_pic: '',
        num: 0,
        price: id === 1 ? '0.1' : 'x',
      })),
    }))
    const app = await open('MyInventory/replacement?goods_id=3')
    for (const cup of ['杯1', '杯1', '杯1', '杯2']) await press(app, cup)
    expect(app.text).toContain('合计： ￥ 0 .20')
    await press(app, '杯1', 'minus')
    await press(app, '杯2')
    await press(app, '杯2')
    app.mall.loseReply(cloudStockThreeApi.exchange)
    await app.tap('去支付')
    expect(app.mall.callsOf(cloudStockThreeApi.exchange).map(({ query }) => query.list)).toEqual([
      [
        { goods_id: 1, num: 1 },
        { goods_id: 2, num: 1 },
      ],
    ])
    // What was chosen stays, and isn't taken twice.
    await app.tap('去支付')
    expect(app.text).toContain('刚才提交时网络异常')
  })

  it('costs what was chosen when it was ordered', async () => {
    const app = await open('MyInventory/replacement?goods_id=3')
    await press(app, '亚麻立领衬衫')
    const order = app.mall.hold(cloudStockThreeApi.exchange)
    await app.tap('去支付')
    await press(app, '316 不锈钢保温杯')
    order()
    await app.settle()
    expect(app.text).toContain('确认支付 ￥70.50')
  })

  it('is given up with the cashier, and can be tried again', async () => {
    const app = await choose()
    expect(held(app)).toBe(26)
    await app.tap('关闭')
    expect(app.text).toContain('支付失败')
    expect(held(app)).toBe(28)
    await app.back()
    await app.tap('去支付')
    await payFromBalance(app, '71.00')
    expect(app.route).toBe(`${folder}/MyInventory/inventory`)
    expect(held(app, 49)).toBe(22)
  })

  it('gives pieces back before others are taken, when it couldn’t be given up at first', async () => {
    const app = await choose()
    app.mall.refuseNext(cloudStockThreeApi.cancelExchange, '系统繁忙')
    await app.tap('关闭')
    expect([app.text, app.has('商品置换')]).toEqual([expect.stringContaining('系统繁忙'), true])
    expect(held(app)).toBe(26)
    await app.tap('去支付')
    expect(app.has('收银台')).toBe(true)
    expect(held(app)).toBe(26)
  })

  it('stays when it was paid in another app', async () => {
    const app = await choose()
    answer(paymentApi.verify, () => null)
    await app.tap('关闭')
    expect(app.route).toBe(`${folder}/MyInventory/inventory`)
    expect(app.mall.callsOf(cloudStockThreeApi.cancelExchange)).toEqual([])
  })
})

it('lists what has come and gone by goods and direction', async () => {
  const app = await open('MyInventory/inventory-detail')
  expect(app.text).toContain('+2 库存变动原因 置换转入')
  await app.type('请输入商品名称', '正山')
  await app.tap('库存减少')
  expect(app.text).not.toMatch(/\+\d|亚麻/)
  expect(app.text).toContain('-2 库存变动原因 置换转出')
  const asked = app.mall.callsOf(cloudStockThreeApi.stockChanges).map(({ query }) => query)
  expect(asked[0]).toMatchObject({ date: '', type: 'all', keyword: '' })
})
