import { describe, expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { codeIn, logIn, payByWeChat, payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import { usePage } from '@/platform/pages'
import { frameApi, mallApi } from '@/utils/api'
import { joinPayCardApi } from '@/routes/plugins/JoinPay/api'
import type { PayOrder } from '@/utils/api/records/payment'
import { paymentApi } from '@/utils/phone/pay'
import { askPayment, type PaymentOptions } from './askPayment'
import InstalmentPanel from './InstalmentPanel.vue'
import krPayment from './krPayment.vue'
import type { PayTerms } from './payChoice'

const { user_id } = demoPeople.shopper
const trade = { trade_no: 'T1', trade_id: 55 }

/** A page that asks for the payment of a trade, as often as its button is tapped, and notes the answers. */
async function openCashier(
  payOrder: PayOrder = trade,
  { total = '￥30.00', ...options }: Partial<PaymentOptions> = {},
) {
  const told: string[] = []
  const host = defineComponent(() => {
    const page = usePage({ title: '账单' })
    const pay = async () => told.push(await askPayment(payOrder, { page, total, ...options }))
    return () => h('button', { onClick: pay }, '付款')
  })
  const app = await openApp('/test/host', {
    as: 'shopper',
    pages: { '/test/host': async () => ({ default: host }) },
  })
  await app.tap('付款')
  return { app, told }
}

/** The mall takes the payment with this reply and has the money, or hasn't. */
function answerPayment(reply: Parameters<typeof answer<typeof mallApi.order.payment>>[1], isPaid: boolean) {
  answer(mallApi.default.payType, () => ({
    list: [
      { name: '余额支付', img: '', pay_type: 5, trade_type: 'default', is_wallet: 1 },
      { name: '微信支付', img: '', pay_type: 1, trade_type: 'APP' },
      {
        name: '分期支付',
        img: '',
        pay_type: 2,
        trade_type: 'default',
        children: [
          {
            name: '花呗',
            img: '',
            expand: {
              period: [
                { period: 3, title: '3期', fee: 1 },
                { period: 6, title: '6期', fee: 2 },
              ],
            },
          },
        ],
      },
    ],
  }))
  answer(mallApi.order.payment, reply)
  answer(paymentApi.verify, () => (isPaid ? null : refuse('订单未支付')))
}

describe('a payment through a channel', () => {
  it.each([null, {}, { pay_info: '' }])(
    'that the mall accepts with %j is paid only when the mall has the money',
    async (reply) => {
      answerPayment(() => reply, false)
      const { app, told } = await openCashier()
      await payByWeChat(app, '30.00')
      expect(app.text).toContain('请确认支付是否已完成')
      expect(app.text).not.toContain('支付成功')
      expect(told).toEqual([])

      answerPayment(() => reply, true)
      await app.tap('已完成支付')
      expect(told).toEqual(['paid'])
      expect(app.route).toBe('/test/host')
      expect(app.text).toContain('支付成功')
    },
  )

  it('starts the phone’s payment with the whole reply where the mall sends no pay_info', async () => {
    answerPayment(() => ({ prepay_id: 'wx1' }), true)
    const { app, told } = await openCashier()
    await payByWeChat(app, '30.00')
    expect(told).toEqual([])
    await app.tap('没有回应')
    expect(told).toEqual(['paid'])
  })
})

it('asks the order whether it is paid where its trade has no id, whatever the payment app says', async () => {
  answerPayment(() => ({ pay_info: { prepay_id: 'wx1' } }), false)
  let isPaid = false
  const { app, told } = await openCashier({ trade_no: 'T1', isPaid: async () => isPaid })
  await payByWeChat(app, '30.00')
  await app.tap('支付成功')
  await app.wait(4000)
  expect([told, app.has('请确认支付是否已完成')]).toEqual([[], true])
  isPaid = true
  await app.tap('已完成支付')
  expect(told).toEqual(['paid'])
})

it('takes no money once any earlier trade of the order has been paid', async () => {
  answerPayment(() => ({ pay_info: { prepay_id: 'wx1' } }), false)
  let trade_id = 55
  const renew = async () => ({ trade_no: 'T2', trade_id: ++trade_id })
  const { app, told } = await openCashier({ ...trade, renew })
  await app.tap('微信支付')
  for (const _ of ['first', 'second']) {
    await app.tap('确认支付 ￥30.00')
    await app.tap('没有回应')
    await app.wait(4000)
    await app.tap('重新支付')
  }
  answer(paymentApi.verify, (asked) => (asked.trade_id === 55 ? null : refuse('订单未支付')))
  await app.tap('确认支付 ￥30.00')
  expect([told, app.mall.callsOf(mallApi.order.payment).length]).toEqual([['paid'], 2])
})

describe('"已完成支付" for a trade that the mall has no money for', () => {
  async function claimPaid(options?: Partial<PaymentOptions>) {
    answerPayment(() => null, false)
    const opened = await openCashier(trade, options)
    await payByWeChat(opened.app, '30.00')
    return opened
  }

  it('opens the shared result page with the failure; the way back leads to the cashier', async () => {
    const { app, told } = await claimPaid({
      successPage: '/plugins2/Store/pay/paysuccess?payCode=1',
      source: 6,
    })
    app.mall.lose(paymentApi.verify)
    await app.tap('已完成支付')
    expect(app.text).toContain('网络不给力')
    await app.tap('已完成支付')
    expect(app.route).toBe('/plugins2/Store/pay/paysuccess')
    expect(app.query).toEqual({ payCode: '0', trade_id: '55', submitKey: 'Store' })
    await app.back()
    expect(app.has('确认支付 ￥30.00')).toBe(true)
    expect(told).toEqual([])
  })

  it('opens the page that its host has for failures; who pays again reads that the money may still come', async () => {
    const { app } = await claimPaid({ failPage: '/plugins/pages/order/list?tabIndex=1' })
    await app.tap('已完成支付')
    expect(app.route).toBe('/plugins/pages/order/list')
    await app.back()
    await app.tap('确认支付 ￥30.00')
    expect(app.text).toContain('这笔订单还没有支付结果')
  })

  it('stays in the cashier where no page can tell it', async () => {
    const { app } = await claimPaid()
    await app.tap('已完成支付')
    expect(app.text).toContain('暂未收到这笔付款')
    expect(app.route).toBe('/test/host')
  })
})

it('looks whether a trade that was left has been paid, when its page asks for it again', async () => {
  answerPayment(() => null, false)
  const { app, told } = await openCashier(trade, { successPage: '/plugins/pages/order/list?tabIndex=2' })
  await payByWeChat(app, '30.00')
  await app.tap('重新支付')
  await app.tap('关闭')
  expect(told).toEqual(['left'])
  answerPayment(() => refuse('请稍后'), true)
  await app.tap('付款')
  expect(told).toEqual(['left', 'paid'])
  expect(app.mall.callsOf(mallApi.order.payment)).toHaveLength(1)
  expect(app.route).toBe('/plugins/pages/order/list')
})

it('takes no money for a debt whose earlier trade, begun in a cashier that was left, has been paid', async () => {
  answerPayment(() => null, false)
  const debt = { ...trade, orderKey: 'creditpay 7' }
  const { app, told } = await openCashier(debt)
  await payByWeChat(app, '30.00')
  await app.tap('重新支付')
  await app.tap('关闭')
  Object.assign(debt, { trade_no: 'T2', trade_id: 56 })
  answer(paymentApi.verify, ({ trade_id }) => (trade_id === 55 ? null : refuse('订单未支付')))
  await app.tap('付款')
  await app.tap('微信支付')
  await app.tap('确认支付 ￥30.00')
  expect(told).toEqual(['left', 'paid'])
})

it('shows what the person has by now, when they come back to it', async () => {
  const holding = (balance: string, unpaid_money = '0') =>
    answer(mallApi.default.payType, () => ({
      list: [{ name: '余额支付', img: '', pay_type: 5, trade_type: 'default', is_wallet: 1, unpaid_money }],
      wallet: { balance },
    }))
  holding('3.00', '27.00')
  const { app } = await openCashier()
  expect(app.text).toContain('￥3.00')
  await app.tap('余额支付')
  expect(app.text).toContain('还差￥27.00')
  await app.open('/plugins/pages/center/recharge/index')
  holding('80.00')
  await app.back()
  expect(app.text).toContain('￥80.00')
  expect(app.text).not.toContain('还差')
})

it.each([
  ['waits for who pays by the code that the mall shows', 'data:image/png;base64,eA==', true],
  ['waits for no money where the mall has sent no code', '', false],
])('%s', async (_, qrcode_url, isAwaited) => {
  const row = { name: '线下扫码', img: '', pay_type: 100, trade_type: 'default', is_wallet: 0, qrcode_url }
  answer(mallApi.default.payType, () => ({ list: [row] }))
  const { app } = await openCashier()
  await app.tap('线下扫码')
  await app.tap('确认支付 ￥30.00')
  expect(app.has('暂无收款码，请选择其他支付方式')).toBe(!isAwaited)
  if (isAwaited) await app.browserBack()
  await app.tap('关闭')
  expect(app.text.includes('付款可能稍后到账')).toBe(isAwaited)
})

it('offers another try where the mall names no way to pay', async () => {
  answer(mallApi.default.payType, () => [] as never)
  const { app } = await openCashier()
  expect(app.text).toContain('暂无可用的支付方式')
  answerPayment(() => null, true)
  await app.tap('点击重试')
  expect(app.has('微信支付')).toBe(true)
})

it('waits on the page that has asked, while the person is on another', async () => {
  answerPayment(() => null, true)
  let bring = (_trade: PayOrder) => {}
  const host = defineComponent(() => {
    const page = usePage()
    const pay = async () => askPayment(await new Promise<PayOrder>((resolve) => (bring = resolve)), { page })
    return () => h('button', { onClick: pay }, '付款')
  })
  const app = await openApp('/test/host', {
    as: 'shopper',
    pages: { '/test/host': async () => ({ default: host }) },
  })
  await app.tap('付款')
  await app.open('/plugins/pages/order/list')
  bring(trade)
  await app.settle()
  expect(app.has('确认支付')).toBe(false)
  await app.back()
  expect(app.has('确认支付')).toBe(true)
})

it('takes the pay password where the mall doesn’t say whether there is one', async () => {
  answer(frameApi.config, () => ({ balance_pay_setting: { pay_password_status: 1 } }))
  answerPayment(() => null, true)
  const { app, told } = await openCashier()
  await payFromBalance(app, '30.00')
  expect(told).toEqual(['paid'])
})

it('isn’t left while the mall takes the money', async () => {
  answerPayment(() => null, true)
  const { app, told } = await openCashier()
  await app.tap('微信支付')
  const arrive = app.mall.hold(mallApi.order.payment)
  await app.tap('确认支付 ￥30.00')
  await app.tap('关闭')
  expect(app.text).toContain('正在支付')
  expect(told).toEqual([])
  arrive()
  await app.settle()
  expect(told).toEqual(['paid'])
})

it('can be left when a payment app hasn’t answered for a minute, and says that the money may still come', async () => {
  answerPayment(() => ({ prepay_id: 'wx1' }), false)
  const { app, told } = await openCashier()
  await payByWeChat(app, '30.00')
  await app.tap('关闭')
  expect([app.has('正在支付，请稍候'), told]).toEqual([true, []])
  await app.wait(60_000)
  expect(app.text).toContain('请确认支付是否已完成')
  await app.tap('关闭')
  expect([app.text.includes('付款可能稍后到账'), told]).toEqual([true, ['left']])
})

it('asks before another try while a payment app still has one of two, though it has cancelled the other', async () => {
  answerPayment(() => ({ prepay_id: 'wx1' }), false)
  const { app } = await openCashier()
  await payByWeChat(app, '30.00')
  await app.wait(60_000)
  await app.tap('重新支付')
  await app.tap('确认支付 ￥30.00')
  await app.wait(60_000)
  await app.tap('关闭')
  await app.tap('取消')
  await app.tap('付款')
  await app.tap('确认支付 ￥30.00')
  expect(app.text).toContain('这笔订单还没有支付结果')
})

it('asks for no password over the page to which somebody has gone on meanwhile', async () => {
  answerPayment(() => refuse('请稍后'), false)
  const { app } = await openCashier()
  await payFromBalance(app, '30.00')
  const arrive = app.mall.hold(paymentApi.verify)
  await app.tap('确认支付 ￥30.00')
  await app.open('/plugins/pages/order/list')
  arrive()
  await app.settle()
  expect(app.has('请输入支付密码')).toBe(false)
})

it('goes on with an order that another phone has paid meanwhile', async () => {
  answerPayment(() => refuse('订单已支付'), true)
  const { app, told } = await openCashier()
  await payByWeChat(app, '30.00')
  expect(told).toEqual(['paid'])
})

it('goes on once a payment app answers late, while the person still wonders', async () => {
  answerPayment(() => ({ prepay_id: 'wx1' }), true)
  const { app, told } = await openCashier()
  await payByWeChat(app, '30.00')
  await app.wait(61_000)
  await app.tap('支付成功')
  expect([app.has('支付确认'), told]).toEqual([false, ['paid']])
})

it.each([
  // As servers write it that add up in binary.
  ['59.699999999999996', ['paid']],
  ['59.71', []],
])(
  'that shows ￥59.70, for which the mall takes %s by now, is %j without another tap',
  async (now, outcome) => {
    answerPayment(() => null, true)
    const { app, told } = await openCashier({ ...trade, amount: async () => now }, { total: '59.70' })
    await payFromBalance(app)
    expect(told).toEqual(outcome)
  },
)

it('takes no money for what stood there as free, until it names the amount', async () => {
  answerPayment(() => null, true)
  const { app, told } = await openCashier({ ...trade, amount: async () => '5.00' }, { total: '￥0.00' })
  await app.tap('微信支付')
  await app.tap('确认支付')
  expect([told, app.has('确认支付 ￥5.00')]).toEqual([[], true])
})

it('asks for the pay password that its page had handed over, once the mall has refused that', async () => {
  const sent: unknown[] = []
  answerPayment(({ transaction_password }) => {
    sent.push(transaction_password)
    if (sent.length === 1) return refuse('余额不足')
    return transaction_password === '123456' ? null : refuse('支付密码不正确')
  }, false)
  const { app, told } = await openCashier({ ...trade, transaction_password: '000000' })
  await app.tap('余额支付')
  await app.tap('确认支付 ￥30.00')
  expect(app.text).toContain('余额不足')
  await app.tap('确认支付 ￥30.00')
  expect(app.text).toContain('支付密码不正确')
  await app.tap('确认支付 ￥30.00')
  await app.press('123456')
  expect(sent).toEqual(['000000', '000000', '123456'])
  expect(told).toEqual(['paid'])
})

it.each([
  ['the trade that its order gives anew', { renew: async () => ({ trade_no: 'T2', trade_id: 56 }) }, 'T2'],
  ['the same trade, where only an add-on knows the order’s number', { order_ids: [7] }, 'T1'],
])('pays %s at a second try', async (_, order, second) => {
  answerPayment(() => refuse('请稍后'), false)
  const { app } = await openCashier({ ...trade, ...order })
  await payByWeChat(app, '30.00')
  await app.tap('确认支付 ￥30.00')
  const tried = app.mall.callsOf(mallApi.order.payment).map(({ query }) => query.trade_no)
  expect(tried).toEqual(['T1', second])
  expect(app.mall.callsOf(mallApi.order.toPay)).toEqual([])
})

it('tells of a random reduction, and shows the currency of whoever is paid', async () => {
  answerPayment(() => null, false)
  const { app } = await openCashier({ ...trade, rand_rule: [{ min: 1, max: 3 }] }, { total: '$30.00' })
  expect(app.text).toContain('随机立减')
  expect(app.has('确认支付 $30.00')).toBe(true)
  const plain = await openCashier({ ...trade, rand_rule: [] })
  expect(plain.app.text).not.toContain('随机立减')
})

it('measures the choice by the present total, which a page may change beside the cashier', async () => {
  const total = ref('80.00')
  const host = {
    render: () => h(krPayment, { params: trade, total_pay_money: total.value, btnName: '支付' }),
  }
  answer(mallApi.default.payType, () => ({
    list: [{ name: '微信支付', img: '', pay_type: 1, trade_type: 'APP' }],
    limit_payment_return: { MIXED_TYPE: 1, MIXED_AMOUNT: 100 },
  }))
  const app = await openApp('/test/host', {
    as: 'shopper',
    pages: { '/test/host': async () => ({ default: host }) },
  })
  await app.tap('微信支付')
  for (const [sum, payments] of [
    ['150.00', 0],
    ['90.00', 1],
  ] as const) {
    total.value = sum
    await app.settle()
    await app.tap(`支付 ￥${sum}`)
    expect(app.mall.callsOf(mallApi.order.payment)).toHaveLength(payments)
  }
})

it('pays in instalments only while they are ticked', async () => {
  const sent: unknown[] = []
  answerPayment(({ period }) => {
    sent.push(period)
    return refuse('请稍后')
  }, false)
  const { app } = await openCashier()
  const pay = () => app.tap('确认支付 ￥30.00')
  await app.tap('分期支付')
  expect(app.text).not.toContain('3期')
  await pay()
  await app.tap('花呗')
  expect(app.text).toContain('￥10.00 x 3期')
  await pay()
  await app.tap('花呗')
  expect(app.text).not.toContain('3期')
  await pay()
  expect(sent).toEqual([undefined, 3, undefined])
})

it('ticks one of two offers that have the same number of instalments', async () => {
  const offer = (name: string) => ({
    name,
    img: '',
    expand: { period: [3, 6].map((period) => ({ period, title: `${period}期`, fee: 1 })) },
  })
  const period = ref(0)
  const app = await onPage(() =>
    h(InstalmentPanel, {
      offers: [offer('花呗'), offer('信用卡')],
      terms: { total: 30, symbol: '￥' } as PayTerms,
      modelValue: period.value,
      'onUpdate:modelValue': (count: number) => (period.value = count),
    }),
  )
  const ticked = () =>
    [...document.querySelectorAll('[role=radio]')].map((row) => row.getAttribute('aria-checked') === 'true')
  await app.tap('花呗')
  expect(ticked()).toEqual([true, false, false, false])
  await app.tap('手续费1%/期', 2)
  expect(ticked()).toEqual([false, false, true, false])
  expect(period.value).toBe(3)
})

describe('the cashier of an order', () => {
  async function order(mall: Mall, freshPhone = true) {
    const app = await openApp('/nowhere', { as: 'shopper', mall, freshPhone })
    await app.open('/plugins/pages/order/submit', {
      type: 'buy_now',
      params: JSON.stringify({ goods_id: 3, num: 1 }),
      goods_ids: '[3]',
    })
    await app.tap('提交订单')
    return app
  }

  it('stays, and so does the order, when the time to pay runs out', async () => {
    const app = await order(new Mall())
    await app.wait(31 * 60_000)
    expect(app.text).toContain('请尽快完成支付')
    expect(app.has('提交订单')).toBe(false)
  })

  it('leads to the login, also who has closed that once', async () => {
    const mall = new Mall()
    mall.refuseNext(mallApi.default.payType, '登录失效', { code: -1000 })
    const app = await order(mall)
    await app.back()
    await app.tap('去登录')
    await logIn(app, demoPeople.shopper.mobile)
    expect(app.has('余额支付')).toBe(true)
  })

  it('asks nothing about a payment that the mall has refused until somebody logs in', async () => {
    const mall = new Mall()
    const app = await order(mall)
    mall.refuseNext(mallApi.order.payment, '登录失效', { code: -1000 })
    await payByWeChat(app)
    await logIn(app, demoPeople.shopper.mobile)
    await app.tap('确认支付 ￥101.10')
    expect(mall.callsOf(mallApi.order.payment)).toHaveLength(2)
  })

  async function payByCard() {
    const app = await order(new Mall())
    const steps = ['银行卡快捷支付', '添加银行卡', '云岭银行（4565）', '确认支付 ￥101.10']
    for (const words of steps) await app.tap(words)
    await app.type('验证码', codeIn(app.text))
    await app.tap('确认支付', 1)
    return app
  }

  it('waits for no money that a bank or a payment app has refused', async () => {
    answer(joinPayCardApi.pay, () => ({ status: 0 as const, amount: '101.10', order_no: 'T1' }))
    const app = await payByCard()
    await app.tap('更换支付方式')
    await payByWeChat(app)
    for (const words of ['取消', '重新支付', '关闭', '离开']) await app.tap(words)
    expect([app.route, app.text.includes('付款可能稍后到账')]).toEqual(['/plugins/pages/order/list', false])
  })

  it('is done with its order once a card has paid, though the app ends on the page that tells it', async () => {
    const app = await payByCard()
    expect(app.text).toContain('支付成功')
    const next = await order(app.mall, false)
    expect(next.has('收银台')).toBe(true)
  })

  it('takes no account that holds nothing', async () => {
    const mall = new Mall()
    mall.of(wallet).debit(user_id, 'balance', mall.of(wallet).holds(user_id, 'balance'), '测试')
    const app = await order(mall)
    await app.tap('余额支付')
    await app.tap('确认支付 ￥101.10')
    expect(app.text).toContain('请选择支付方式')
  })
})

it.each([
  ['交易已关闭', ['closed']],
  ['订单已支付或已关闭', ['closed']],
  ['银行卡已过期', []],
  ['该支付方式已关闭', []],
  ['登录已失效', []],
])('after the refusal "%s" the trade is %j', async (words, outcome) => {
  answerPayment(() => refuse(words), false)
  const { app, told } = await openCashier()
  await payByWeChat(app, '30.00')
  expect([told, app.has(words)]).toEqual([outcome, true])
})

it('asks for no password once more when the first try has been paid, though its reply got lost', async () => {
  answerPayment(() => null, true)
  const { app, told } = await openCashier()
  app.mall.loseReply(mallApi.order.payment)
  await payFromBalance(app, '30.00')
  expect(told).toEqual([])
  await app.tap('确认支付 ￥30.00')
  expect(told).toEqual(['paid'])
})
