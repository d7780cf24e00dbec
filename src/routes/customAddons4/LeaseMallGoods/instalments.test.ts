import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp, type OpenApp } from '@tests/kit'
import type { AnyField } from '@/modules/form/fieldTypes'
import { firstProblem } from '@/modules/form/useForm'
import { formatAddress } from '@/platform/pages'
import { CardType, leaseMallGoodsApi } from './api'
import { maskedNumber } from './bank/cardNumber'
import { bankLogoPath } from './bank/logos'
import { newCardFields } from './bank/newCard'
import { instalmentButtons, nextInstalment } from './order/instalmentOrder'

const folder = '/customAddons4/LeaseMallGoods'

async function typeCode(app: OpenApp) {
  await app.tap('获取验证码')
  const [, code = ''] = /演示验证码：(\d+)/.exec(app.text) ?? []
  await app.type('请输入验证码', code)
}

async function orderFromGoods(app: OpenApp, provider: string) {
  await app.tap('分期购')
  await app.tap('200g 罐装')
  await app.tap('分期购')
  await app.tap('确定')
  expect(app.text).toContain('请选择支付方式')
  await app.tap(provider)
  await app.tap('确定')
  expect(app.route).toBe(`${folder}/order/OrderSubmit`)
}

it('sells by bank card: the card is bound on the way, the order confirmed, an instalment paid early', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.open(`${folder}/goodsDetail/goodsDetail`, { goods_id: 3 })
  await orderFromGoods(app, '微信分期购')
  expect(app.text).toContain('分期购计划')

  await app.tap('去支付')
  await app.tap('+添加银行卡')
  await app.type('请输入真实姓名', '林小满')
  await app.type('请输入身份证', '330102199001011234')
  await app.type('请输入银行卡号', '6214830100001234')
  await app.tap('请选择银行')
  await app.tap('招商银行')
  await app.type('请输入银行预留手机号', '13800000009')
  await app.tap('提交')
  expect(app.text).toContain('请勾选银行卡协议')
  await app.tap('勾选即视为您已认真阅读、完全知悉并认同')
  await app.tap('提交')
  await typeCode(app)
  await app.tap('确认绑卡')
  expect(app.text).toContain('绑定成功')
  await app.wait(1500)

  // The dialog has stayed open.
  await app.tap('招商银行（6214830100001234）')
  app.mall.refuseNext(leaseMallGoodsApi.leaseCreate, '请稍后再试')
  await app.tap('确认下单', 1)
  // The card is still chosen.
  await app.tap('去支付')
  await app.tap('确认下单', 1)
  expect(app.route).toBe(`${folder}/order/index`)
  const created = app.mall.callsOf(leaseMallGoodsApi.leaseCreate).slice(1)
  expect(created.map(({ query }) => query)).toEqual([
    { type: 'buy_now', data: expect.objectContaining({ goods_id: 3, pay_type: 'baofu', num: 1 }) },
  ])

  await app.tap('确认订单')
  await app.tap('招商银行（6214830100001234）')
  await app.tap('确认下单', 1)
  expect(app.text).toContain('期数：0/6')
  await app.tap('提前付款')
  expect(app.text).toContain('付款期数：第1期（2027-01-31）')
  await app.tap('招商银行（6214830100001234）')
  // Two orders offer it, and the dialog has it as its title.
  await app.tap('提前付款', 3)
  expect(app.query).toMatchObject({ type: '2', mobile: '13800000009' })
  await typeCode(app)
  await app.tap('提前付款')
  await app.wait(1500)
  expect(app.text).toContain('期数：1/6')

  await app.tap('期数：1/6')
  await app.tap('查看详情')
  expect(app.route).toBe('/plugins/pages/order/list')
  expect(app.text.match(/正山小种/g)).toHaveLength(1)
})

async function openEarlyPayment(app: OpenApp) {
  await app.tap('提前付款')
  await app.tap('江南银行（6228480402564890018）')
  await app.tap('提前付款', 2)
  await typeCode(app)
}

it('shows an early payment to who has gone back before its reply', async () => {
  const app = await openApp(`${folder}/order/index`, { as: 'shopper' })
  await openEarlyPayment(app)
  const arrive = app.mall.hold(leaseMallGoodsApi.confirmPay)
  await app.tap('提前付款')
  await app.back()
  arrive()
  await app.settle()
  expect(app.has('期数：3/6')).toBe(true)
})

it('has an early payment without a reply looked up before another is made', async () => {
  const app = await openApp(`${folder}/order/index`, { as: 'shopper' })
  await openEarlyPayment(app)
  app.mall.loseReply(leaseMallGoodsApi.confirmPay)
  await app.tap('提前付款')
  expect(app.text).toContain('以免重复付款')
  await app.wait(1500)
  expect([app.route, app.has('期数：3/6')]).toEqual([`${folder}/order/index`, true])
  await app.wait(60_000)
  await openEarlyPayment(app)
  await app.tap('提前付款')
  expect(app.has('再次提交')).toBe(true)
})

const params = { goods_id: 3, num: 1 }
const inAlipay = formatAddress({ route: `${folder}/order/OrderSubmit`, query: { params } })

it('leads into Alipay once, and tells when the order is paid there', async () => {
  const app = await openApp(inAlipay, { as: 'shopper' })
  expect(app.text).not.toContain('分期购计划')
  await app.tap('去支付')
  expect(app.route).toBe(`${folder}/order/toPay`)
  await app.tap('打开支付宝')
  await app.wait(2000)
  await app.reload()
  expect(app.has('打开支付宝')).toBe(false)
  await app.tap('跳转分期购记录')
  expect(app.route).toBe(`${folder}/order/index`)
  await app.tap('已完成')
  expect(app.text).toContain('正山小种')
  expect(app.mall.callsOf(leaseMallGoodsApi.leaseCreate)).toHaveLength(1)
})

it('orders once, though the reply got lost', async () => {
  const app = await openApp(inAlipay, { as: 'shopper' })
  app.mall.loseReply(leaseMallGoodsApi.leaseCreate)
  await app.tap('去支付')
  await app.tap('去支付')
  expect(app.route).toBe(`${folder}/order/index`)
  expect(app.mall.callsOf(leaseMallGoodsApi.leaseCreate)).toHaveLength(1)
  await app.tap('去付款')
  await app.tap('没有安装支付宝')
  expect(app.text).toContain('跳转失败')
})

it('orders the same once more where only the order before has arrived', async () => {
  const { mall } = await openApp(inAlipay, { as: 'shopper' })
  mall.loseReply(leaseMallGoodsApi.leaseCreate)
  const app = await openApp(inAlipay, { as: 'shopper', mall })
  await app.tap('去支付')
  const again = await openApp(inAlipay, { as: 'shopper', mall })
  mall.lose(leaseMallGoodsApi.leaseCreate)
  await again.tap('去支付')
  await again.tap('去支付')
  expect(again.text).not.toContain('订单已提交')
})

it('orders nothing without an address', async () => {
  const app = await openApp(inAlipay, { as: 'newcomer' })
  await app.tap('去支付')
  expect(app.text).toMatch(/请添加地址.*请选择收货地址/)
  expect(app.mall.callsOf(leaseMallGoodsApi.leaseCreate)).toEqual([])
})

it.each([
  [['baofu'], '分期购计划'],
  [[], '该商品未设置支付方式'],
])('asks for no provider of a goods that is offered with %j', async (pay_type, words) => {
  answer(leaseMallGoodsApi.getGoodsConfig, () => ({ pay_type }))
  const app = await openApp(`${folder}/goodsDetail/goodsDetail?goods_id=3`, { as: 'shopper' })
  await app.tap('分期购')
  await app.tap('200g 罐装')
  await app.tap('分期购')
  expect(app.text).toContain(words)
})

const order = { id: 1, goods_id: 3, created_at: '', nums: 2, order_type: 2, order_status: 2 }
it.each([
  [0, 2, ['确认订单']],
  [1, 2, ['提前付款']],
  [2, 2, ['提前付款']],
  [3, 2, []],
  [0, 1, ['去付款']],
  [2, 1, []],
])('an order in state %i with provider %i offers %j', (order_status, order_type, names) => {
  expect(instalmentButtons({ ...order, order_status, order_type }).map(({ name }) => name)).toEqual(names)
})

it.each([
  [[{ period: 3, date: '2027-03-01' }], 0, '第1期（2027-03-01）'],
  [[{ period: 1, date: '2027-03-01' }], 1, '第2期'],
  [[{ period: 1 }], 0, '第1期'],
  [undefined, 4, '第5期'],
])('names the next instalment of %j after %i', (baofu_deduct_info, nums, text) => {
  expect(nextInstalment({ ...order, nums, baofu_deduct_info })).toBe(text)
})

const card = {
  real_name: '林小满',
  id_number: '330102199001011234',
  bank_card: '621483010001',
  type: CardType.debit as number,
  bank: { id: 1, name: '江南银行' },
  mobile: '13800000001',
  safety_code: '',
  bank_card_valid_date: '',
  is_agree: true,
}
it.each([
  [{}, undefined],
  [{ real_name: '', is_agree: false }, '请输入姓名'],
  [{ id_number: '33010219900101123' }, '请输入正确的身份证'],
  [{ id_number: '3301021990010112345' }, '请输入正确的身份证'],
  [{ bank_card: '62148301000' }, '请输入正确的银行卡号'],
  [{ bank_card: '62148301000012345678' }, '请输入正确的银行卡号'],
  [{ bank: undefined }, '请选择银行'],
  [{ mobile: '1380000' }, '请输入正确的手机号'],
  [{ is_agree: false }, '请勾选银行卡协议'],
])('says of a card with %j: %s', (fields, problem) => {
  const typed = { ...card, ...fields }
  expect(firstProblem(newCardFields(typed).filter((field) => field !== false) as AnyField[], typed)).toBe(
    problem,
  )
})

it('shows long card numbers in part, and banks by their signs', () => {
  expect(maskedNumber('6222 0212 0204 1234')).toBe('6222 **** **** 1234')
  expect(maskedNumber('62220212')).toBe('62220212')
  expect(bankLogoPath('中国工商银行')).not.toBe(bankLogoPath('中国银行'))
  expect(bankLogoPath('青禾银行')).toBe(bankLogoPath())
})

it('finds banks below the headings of their groups, thirty rows at a time', async () => {
  const app = await openApp(`${folder}/bank/cardDetail`)
  expect(app.has('稻香农商银行')).toBe(false)
  await app.reachBottom()
  expect(app.text).toMatch(/稻香农商银行.*没有更多了/)
  await app.type('请输入银行名称', '农商 ')
  await app.tap('搜索')
  expect(app.text).not.toMatch(/城市商业银行|全国性银行/)
  expect(app.text).toMatch(/农村商业银行 稻香农商银行/)
})
