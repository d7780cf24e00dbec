import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { merchantClerkApi, merchantOrderApi } from './api'

const office = '/customDesigns/DravikStore/merchant'
const openOffice = (page: string) => openApp(office + page, { as: 'shopper', staff: 'dravik' })

it('counts what waits, and confirms a delivery once it has been asked about', async () => {
  const app = await openOffice('/index')
  expect(app.text).toMatch(/1 待自提 1 待配送/)
  await app.tap('待配送')
  expect(app.mall.callsOf(merchantOrderApi.list).at(-1)?.query).toMatchObject({ order_status: '1' })
  await app.tap('碧螺春 花果香')
  expect(app.text).toMatch(/买家已付款 .*送达时间 - /)
  await app.tap('确认送达')
  await app.tap('取消')
  expect(app.mall.callsOf(merchantOrderApi.takeDelivery)).toHaveLength(0)
  await app.tap('确认送达')
  await app.tap('确定')
  expect([app.has('确认送达成功'), app.has('交易完成'), app.has('确认送达')]).toEqual([true, true, false])
})

it('takes a scanned code by the button alone, and ends in the log whatever the server says', async () => {
  const app = await openOffice('/WriteOff/index?type=admin')
  const sent = () => app.mall.callsOf(merchantClerkApi.writeOff).map(({ query }) => query.clerk_code)
  await app.tap('确认核销')
  expect([app.has('请输入预约码'), app.query?.tabIndex]).toEqual([true, '1'])

  await app.tap('核销', 0)
  await app.tap('点击扫描二维码核销')
  await app.type('输入二维码或条形码的内容', '21000010')
  await app.tap('确认')
  expect(sent()).toEqual([''])
  await app.tap('确认核销')
  expect(sent()).toEqual(['', '21000010'])
  expect(app.text).toMatch(/核销记录 凤凰单丛 蜜兰香 .*核销成功/)
})

it('keeps a typed code for whoever has to log in first', async () => {
  const app = await openApp(`${office}/WriteOff/index`)
  await app.type('请输入预约码核销', '21000010')
  await app.tap('确认核销')
  await app.type('商家账号', '13800000001')
  await app.type('登录密码', 'demo1234')
  await app.tap('登录')
  await app.tap('确认核销')
  expect(app.has('核销成功')).toBe(true)
})

it('takes back, also without a shopper’s login, what others have sent, and shows it in the list', async () => {
  const app = await openApp(`${office}/order/refundList`, { staff: 'dravik' })
  await app.tap('凤凰单丛 蜜兰香')
  await app.tap('确认收货')
  await app.tap('确定')
  expect([app.has('售后完成'), app.has('确认收货')]).toEqual([true, false])
  await app.back()
  expect(app.has('待商家收货')).toBe(false)
})

it('changes a password by the code that the mobile gets, which the next login needs', async () => {
  const app = await openOffice('/index')
  await app.tap('设置')
  await app.tap('修改密码')
  await app.tap('获取验证码')
  const code = /演示验证码：(\d+)/.exec(app.text)?.[1] ?? ''
  await app.type('验证码', code)
  await app.type('密码', 'new-1234')
  await app.type('确认密码', 'new-12')
  await app.tap('提交')
  expect(app.has('两次密码不一致')).toBe(true)
  await app.type('确认密码', 'new-1234')
  await app.tap('提交')
  expect([app.has('密码已修改'), app.route]).toEqual([true, `${office}/setting/changePwd`])

  await app.back()
  await app.tap('退出登录')
  expect(app.route).toBe('/pages/user/index')
  await app.open(`${office}/index`)
  await app.type('商家账号', '13800000001')
  await app.type('登录密码', 'demo1234')
  await app.tap('登录')
  expect(app.text).toContain('账号或密码不正确')
  await app.type('登录密码', 'new-1234')
  await app.tap('登录')
  expect(app.route).toBe(`${office}/index`)
})
