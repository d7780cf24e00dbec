import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { pageStack } from '@/platform/pages'
import { kelmontStaff, zentaroStaff } from '@/utils/session/backOffices'
import { clinicConfigApi, clinicFinanceApi, clinicLoginApi, clinicOfficeApi, rememberedLogin } from './api'

const office = '/customDesigns/Zentaro/Store'
const openOffice = (page: string, staff: 'zentaro' | 'zentaro-2' = 'zentaro') =>
  openApp(office + page, { as: 'shopper', staff })

it('logs the staff in as members, too, and out of both', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper', staff: 'kelmont' })
  expect([app.has('林小满'), kelmontStaff.isSignedIn()]).toEqual([true, true])
  await app.open(`${office}/index`)
  expect(app.route).toBe(`${office}/login`)
  await app.tap('登录')
  expect(app.has('请输入商家账号')).toBe(true)
  await app.type('商家账号', '13800000003')
  await app.type('商家密码', 'wrong')
  await app.tap('登录')
  expect([app.text.includes('账号或密码不正确'), zentaroStaff.isSignedIn()]).toEqual([true, false])
  await app.type('商家密码', 'demo1234')
  await app.tap('记住账号')
  await app.tap('登录')
  expect([app.route, app.mall.callsOf(clinicLoginApi.login).at(-1)?.query]).toEqual([
    `${office}/index`,
    { username: '13800000003', password: 'demo1234', remember: true, captcha: '' },
  ])
  expect(kelmontStaff.isSignedIn()).toBe(false)
  // Nothing of the former member is left behind the office.
  expect(pageStack().open).toHaveLength(1)
  expect(rememberedLogin.get()).toEqual({ username: '13800000003', remember: true })

  await app.tap('设置')
  await app.tap('退出登录')
  expect([app.route, app.has('周启航'), app.has('林小满')]).toEqual(['/pages/user/index', false, false])
  expect(zentaroStaff.isSignedIn()).toBe(false)
})

it('shows money and staff to the administrator alone, and nothing earned as 0', async () => {
  const app = await openOffice('/index')
  expect(app.text).toMatch(/2680.50 可提现 0 待结算/)
  answer(clinicOfficeApi.home, () => ({ storeList: [], currentType: 1, info: { balance: '' } }))
  await app.reload()
  expect(app.text).toMatch(/\* 可提现 \* 待结算/)
  const employee = await openOffice('/index', 'zentaro-2')
  expect(['可提现', '员工管理', '提现', '核销'].map((words) => employee.has(words))).toEqual([
    false,
    false,
    false,
    true,
  ])
})

it('works for the clinic that was chosen', async () => {
  const app = await openOffice('/index')
  await app.tap('安和门诊·华星时代广场店')
  await app.tap('安和门诊·黄龙体育中心店')
  expect(app.text).toMatch(/0.00 可提现 368 待结算/)
  await app.tap('全部订单')
  expect(app.text).toContain('安和门诊·黄龙体育中心店 已关闭')
})

it('tells patients what the clinic says of itself, and takes its regions in the name of the staff', async () => {
  const app = await openOffice('/storeConfig/storeConfig')
  await app.type('门诊名称', '安和门诊·文三路店')
  await app.tap('接诊信息')
  expect(app.mall.callsOf(clinicConfigApi.regions).length).toBeGreaterThan(0)
  await app.tap('保存')
  expect(app.has('保存成功')).toBe(true)
  await app.open('/customDesigns/Zentaro/Outpatient/order/storeList')
  expect(app.has('安和门诊·文三路店')).toBe(true)
})

it('keeps what a colleague has changed of the clinic while its form was open', async () => {
  const app = await openOffice('/storeConfig/storeConfig')
  await clinicConfigApi.save({ shop_mobile: '13900000009' })
  await app.type('门诊名称', '安和门诊·文三路店')
  await app.tap('保存')
  expect(await clinicConfigApi.load()).toMatchObject({
    store_name: '安和门诊·文三路店',
    shop_mobile: '13900000009',
  })
})

it('gives new staff the end of their mobile as password', async () => {
  const app = await openOffice('/person/list')
  await app.tap('添加员工')
  await app.type('员工姓名', '许安宁')
  await app.type('手机号码', '13900001234')
  await app.tap('角色')
  await app.tap('确认')
  await app.tap('确认')
  await app.wait(1000)
  expect([app.route, app.has('许安宁')]).toEqual([`${office}/person/list`, true])
  await app.open(`${office}/login`)
  await app.type('商家账号', '13900001234')
  await app.type('商家密码', '001234')
  await app.tap('登录')
  expect([app.route, app.has('许安宁')]).toEqual([`${office}/index`, true])
})

it('lets staff in after a slow reply, beside the member who has logged in meanwhile', async () => {
  const app = await openApp('/pages/index/index')
  const release = app.mall.hold(clinicLoginApi.login)
  await app.open(`${office}/login`)
  await app.type('商家账号', '13800000003')
  await app.type('商家密码', 'demo1234')
  await app.tap('登录')
  await app.open('/pages/public/login')
  await logIn(app, '13800000002')
  release()
  await app.settle()
  expect([zentaroStaff.isSignedIn(), localStorage.getItem('token')]).toEqual([true, 'demo-102'])
})

it('pays a clinic’s money out once, and leaves less of it', async () => {
  const app = await openOffice('/index')
  await app.tap('提现')
  await app.type('支付宝用户名', '周启航')
  await app.type('支付宝账号', '13800000003')
  await app.type('最高可提现2680.50元', '680.5')
  await app.doubleTap('确认提现')
  await app.press('123456')
  expect(app.mall.callsOf(clinicFinanceApi.withdraw)).toHaveLength(1)
  await app.back()
  expect(app.text).toContain('2000.00 可提现')
})

it.each([
  [`${office}/login`, '商家账号', '商家密码', zentaroStaff, /账号:-- ID:--/],
  [
    '/customDesigns/Kelmont/pages/login/login',
    '登录账号',
    '登录密码',
    kelmontStaff,
    /-- 总业绩 -- 总提成 -- 可提现/,
  ],
])('%s lets staff in whom the mall doesn’t describe', async (login, account, password, { session }, home) => {
  const isKelmont = login.includes('Kelmont')
  const app = await openApp(login)
  answer(session.load, () => refuse('接口不存在', 404))
  await app.type(account, isKelmont ? '13800000001' : '13800000003')
  await app.type(password, 'demo1234')
  await app.tap('登录', isKelmont ? 1 : 0)
  expect(app.text).toMatch(home)
})
