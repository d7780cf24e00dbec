import { describe, expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { addresses } from '@mall/stock/people/addresses'
import { bills } from '@mall/stock/money/bills'
import { cloudStock } from '@mall/stock/orders/cloudStock'
import { demoPeople } from '@mall/stock/people/people'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { isAgentPickUpPaid } from '@/editions/cloudStock/pickUpPaid'
import { payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { pickUpCount, pickUpProblem, replenishProblem } from './batchRules'

const { user_id } = demoPeople.shopper
const tea = 3
const held = (app: OpenApp, goodsId = tea) => app.mall.of(cloudStock).shelf(user_id).get(goodsId)
const open = (page: string) => openApp(`/plugins/CloudStock/${page}`, { as: 'shopper' })

async function add(app: OpenApp, goods: string, times: number) {
  for (let time = 0; time < times; time += 1) {
    app.find(`${goods}数量`).querySelector<HTMLElement>('.van-stepper__plus')?.click()
    await app.settle()
  }
}

it('calls a pick-up neither paid nor unpaid that the mall doesn’t list', async () => {
  await open('index')
  answer(cloudStockApi.list, () => [] as never)
  await expect(isAgentPickUpPaid(63)).rejects.toThrow('in no list')
})

const lines = [
  { goods: { goods_name: '茶', weight: '0.5', min_replenish: 5 }, num: 3 },
  { goods: { goods_name: '锅', weight: 2 }, num: 1 },
]
it('counts a batch in pieces or by weight, and measures it', () => {
  const limit = { unit: 1, is_enable_order_num_limit: 1, limit_num: 3, unit_text: 'kg' }
  expect(pickUpCount(lines, limit)).toBe('3.500')
  expect(pickUpCount(lines)).toBe('4.000')
  expect(pickUpProblem(lines, limit)).toBe('超出最大可自提重量,最大可自提重量:3kg!')
  expect(pickUpProblem(lines, { ...limit, limit_num: '3.5' })).toBeUndefined()
  expect(pickUpProblem(lines, { ...limit, is_enable_order_num_limit: 0 })).toBeUndefined()
  expect(replenishProblem(lines)).toBe('商品 茶 的数量小于最低件数 5')
  expect(replenishProblem(lines.map((line) => ({ ...line, num: 0 })))).toBeUndefined()
})

describe('buying more', () => {
  it('costs less by the dozen, is ordered once and paid with one password, and shows its reduction', async () => {
    const app = await open('myInventory')
    await app.tap('补货')
    await app.tap('去支付')
    expect(app.text).toContain('数量不能为空')
    await app.type('请填写补货数量', '20')
    expect(app.text).toContain('最高减5元')
    await app.tap('去支付')
    await app.tap('关闭')
    await app.tap('去支付')
    await payFromBalance(app, '1078.00')
    expect(app.route).toBe('/plugins/CloudStock/replenish_order_detail')
    expect(app.text).toMatch(/订单金额 ￥1078.00 随机减 ￥\d/)
    expect(app.mall.callsOf(cloudStockApi.create).map(({ query }) => query)).toEqual([
      { goods_id: tea, number: 20, pay_money: '1078.00' },
    ])
    await app.back()
    expect(held(app)).toBe(80)
    expect(app.text).toContain('云库存：80')
  })

  it('makes another order for another quantity, and keeps to the most that is allowed', async () => {
    const app = await open('replenish?goods_id=14&show_profit=0')
    expect(app.text).not.toContain('利润')
    await app.type('请填写补货数量', '25')
    expect(app.text).toContain('该商品的补货数量最多为20件')
    await app.tap('确定')
    await app.tap('去支付')
    await app.tap('关闭')
    await app.type('请填写补货数量', '2')
    await app.tap('去支付')
    expect(app.mall.callsOf(cloudStockApi.create).map(({ query }) => query.number)).toEqual([20, 2])
  })

  it('takes what was put into the cart, whose last change is waited for', async () => {
    const app = await open('myInventory')
    await app.tap('批量补货')
    const release = app.mall.hold(cloudStockApi.setFillCart)
    await add(app, '正山小种 松烟香', 3)
    await add(app, '316 不锈钢保温杯', 1)
    await app.tap('去结算')
    expect(app.route).toBe('/plugins/CloudStock/myInventory')
    release()
    await app.settle()
    expect(app.route).toBe('/plugins/CloudStock/repairUpGoodsPay')
    expect(app.text).toMatch(/正山小种 松烟香 ￥58.80 x3 .*保温杯 ￥59.40 x1/)
    await app.tap('确定')
    await app.press('123456')
    await app.tap('余额支付')
    await app.tap('确认支付 ￥235.80')
    expect(app.text).toContain('补货成功')
    expect(held(app)).toBe(63)
  })
})

it('leads who has bought stock for the first time to their own', async () => {
  const mall = new Mall()
  mall.of(cloudStock).add(demoPeople.newcomer.user_id, { goodsId: tea, count: 2 }, 'replenished')
  const app = await openApp('/plugins/CloudStock/index', { as: 'newcomer', mall })
  expect(app.text).toMatch(/新朋友 .*区县代理/)
})

it('asks for all that a batch costs, also beside its goods', async () => {
  answer(cloudStockApi.previewFill, () => ({
    total_amount: { replenish_price: '100.00' },
    total_pay_money: '￥108.00',
  }))
  answer(cloudStockApi.batchFill, () => ({ trade_no: 'T1', trade_id: 1, batch_order_id: 1 }))
  const app = await open('repairUpGoodsPay?type=batch')
  await app.tap('确定')
  await app.press('123456')
  expect(app.has('确认支付 ￥108.00')).toBe(true)
  expect(app.mall.callsOf(cloudStockApi.batchFill)[0]?.query.pay_money).toBe('100.00')
})

it('asks nobody for a password who goes back before the price has come', async () => {
  const app = await open('myInventory')
  await app.open('./repairUpGoodsPay?goods_id=3&num=12')
  const release = app.mall.hold(cloudStockApi.previewFill)
  await app.tap('确定')
  await app.back()
  release()
  await app.settle()
  expect(app.text).not.toContain('请输入支付密码')
})

it('buys a batch once whose payment arrives after the app has ended', async () => {
  const app = await open('myInventory')
  await app.tap('批量补货')
  await add(app, '正山小种 松烟香', 3)
  await app.tap('去结算')
  await app.tap('确定')
  await app.press('123456')
  await payUnheard(app, '176.40')
  await app.tap('重新支付')
  await app.tap('关闭')
  await app.tap('确定')
  await app.tap('余额支付')
  await app.tap('确认支付 ￥176.40')
  expect(app.text).toContain('这笔订单还没有支付结果')
  await app.reload()
  await app.tap('确定')
  expect(app.text).toContain('上一笔 ￥176.40 还没有支付结果')
  await app.tap('取消')
  payLate(app)
  await app.tap('确定')
  await app.tap('查看')
  expect([app.text.includes('补货成功'), app.mall.callsOf(cloudStockApi.batchFill).length]).toEqual([true, 1])
})

describe('having stock sent out', () => {
  it('is ordered once, however often the cashier is closed, and asks again after a wrong password', async () => {
    const app = await open('myInventory')
    await app.open('/plugins/CloudStock/pickUpGoods?goods_id=3')
    await app.type('请填写提货数量', '1.5')
    await app.tap('确定')
    expect(app.text).toContain('请填写提货数量')
    await app.type('提货数量', '2')
    await app.type('货品备注', '轻放 & 防潮')
    await app.tap('确定')
    await app.tap('确定')
    await app.press('000000')
    expect(app.text).toContain('支付密码不正确')
    await app.tap('确定')
    await app.press('123456')
    await app.tap('关闭')
    await app.tap('文三路 478 号青禾公寓 2 幢 1203 室')
    expect(app.text).toContain('订单已提交，不能再修改')
    await app.tap('确定')
    await app.tap('余额支付')
    await app.tap('确认支付 ￥8.00')
    expect(app.text).toContain('提货到线下成功')
    expect(held(app)).toBe(58)
    expect(app.mall.of(cloudStock).pickUps[0]).toMatchObject({ remark: '轻放 & 防潮', status: 0 })
    await app.back()
    expect(app.route).toBe('/plugins/CloudStock/myInventory')
  })

  it('costs nothing for a large parcel, which is done with at once', async () => {
    const app = await open('pickUpGoodsPay?goods_id=3&num=10')
    await app.tap('确定')
    await app.press('123456')
    expect(app.text).toContain('提货单已提交')
    expect(app.has('收银台')).toBe(false)
    await app.wait(1000)
    expect(app.text).toContain('提货到线下成功')
  })

  it.each([
    ['free', 10, false],
    ['free, looked for once the connection is back', 10, true],
    ['still to be paid', 1, false],
  ])('is sent out once, also where the reply got lost: %s', async (_, num, isCutOff) => {
    const app = await open(`pickUpGoodsPay?goods_id=3&num=${num}`)
    const orders = () => app.mall.of(cloudStock).pickUps.length
    const before = orders()
    await app.tap('确定')
    app.mall.loseReply(cloudStockApi.pickOffline)
    const tellNewest = app.mall.hold(cloudStockApi.list)
    await app.press('123456')
    if (isCutOff) app.mall.lose(cloudStockApi.list)
    tellNewest()
    await app.settle()
    if (isCutOff) {
      expect(app.text).toContain('操作可能已经成功')
      await app.tap('确定')
    }
    expect(app.text).toContain('订单已提交')
    if (num === 1) {
      await payFromBalance(app, '8.00')
    }
    await app.wait(1000)
    expect(app.text).toContain('提货到线下成功')
    expect(orders()).toBe(before + 1)
  })

  it('waits among the others for its freight after a reload', async () => {
    const app = await open('pickUpGoodsPay?goods_id=3&num=1')
    await app.tap('确定')
    await app.press('123456')
    await app.reload()
    expect([app.route, app.has('重新支付')]).toEqual(['/plugins/CloudStock/extractGoods', true])
  })

  it.each([
    [true, '提货到线下成功'],
    [false, '支付失败'],
  ])('counts as paid by the order’s own state: %s', async (isPaid, result) => {
    const app = await open('pickUpGoodsPay?goods_id=3&num=1')
    answer(mallApi.default.payType, () => ({
      list: [{ name: '微信支付', img: '', pay_type: 1, trade_type: 'APP' }],
    }))
    answer(mallApi.order.payment, () => ({ prepay_id: 'wx1' }))
    await app.tap('确定')
    await app.press('123456')
    await payUnheard(app, '8.00')
    const book = app.mall.of(bills)
    const [payment] = app.mall.callsOf(mallApi.order.payment)
    if (isPaid) book.settle(book.find(payment?.query.trade_no as string))
    await app.tap('已完成支付')
    expect(app.text).toContain(result)
  })

  it('is asked about while the freight for other goods may still come', async () => {
    const app = await open('pickUpGoodsPay?goods_id=3&num=1')
    await app.tap('确定')
    await app.press('123456')
    await payUnheard(app, '8.00')
    await app.open('./pickUpGoodsPay?goods_id=24&num=1')
    await app.tap('确定')
    expect(app.text).toContain('还没有支付结果')
  })

  it('takes no later order’s payment for that of one that was left unpaid', async () => {
    const app = await open('myInventory')
    for (const isPaid of [false, true]) {
      await app.open('./pickUpGoodsPay?goods_id=3&num=1')
      await app.tap('确定')
      await app.press('123456')
      if (isPaid) await payFromBalance(app, '8.00')
      else await app.tap('关闭')
    }
    await app.open('./pickUpGoodsPay?goods_id=3&num=1')
    await app.tap('确定')
    expect(app.text).toContain('请输入支付密码')
  })

  it('is ordered without a word of the parcels whose freight was paid in the list of orders', async () => {
    const app = await open('myInventory')
    await app.open('./pickUpGoodsPay?goods_id=3&num=1')
    await app.tap('确定')
    await app.press('123456')
    await app.tap('关闭')
    await app.open('./extractGoods')
    await app.tap('重新支付')
    await app.tap('余额支付')
    await app.tap('确认支付')
    await app.press('123456')
    expect(app.text).toContain('提货到线下成功')
    await app.open('./pickUpGoodsPay?goods_id=3&num=1')
    await app.tap('确定')
    expect(app.text).toContain('请输入支付密码')
  })

  it('is ordered anew once the mall has closed the order', async () => {
    const app = await open('pickUpGoodsPay?goods_id=3&num=1')
    for (const outcome of ['closed', 'paid']) {
      await app.tap('确定')
      await app.press('123456')
      if (outcome === 'closed') app.mall.refuseNext(mallApi.order.payment, '交易已关闭')
      await app.tap('余额支付')
      await app.tap('确认支付 ￥8.00')
    }
    expect(app.text).toContain('提货到线下成功')
    expect(app.mall.callsOf(cloudStockApi.pickOffline)).toHaveLength(2)
  })

  it('never charges the freight of another address than the chosen one', async () => {
    const app = await open('pickUpGoodsPay?goods_id=3&num=1')
    const other = app.mall.of(addresses).of(user_id)[1]
    await app.tap('文三路 478 号青禾公寓 2 幢 1203 室')
    app.mall.lose(cloudStockApi.previewPickUp)
    await app.tap(`${other?.province}${other?.city}${other?.district}${other?.detail}`)
    expect(app.route).toBe('/plugins/CloudStock/pickUpGoodsPay')
    await app.tap('确定')
    expect(app.text).toContain('价格已更新，请确认后再提交')
    expect(app.text).toContain(other?.detail)
    await app.tap('确定')
    await app.press('123456')
    expect(app.mall.callsOf(cloudStockApi.pickOffline).map(({ query }) => query.addr_id)).toEqual([other?.id])
  })

  it('asks for another address once the chosen one is deleted', async () => {
    const app = await open('pickUpGoods?goods_id=3')
    const [chosen] = app.mall.of(addresses).of(user_id)
    await app.tap(chosen?.detail ?? '')
    await app.tap(`${chosen?.province}${chosen?.city}${chosen?.district}${chosen?.detail}`)
    await app.type('请填写提货数量', '1')
    await app.tap('确定')
    app.mall.of(addresses).remove(user_id, chosen?.id ?? 0)
    await app.tap(chosen?.detail ?? '')
    await app.back()
    expect([app.has('请选择收货地址'), app.text.includes(chosen?.detail ?? '')]).toEqual([true, false])
    await app.back()
    expect([app.has('请选择提货地址'), app.text.includes(chosen?.detail ?? '')]).toEqual([true, false])
  })

  it('is paid later, cancelled or confirmed in the list of orders', async () => {
    const app = await open('extractGoods')
    await app.tap('修改备注')
    await app.type('请输入备注内容', '周末送')
    await app.tap('确定')
    expect(app.text).toContain('买家备注 周末送')
    await app.tap('重新支付')
    await app.tap('余额支付')
    await app.tap('确认支付')
    expect(app.text).toMatch(/请输入支付密码 提货单 \d+/)
    await app.press('123456')
    expect(app.text).toContain('提货到线下成功')
    await app.open('/plugins/CloudStock/extractGoods')
    expect(app.has('重新支付')).toBe(false)
    await app.tap('确认收货')
    await app.tap('确定')
    expect(app.text).toContain('收货成功')
    expect(app.has('确认收货')).toBe(false)
  })
})

describe('the stock', () => {
  it('says why something can’t be done, and asks before stock is given away', async () => {
    const app = await open('myInventory')
    // The tenth goods item isn't sold any more, and there is none of it.
    await app.tap('补货', 9)
    expect(app.text).toContain('补货价格为0')
    await app.tap('提货到线下', 9)
    expect(app.text).toContain('库存为0')
    expect(app.route).toBe('/plugins/CloudStock/myInventory')
    await app.tap('云仓配货')
    await app.tap('取消')
    expect(app.route).toBe('/plugins/CloudStock/myInventory')
    await app.tap('云仓配货')
    await app.tap('我同意')
    expect(app.route).toBe('/plugins/CloudStock/distribution')
  })

  it('ends a batch when further goods come, and keeps its cart', async () => {
    const app = await open('myInventory')
    await app.tap('批量提货')
    await add(app, '正山小种 松烟香', 2)
    expect(app.text).toContain('1.000kg')
    await app.reachBottom()
    expect(app.has('去结算')).toBe(false)
    await app.tap('批量补货')
    expect(app.text).toContain('合计： ￥0.00')
    await app.tap('批量提货')
    expect(app.text).toContain('1.000kg')
  })

  it('lets nobody change a cart before its counts are there', async () => {
    const app = await open('myInventory')
    await app.tap('批量提货')
    await add(app, '正山小种 松烟香', 2)
    await app.tap('退出')
    const release = app.mall.hold(cloudStockApi.pickUpCart)
    await app.tap('批量提货')
    expect(app.has('正山小种 松烟香数量')).toBe(false)
    release()
    await app.settle()
    await add(app, '正山小种 松烟香', 1)
    expect(app.mall.of(cloudStock).shelf(user_id, 'pickUp').get(tea)).toBe(3)
    app.mall.refuseNext(cloudStockApi.fillCart, '暂不能批量补货')
    await app.tap('批量补货')
    expect(app.text).toContain('暂不能批量补货')
    expect(app.has('去结算')).toBe(false)
  })

  it('ships nothing until the cart has taken what is shown', async () => {
    const app = await open('myInventory')
    await app.tap('批量提货')
    await app.tap('去结算')
    expect(app.has('请先选择商品')).toBe(true)
    await add(app, '316 不锈钢保温杯', 1)
    app.mall.refuseNext(cloudStockApi.setPickUpCart, '库存不足', { times: 3 })
    await add(app, '正山小种 松烟香', 2)
    await app.tap('去结算')
    expect([app.route, app.text.includes('库存不足')]).toEqual(['/plugins/CloudStock/myInventory', true])
    await app.tap('去结算')
    expect(app.route).toBe('/plugins/CloudStock/pickUpGoodsPay')
    expect(app.mall.of(cloudStock).shelf(user_id, 'pickUp').get(tea)).toBe(2)
  })

  it('checks out only the batch that is still open when its cart has taken everything', async () => {
    const app = await open('myInventory')
    await app.tap('批量补货')
    const release = app.mall.hold(cloudStockApi.setFillCart)
    await add(app, '正山小种 松烟香', 1)
    await app.tap('去结算')
    await app.tap('批量提货')
    release()
    await app.settle()
    expect(app.route).toBe('/plugins/CloudStock/myInventory')
  })

  it('hides what the mall has switched off', async () => {
    answer(cloudStockApi.settings, () => ({
      is_hide_batch_fill: 1,
      my_cloud_stock: [{ code: 'replenish', name: '补货', is_show: 1 }],
      my_cloud_stock_goods_btn: [{ code: 'my_profit', name: '利润', is_show: 0 }],
    }))
    const app = await open('myInventory')
    for (const words of ['批量补货', '升级礼包商品(3)', '利润', '明细']) expect(app.has(words)).toBe(false)
    await app.tap('补货')
    expect(app.query).toEqual({ goods_id: '3', show_profit: '0' })
  })
})

it('raises the member who is on the screen to a level that has places left', async () => {
  const app = await open('setIdentity')
  await app.type('请输入用户ID', '77')
  await app.wait(500)
  expect(app.text).toContain('周启航')
  await app.type('请输入用户ID', '78')
  expect(app.text).not.toContain('周启航')
  await app.type('请输入用户ID', '102')
  await app.wait(500)
  await app.tap('选择等级')
  expect(app.has('省级代理')).toBe(false)
  await app.tap('确认')
  await app.tap('确定')
  expect(app.text).toContain('设定代理身份成功')
  expect(app.mall.callsOf(cloudStockApi.setIdentity).map(({ query }) => query)).toEqual([
    { user_id: 102, level_name: '区县代理' },
  ])
})

it('offers no batches before the mall has said that they are allowed', async () => {
  const mall = new Mall()
  mall.refuseNext(cloudStockApi.settings, '系统繁忙')
  const app = await openApp('/plugins/CloudStock/myInventory', { as: 'shopper', mall })
  expect(app.has('批量补货')).toBe(false)
  await app.tap('系统繁忙，点击重试')
  expect(app.has('批量补货')).toBe(true)
})
