import { describe, expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { orderApi } from '@/utils/api/orders'
import { paymentApi } from '@/utils/phone/pay'
import { useTransport } from '@/utils/server/transport'
import { Mall } from '@mall/index'
import { bills } from '@mall/stock/money/bills'
import { coupons } from '@mall/stock/money/coupons'
import { orders } from '@mall/stock/orders/orders'
import { addresses } from '@mall/stock/people/addresses'
import { campaignId } from '@mall/stock/campaigns/campaignIds'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { fillAddress, logIn, payByWeChat, payFromBalance, payUnheard, typeCode } from './accountSteps'
import { openApp, type OpenApp } from './kit'

const tea = { type: 'buy_now', params: { goods_id: 3, num: 2 }, goods_ids: [3] }
const submit = (fields: Record<string, unknown> = {}) => {
  const query = Object.entries({ ...tea, ...fields }).map(
    ([name, value]) =>
      `${name}=${encodeURIComponent(typeof value === 'string' ? value : JSON.stringify(value))}`,
  )
  return `/plugins/pages/order/submit?${query.join('&')}`
}

const { user_id } = demoPeople.shopper
/** Without those that the demo mall begins with, which are the oldest. */
const newOrders = ({ mall }: OpenApp) => {
  const known = new Mall(mall.now).of(orders).ofUser(user_id).length
  return mall.of(orders).ofUser(user_id).slice(0, -known)
}
const balance = ({ mall }: OpenApp) => mall.of(wallet).holds(user_id, 'balance')

async function chooseTwo(app: OpenApp) {
  await app.tap('100g 罐装')
  app.screen.flatMap((layer) => [...layer.querySelectorAll<HTMLElement>('.van-stepper__plus')])[0]?.click()
  await app.settle()
  await app.tap('立即购买')
}

describe('an order', () => {
  it('is paid from the balance, which is lower by exactly the total shown', async () => {
    const app = await openApp('/plugins/pages/goods/detail?proId=3', { as: 'shopper' })
    const before = balance(app)
    await app.tap('立即购买')
    await chooseTwo(app)
    expect(app.text).toContain('合计： ￥ 186 .20')
    await app.tap('提交订单')
    await payFromBalance(app, '186.20')
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(newOrders(app)).toHaveLength(1)
    expect(before - balance(app)).toBe(18_620)
  })

  it('waits for a first buyer’s login, address and pay password', async () => {
    const mall = new Mall()
    const buyer = demoPeople.newcomer
    mall.of(wallet).credit(buyer.user_id, 'balance', 50_000, '测试')
    const app = await openApp('/plugins/pages/goods/detail?proId=3', { mall })
    await app.tap('立即购买')
    await logIn(app, buyer.mobile)
    await chooseTwo(app)
    await app.type('买家留言', '请放门口')
    await app.tap('提交订单')
    expect(app.text).toContain('请先添加地址')
    // The notice says the same.
    await app.tap('请先添加地址', 1)
    await fillAddress(app)
    expect(app.text).toContain('文三路9号')

    await app.tap('提交订单')
    await app.tap('余额支付')
    await app.tap('确认支付 ￥196.00')
    await app.tap('去设置')
    await typeCode(app)
    await app.type('设置支付密码', '654321')
    await app.type('确认支付密码', '654321')
    await app.tap('确认提交')
    await app.wait(2000)
    await app.tap('确认支付 ￥196.00')
    await app.press('654321')
    expect(app.route).toBe('/plugins/pages/order/list')
    const made = mall.of(orders).ofUser(buyer.user_id)
    expect(made).toMatchObject([
      { remark: '请放门口', price: { total: 19_600 }, address: { detail: '文三路9号' } },
    ])
    expect(made[0]?.paidAt).toBeGreaterThan(0)
  })

  it('is made once, however often the button and the cashier are used', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.doubleTap('提交订单')
    await app.tap('关闭')
    await app.tap('离开')
    expect(app.route).toBe('/plugins/pages/order/list')
    await app.doubleTap('去支付')
    await payFromBalance(app, '186.20')
    expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(1)
    expect(app.mall.callsOf(mallApi.order.payment)).toHaveLength(1)
  })

  it('waits among the unpaid ones when its shopper goes back', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('提交订单')
    await app.browserBack()
    await app.tap('离开')
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(app.query).toEqual({ tabIndex: '1' })
    expect(app.text).toContain('去支付')

    await app.tap('正山小种 松烟香')
    await app.tap('取消订单')
    await app.tap('确定')
    await app.back()
    expect(app.has('正山小种 松烟香')).toBe(false)
  })

  it('waits among the unpaid ones after a reload, which makes no second one', async () => {
    const app = await openApp('/pages/cart/index', { as: 'shopper' })
    await app.tap('选择316 不锈钢保温杯')
    await app.tap('结算(1)')
    await app.tap('提交订单')
    await app.reload()
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(app.text).toContain('去支付')
    expect(newOrders(app)).toHaveLength(1)
    await app.tap('去支付')
    await payFromBalance(app, '188.10')
    expect(app.query).toEqual({ tabIndex: '2' })
    expect(app.text).toContain('提醒发货')
    expect(app.text).toContain('支付成功')
    await app.browserBack()
    expect(app.route).toBe('/pages/cart/index')
  })

  it('of several merchants becomes one for each, which are paid together', async () => {
    const app = await openApp('/pages/cart/index', { as: 'shopper' })
    await app.tap('全选')
    await app.tap('结算(2)')
    expect(app.text).toMatch(/青禾生活馆.*素织服饰|素织服饰.*青禾生活馆/)
    await app.tap('提交订单')
    await payFromBalance(app, '415.15')
    const made = newOrders(app)
    expect(made.map(({ price }) => price.total).sort()).toEqual([18_810, 22_705])
    expect(app.text).toContain('素织服饰')
  })

  it('is made without a question once those of a cart have been paid one by one', async () => {
    const app = await openApp('/pages/cart/index', { as: 'shopper' })
    await app.tap('全选')
    await app.tap('结算(2)')
    await app.tap('提交订单')
    await app.tap('关闭')
    await app.tap('离开')
    for (const _ of ['first', 'second']) {
      await app.open('/plugins/pages/order/list?tabIndex=1')
      await app.tap('去支付')
      await payFromBalance(app)
    }
    await app.open(submit())
    await app.tap('提交订单')
    expect(app.has('收银台')).toBe(true)
  })

  it('is paid again only after a question, also by who has bought something else meanwhile', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('提交订单')
    await payUnheard(app)
    await app.open(submit())
    await app.tap('提交订单')
    await app.tap('继续购买')
    await payFromBalance(app)
    await app.open('/plugins/pages/order/list?tabIndex=1')
    await app.tap('去支付')
    await payFromBalance(app)
    expect(app.text).toContain('这笔订单还没有支付结果')
  })

  it('offers another try to who closed the question for an inviter', async () => {
    const mall = new Mall()
    mall.refuseNext(mallApi.order.preview, '请先绑定邀请码')
    const app = await openApp(submit(), { as: 'shopper', mall })
    document.querySelector<HTMLElement>('.referral .van-popup__close-icon')?.click()
    await app.wait(500)
    await app.tap('重新加载')
    expect(app.text).toContain('186 .20')
  })

  it('counts down to nothing and stays as it is when its time to pay is over', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('提交订单')
    const [order] = newOrders(app)
    await app.open('/plugins/pages/order/detail', { id: order?.id })
    expect(app.text).toContain('29:59后订单自动关闭')
    await app.wait(31 * 60_000)
    expect(app.text).toContain('00:00后订单自动关闭')
    expect(app.has('去支付')).toBe(true)
    expect(app.mall.callsOf(mallApi.order.detail)).toHaveLength(1)
  })

  it('is not created while its price is on the way, and keeps what was typed when the connection fails', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.type('买家留言', '请放门口')
    const answerPreview = app.mall.hold(mallApi.order.preview)
    await app.tap('积分抵扣')
    await app.tap('提交订单')
    expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(0)
    answerPreview()
    await app.settle()
    app.mall.lose(mallApi.order.create)
    await app.tap('提交订单')
    expect(app.text).toContain('网络不给力')
    await app.tap('提交订单')
    expect(app.mall.callsOf(mallApi.order.create).at(-1)?.query.data).toMatchObject({
      remark: { 0: '请放门口' },
    })
  })

  it('is sent to the address that was chosen while its price was on the way', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    const answerPreview = app.mall.hold(mallApi.order.preview)
    await app.tap('积分抵扣')
    await app.tap('林小满 13800000001')
    await app.tap('林建国')
    answerPreview()
    await app.settle()
    expect(app.text).toContain('平江路')
    expect(app.mall.callsOf(mallApi.order.preview).at(-1)?.query.data).toMatchObject({
      contact_name: '',
      contact_phone: '',
    })
    await app.tap('提交订单')
    expect(newOrders(app)).toMatchObject([{ address: { name: '林建国' }, price: { scoreUsed: 1862 } }])
  })

  it('takes a piece for each exchange coupon, and the shopper’s own number without them', async () => {
    const mall = new Mall()
    for (const coupon of [5, 5, 5]) mall.of(coupons).give(user_id, coupon)
    const app = await openApp(submit(), { as: 'shopper', mall })
    async function turnCoupons() {
      await app.tap('优惠券')
      await app.tap('兑换券')
      for (const row of [0, 1, 2]) await app.tap('正山小种兑换券', row)
      await app.tap('确定')
    }
    await turnCoupons()
    expect(app.text).toContain('x3')
    expect(app.text).toContain('合计： ￥ 0 .00')
    await turnCoupons()
    expect(app.text).toContain('x2')
  })

  const single = ['新人见面礼', 0] as const
  const stacked = ['居家好物满减券', 0] as const
  const secondCopy = ['居家好物满减券', 1] as const
  it.each([
    ['a stack in place of a single coupon', 9, '', [single, stacked], '787 .90'],
    ['a single coupon in place of a stack', 9, '', [stacked, single], '817 .90'],
    ['as many copies as fit', 9, '', [stacked, secondCopy], '737 .90'],
    ['no further copy than fits', 5, '', [stacked, secondCopy], '415 .50'],
    ['one coupon on an add-on’s order', 9, 'group_buy', [stacked, secondCopy], '611 .50'],
  ])('takes %s', async (_, num, key, coupons, total) => {
    const app = await openApp(submit({ params: { goods_id: 3, num }, key }), { as: 'shopper' })
    await app.tap('优惠券')
    await app.tap('满减券')
    for (const [name, row] of coupons) await app.tap(name, row)
    await app.tap('确定')
    expect(app.text).toContain(`合计： ￥ ${total}`)
  })

  it('is priced once more before it is made when its last price did not arrive', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    app.mall.lose(mallApi.order.preview)
    await app.tap('积分抵扣')
    expect(app.text).toContain('186 .20')
    await app.tap('提交订单')
    expect(app.text).toContain('价格已更新')
    expect(newOrders(app)).toHaveLength(0)
  })

  it('waits for the shopper’s word on another price that came while a lost order was looked for', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    app.mall.lose(mallApi.order.create)
    await app.tap('提交订单')
    const arrive = app.mall.hold(orderApi.list)
    await app.tap('提交订单')
    await app.tap('积分抵扣')
    arrive()
    await app.settle()
    expect(app.text).toContain('价格已更新')
    expect(newOrders(app)).toHaveLength(0)
  })

  it('is made and paid once, though both replies got lost', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    const before = balance(app)
    app.mall.loseReply(mallApi.order.create)
    await app.tap('提交订单')
    expect(app.text).toContain('可能已经成功')
    await app.tap('提交订单')
    app.mall.loseReply(mallApi.order.payment)
    await payFromBalance(app, '186.20')
    await app.tap('确认支付 ￥186.20')
    await app.press('123456')
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(newOrders(app)).toHaveLength(1)
    expect(before - balance(app)).toBe(18_620)
  })

  it('goes to the address that was chosen after a reply got lost', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    const [first, other] = app.mall.of(addresses).of(user_id)
    expect(other?.mobile).toBe(first?.mobile)
    app.mall.loseReply(mallApi.order.create)
    await app.tap('提交订单')
    await app.tap(first?.detail ?? '')
    await app.tap(`${other?.province}${other?.city}${other?.district}${other?.detail}`)
    await app.tap('提交订单')
    await payFromBalance(app, '186.20')
    const paid = newOrders(app).filter(({ paidAt }) => paidAt)
    expect(paid).toMatchObject([{ address: { id: other?.id } }])
  })

  it('of a cart waits among the unpaid ones when its reply got lost and another address was chosen', async () => {
    const app = await openApp('/pages/cart/index', { as: 'shopper' })
    await app.tap('选择316 不锈钢保温杯')
    await app.tap('结算(1)')
    const [first, other] = app.mall.of(addresses).of(user_id)
    app.mall.loseReply(mallApi.order.create)
    await app.tap('提交订单')
    await app.tap(first?.detail ?? '')
    await app.tap(`${other?.province}${other?.city}${other?.district}${other?.detail}`)
    await app.tap('提交订单')
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(app.text).toContain('修改地址')
    expect(newOrders(app)).toHaveLength(1)
  })

  it('is not made twice when points have paid for it and the reply got lost', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('积分抵扣')
    expect(app.text).toContain('合计： ￥ 0 .00')
    app.mall.loseReply(mallApi.order.create)
    await app.tap('提交订单')
    await app.tap('积分抵扣')
    await app.tap('提交订单')
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(app.text).toContain('请先查看订单')
    expect(newOrders(app)).toHaveLength(1)
  })

  it('needs no cashier once points have paid for all of it', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('积分抵扣')
    await app.tap('提交订单')
    expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '2' }])
  })

  it('is paid at what it comes to where its points have gone on another phone', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('积分抵扣')
    expect(app.text).toContain('合计： ￥ 0 .00')
    const book = app.mall.of(wallet)
    book.debit(user_id, 'score', book.holds(user_id, 'score'), '测试')
    await app.tap('提交订单')
    expect(app.text).toContain('订单金额已变更为￥186.20')
    await payFromBalance(app, '186.20')
  })

  it.each([undefined, 0])(
    'that was shown as free is paid only once its amount has stood there (is_need_pay: %s)',
    async (is_need_pay) => {
      const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
      useTransport(async (call) => {
        const reply = JSON.parse(await app.mall.handle(call))
        if (call.url.includes(mallApi.order.preview.url)) Object.assign(reply.data, { is_need_pay })
        return { status: 200, text: JSON.stringify(reply) }
      })
      await app.open(submit())
      await app.tap('积分抵扣')
      const book = app.mall.of(wallet)
      book.debit(user_id, 'score', book.holds(user_id, 'score'), '测试')
      app.mall.lose(paymentApi.verify)
      await app.tap('提交订单')
      expect(app.has('收银台')).toBe(false)
      await app.tap('去支付')
      await payFromBalance(app, '186.20')
    },
  )

  it('that points have paid is never called unpaid, though the mall couldn’t be asked at first', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('积分抵扣')
    app.mall.lose(paymentApi.verify)
    await app.tap('提交订单')
    expect(app.has('收银台')).toBe(false)
    await app.tap('去支付')
    expect([app.query, newOrders(app).length]).toEqual([{ tabIndex: '2' }, 1])
  })

  it('is over, and not made anew, once it has been paid on another phone', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('提交订单')
    const { id = 0 } = newOrders(app)[0] ?? {}
    app.mall.of(bills).settle(app.mall.of(orders).openTrade([id]))
    await payFromBalance(app, '186.20')
    expect([app.route, app.query?.tabIndex]).toEqual(['/plugins/pages/order/list', '2'])
    expect(newOrders(app)).toHaveLength(1)
  })

  it('is paid as it was made when its trade came late', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    app.mall.loseReply(mallApi.order.create)
    await app.tap('提交订单')
    app.mall.refuseNext(mallApi.order.toPay, '支付系统繁忙')
    await app.tap('提交订单')
    expect(app.text).toContain('支付系统繁忙')
    await app.tap('积分抵扣')
    expect(app.text).toContain('订单已提交，不能再修改')
    await app.tap('去支付')
    await payFromBalance(app, '186.20')
    expect(newOrders(app)).toMatchObject([{ price: { scoreUsed: 0 } }])
    expect(newOrders(app)[0]?.paidAt).toBeGreaterThan(0)
  })

  it.each([
    ['the reply was lost', (mall: Mall) => mall.loseReply(mallApi.order.create), '/plugins/pages/order/list'],
    ['the reply is on its way', (mall: Mall) => mall.hold(mallApi.order.create), '/plugins/pages/order/list'],
    [
      'the mall refused',
      (mall: Mall) => mall.refuseNext(mallApi.order.create, '库存不足'),
      '/plugins/pages/order/submit',
    ],
  ])('is not made again by a reload: when %s', async (_, mishap, route) => {
    const app = await openApp(submit(), { as: 'shopper' })
    mishap(app.mall)
    await app.tap('提交订单')
    await app.reload()
    expect(app.route).toBe(route)
  })

  it('whose reply was lost is not mistaken for an older one', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('提交订单')
    await app.tap('关闭')
    await app.tap('离开')
    async function orderAgain(remark: string) {
      await app.open(submit())
      await app.type('买家留言', remark)
      app.mall.lose(mallApi.order.create)
      await app.tap('提交订单')
      await app.tap('提交订单')
    }
    await orderAgain('')
    await orderAgain('请放门口')
    expect(newOrders(app).map(({ remark }) => remark)).toEqual(['请放门口', '', ''])
  })

  it('that came without its trade counts as unanswered while money is due, else as paid', async () => {
    const app = await openApp(submit(), { as: 'shopper' })
    app.mall.refuseNext(mallApi.order.create, '', { code: 0, times: 2 })
    await app.tap('提交订单')
    expect(app.text).toContain('可能已经成功')
    await app.tap('积分抵扣')
    expect(app.text).toContain('合计： ￥ 0 .00')
    await app.tap('提交订单')
    expect(app.query).toEqual({ tabIndex: '2' })
  })

  it('of a flash sale costs what its goods page says', async () => {
    const app = await openApp('/plugins/pages/goods/detail?proId=3&marketing_type=Seckill&activity_id=5003', {
      as: 'shopper',
    })
    await app.tap('立即下单')
    await app.tap('100g 罐装')
    expect(app.text).toMatch(/￥ ?68 ?\.60/)
    await app.tap('立即购买')
    expect(app.text).toContain('合计： ￥ 76 .60')
    await app.tap('提交订单')
    expect(newOrders(app)).toMatchObject([{ marketingType: 'Seckill', price: { total: 7660 } }])
  })

  it('of one kind does not lead the next one to its pages', async () => {
    const app = await openApp(
      submit({ key: 'group_buy', params: { ...tea.params, active_id: campaignId(3) } }),
      { as: 'shopper' },
    )
    await app.tap('提交订单')
    await payFromBalance(app, '147.00')
    expect(app.route).toBe('/plugins/group_buy/groupDetail')
    await app.open(submit())
    await app.tap('提交订单')
    await payFromBalance(app, '186.20')
    expect(app.route).toBe('/plugins/pages/order/list')
  })
})

describe('a payment through a channel', () => {
  async function payByChannel(outcome: '支付成功' | '没有回应' | '取消') {
    const app = await openApp(submit(), { as: 'shopper' })
    await app.tap('提交订单')
    await payByWeChat(app, '186.20')
    await app.tap(outcome)
    await app.wait(5000)
    return app
  }

  it('counts when the mall has the money', async () => {
    const app = await payByChannel('支付成功')
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(newOrders(app)[0]?.paidAt).toBeGreaterThan(0)
  })

  it('that was cancelled is not believed, and a second try pays once', async () => {
    const app = await payByChannel('取消')
    await app.tap('已完成支付')
    expect(app.text).toContain('暂未收到这笔付款')
    expect(app.route).toBe('/plugins/pages/order/submit')
    await app.tap('重新支付')
    await app.tap('确认支付 ￥186.20')
    await app.tap('支付成功')
    await app.wait(5000)
    expect(app.route).toBe('/plugins/pages/order/list')
    expect(newOrders(app)).toHaveLength(1)
  })

  it('is told of before the next order, where a second try has paid and the app has ended', async () => {
    const app = await payByChannel('取消')
    await app.tap('重新支付')
    await app.tap('确认支付 ￥186.20')
    await app.tap('没有回应')
    await app.reload()
    const { trade_no } = app.mall.callsOf(mallApi.order.payment).at(-1)?.query ?? {}
    app.mall.of(bills).settle(app.mall.of(bills).find(trade_no as string))
    await app.open(submit())
    await app.tap('提交订单')
    expect(app.text).toContain('上一笔 ￥186.20 已支付成功')
  })
})

it('takes the balance and the rest through a channel once, though the channel was cancelled first', async () => {
  const mall = new Mall()
  mall.of(wallet).debit(user_id, 'balance', mall.of(wallet).holds(user_id, 'balance') - 10_000, '测试')
  const app = await openApp(submit(), { as: 'shopper', mall })
  await app.tap('提交订单')
  await app.tap('余额支付')
  await payByWeChat(app, '186.20')
  await app.press('123456')
  await app.tap('取消')
  await app.tap('已完成支付')
  expect(app.text).toContain('暂未收到这笔付款')
  expect(balance(app)).toBe(10_000)
  await app.tap('重新支付')
  await app.tap('确认支付 ￥186.20')
  await app.press('123456')
  await app.tap('支付成功')
  await app.wait(5000)
  expect(balance(app)).toBe(0)
  expect(newOrders(app)[0]?.paidAt).toBeGreaterThan(0)
})

it('puts a recharge into the balance once the channel has paid it', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  const before = balance(app)
  await app.tap('其他金额')
  await app.type('请输入需要充值的金额', '5')
  await app.tap('立即充值')
  expect(app.text).toContain('最少充值10元')
  await app.type('请输入需要充值的金额', '30')
  await app.tap('立即充值')
  await app.tap('微信支付')
  await app.tap('确定')
  await app.tap('支付成功')
  await app.wait(5000)
  expect(balance(app) - before).toBe(3000)
  expect(app.route).toBe('/plugins/recharge_balance/success')
})
