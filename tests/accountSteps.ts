import { bills } from '@mall/stock/money/bills'
import { mallApi } from '@/utils/api'
import type { OpenApp } from './kit'

/** The code that the demo mall has answered. */
export function codeIn(text: string) {
  return /演示验证码：(\d{6})/.exec(text)?.[1] ?? ''
}

/** Asks for a code and types what the demo mall has answered. */
export async function typeCode(app: OpenApp, field = '验证码') {
  await app.tap('获取验证码')
  await app.type(field, codeIn(app.text))
}

/** On the login page, by password. */
export async function logIn(app: OpenApp, mobile: string, password = 'demo1234') {
  await app.tap('密码登录')
  await app.type('请输入您的手机号', mobile)
  await app.type('请输入您的密码', password)
  await app.tap('阅读并同意')
  await app.tap('登录', 1)
}

/** On the page of a new address, by pasting one. */
export async function fillAddress(app: OpenApp) {
  await app.tap('输入或粘贴地址，可自动识别')
  const box =
    '输入或粘贴地址文本，自动识别收货人姓名、电话和地址。例如：张三 13800000000 浙江省杭州市西湖区文三路1号'
  await app.type(box, '王五 13900000005 浙江省杭州市西湖区文三路 9 号')
  await app.tap('识别')
  await app.tap('保存收货地址')
  await app.wait(1000)
}

const amountDue = ({ text }: OpenApp) => /确认支付 ￥([\d.]+)/.exec(text)?.[1] ?? ''

/** At the cashier, which has to ask for this amount where one is given: out of the balance, with the pay password. */
export async function payFromBalance(app: OpenApp, amount = amountDue(app)) {
  await app.tap('余额支付')
  await app.tap(`确认支付 ￥${amount}`)
  await app.press('123456')
}

/** The same by a payment app, which has yet to say what has become of it. */
export async function payByWeChat(app: OpenApp, amount = amountDue(app)) {
  await app.tap('微信支付')
  await app.tap(`确认支付 ￥${amount}`)
}

/** By one that never does, until the cashier asks whether it is paid. */
export async function payUnheard(app: OpenApp, amount?: string) {
  await payByWeChat(app, amount)
  await app.tap('没有回应')
  await app.wait(5000)
}

/** The money for what the cashier was opened for last arrives, however it was left; `opened`: 0 for the first one. */
export function payLate({ mall }: OpenApp, opened = -1) {
  const book = mall.of(bills)
  book.settle(book.find(mall.callsOf(mallApi.default.payType).at(opened)?.query.trade_no as string))
}
