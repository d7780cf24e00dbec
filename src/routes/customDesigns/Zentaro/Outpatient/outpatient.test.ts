/*
 * Walks through the outpatient pages: who may open them, how patients load, and how reports,
 * prescriptions and orders behave. Most tests start as a member with patients; the newcomer has
 * none and is asked to add one. Replies that are held or refused show what a tap, a failure or a
 * change of member does to the shared list of patients. The tables at the end check the masking of
 * card numbers and the reading of prescription states without any page.
 */
import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { logIn, payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { emitAppEvent } from '@/utils/page/eventHub'
import { useZentaroStore } from '../store'
import { inspectApi, patientApi, prescriptionApi } from '../api'
import { IdCardMask } from '../IdCardMask'
import { isOrdered, isUnpaid, rp_status_text } from '../papers'

/**
 * vi.mock() is moved above the imports, so the function it uses has to be created just as early.
 */
const openDocument = vi.hoisted(() => vi.fn<() => Promise<boolean>>())
// Replaces the one function and leaves the rest of the module as it is.
vi.mock('@/platform/files', async (original) => ({ ...(await original<object>()), openDocument }))

const folder = '/customDesigns/Zentaro/Outpatient'
const noPatient = '您还没有就诊人'

it('opens its pages to whoever has a patient, and asks others for one', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  expect(app.text).toContain(noPatient)
  await app.tap('取消')
  await app.tap('处方订单')
  // Without a patient the tap leads nowhere and the question comes up again.
  expect([app.route, app.text]).toEqual([`${folder}/index`, expect.stringContaining(noPatient)])

  await app.tap('去添加')
  await app.type('姓名', '陈安')
  await app.type('手机号码', '13900000008')
  await app.type('身份证号', '330106199003074321')
  await app.tap('请选择性别')
  await app.tap('女')
  await app.tap('确认')
  await app.tap('保存')
  // No age was typed, yet one is sent; 女 goes out as 0.
  expect(app.mall.callsOf(patientApi.save)[0]?.query).toMatchObject({
    name: '陈安',
    idCardNo: '330106199003074321',
    age: '36',
    gender: 0,
  })
  // The form leaves by backLater(), so the page behind it takes a moment to come back.
  await app.wait(1000)
  expect(app.text).toContain('陈安 身份证 330***********4321')
  await app.tap('健康档案')
  expect([app.route, app.text]).toEqual([`${folder}/patient/detail`, expect.stringContaining('暂无记录')])
})

it('has a tap wait for patients who are on their way', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  // The list stays on its way until release(), so the tap falls in between.
  const release = app.mall.hold(patientApi.list)
  await app.open(`${folder}/index`)
  await app.tap('体检报告')
  expect([app.route, app.text]).toEqual([`${folder}/index`, expect.not.stringContaining(noPatient)])
  release()
  await app.settle()
  expect(app.route).toBe(`${folder}/inspect/list`)
  // The tap waited for the request already under way and did not send a second one.
  expect(app.mall.callsOf(patientApi.list)).toHaveLength(1)
})

it('says nothing of missing patients after a failure, and asks for them again', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  // Only the first request fails; the tap further down asks again and gets through.
  app.mall.refuseNext(patientApi.list, '系统繁忙')
  await app.open(`${folder}/index`)
  expect([app.has('系统繁忙'), app.text]).toEqual([true, expect.not.stringContaining(noPatient)])
  await app.tap('处方档案')
  expect(app.route).toBe(`${folder}/rp/list`)
})

it('shows the records again to whose session had ended', async () => {
  const app = await openApp(`${folder}/reserve/list`, { as: 'shopper' })
  // Ends the session while the page is open. The login that follows fires the event on which
  // patientPage() loads the patients again.
  emitAppEvent('sessionRefused')
  await app.settle()
  await logIn(app, '13800000001')
  expect([app.route, app.has('林小满'), app.has('出示核销码')]).toEqual([
    `${folder}/reserve/list`,
    true,
    true,
  ])
})

it('keeps patients who arrive late from whoever has logged in since', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  const release = app.mall.hold(patientApi.list)
  await app.open(`${folder}/index`)
  // The request was sent with the first member's token. By the time it is answered the token is
  // another, so loadPatients() must not store the list.
  emitAppEvent('sessionRefused')
  await app.settle()
  await logIn(app, '13800000003')
  release()
  await app.settle()
  expect(useZentaroStore().patientList).toEqual([])
})

it('lists reports for one patient at a time, and narrows them to clinics and days', async () => {
  const app = await openApp(`${folder}/inspect/list`, { as: 'shopper' })
  // Reads the latest request each time it is called, so one helper serves after every change of a
  // filter.
  const asked = () => app.mall.callsOf(inspectApi.list).at(-1)?.query
  expect(asked()).toMatchObject({ patient_id: '1', one_year: '1', start: '', end: '' })
  await app.type('搜索门诊名称', '西溪')
  await app.tap('搜索')
  expect(asked()).toMatchObject({ shop: '西溪', one_year: '1' })
  // The lookahead rejects the text if the other clinic occurs anywhere in it, not just before the
  // match.
  expect(app.text).toMatch(/^(?!.*黄龙体育中心店).*西溪湿地店/)

  await app.tap('切换就诊人')
  await app.tap('林建国')
  expect(asked()).toMatchObject({ patient_id: '2' })
  expect(app.text).toMatch(/^(?!.*患者名字： 林小满).*患者名字： 林建国/)
})

it('hands the whole address of a signed report to the viewer', async () => {
  const app = await openApp(`${folder}/inspect/list`, { as: 'shopper' })
  await app.tap('查看体检报告')
  const viewer = new URL(document.querySelector('iframe')?.src ?? '')
  expect(viewer.pathname).toMatch(/pdf\/web\/viewer\.html$/)
  const file = new URL(viewer.searchParams.get('file') ?? '')
  // The signature holds +, / and =. Unless the whole address is encoded as one parameter, the +
  // would be read as a space and the file's own parameters could be lost to the viewer.
  expect(Object.fromEntries(file.searchParams)).toMatchObject({ id: '12', sign: 'a+b/c=' })
  await app.open(`${folder}/inspect/detail`)
  expect(app.text).toContain('暂无报告数据')
})

it('leaves a report to the phone’s own viewer, and offers another try where that fails', async () => {
  const app = await openApp(`${folder}/inspect/list`, { as: 'shopper' })
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('android')
  // The first try fails and the second succeeds, after which the list is still in front.
  openDocument.mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await app.tap('查看体检报告')
  expect(app.text).toContain('文件资源加载失败')
  await app.tap('重新加载')
  expect(app.route).toBe(`${folder}/inspect/list`)
})

it('orders a prescription once, at the clinic that was chosen', async () => {
  const app = await openApp(`${folder}/rp/list`, { as: 'shopper' })
  await app.tap('上呼吸道感染处方')
  expect(app.text).toContain('用法：每次500mg 每日3次 口服7天')
  await app.tap('去支付')
  await app.tap('配药门诊')
  await app.tap('联系')
  // The button for calling sits inside the card, and its tap must not count as choosing the
  // clinic.
  expect(app.route).toBe(`${folder}/order/storeList`)
  await app.tap('取消')
  await app.tap('安和门诊·黄龙体育中心店')
  expect(app.route).toBe(`${folder}/order/orderSubmit`)
  expect(app.has('安和门诊·黄龙体育中心店')).toBe(true)
  await app.tap('提交订单')
  // The clinic chosen by name arrives as number 2, next to the number of the prescription.
  expect(app.mall.callsOf(mallApi.order.create)[0]?.query).toMatchObject({
    type: 'buy_now',
    data: { extra_info: { zentaro_rp_order_rp_id: 5 }, zentaro_store_id: 2 },
  })
  await payFromBalance(app)
  await app.open(`${folder}/rp/detail`, { id: 5 })
  expect([app.has('去支付'), app.has('查看订单')]).toEqual([false, true])
  await app.tap('查看订单')
  expect(app.route).toBe('/plugins/pages/order/detail')
  expect([app.has('安和门诊·黄龙体育中心店'), app.has('修改地址')]).toEqual([true, false])

  // Opens the order page directly with the same prescription, past the button that is gone by now,
  // and is turned down.
  const params = JSON.stringify({ extra_info: { zentaro_rp_order_rp_id: 5 } })
  await app.open(`${folder}/order/orderSubmit`, { type: 'buy_now', params })
  expect(app.text).toContain('该处方已下单')
})

it('takes the orders for goods of the clinics', async () => {
  const app = await openApp('/plugins/pages/goods/detail?proId=944', { as: 'shopper' })
  await app.tap('立即购买')
  await app.tap('立即购买')
  expect([app.route, app.has('配药门诊')]).toEqual([`${folder}/order/orderSubmit`, true])
})

it('shows staff a prescription without what patients do with it', async () => {
  const app = await openApp(`${folder}/rp/detail?id=5&type=admin`, { as: 'shopper', staff: 'zentaro' })
  expect([app.has('查看体检报告'), app.has('去支付')]).toEqual([true, false])
  // Staff see the prescription without a single call to the patients' own endpoint.
  expect(app.mall.callsOf(prescriptionApi.detail)).toHaveLength(0)
})

// The pattern needs 3 + 4 characters. With exactly seven nothing is hidden and the stars are
// merely put between; with five it doesn't match and the number stays as it is.
it.each([
  ['320102199205184321', '320***********4321'],
  ['1234567', '123***********4567'],
  ['12345', '12345'],
  ['', '未知'],
])('shows the identity number %s as %s', (number, shown) => {
  expect(IdCardMask(number)).toBe(shown)
})

// Both 0 and -20 count as unpaid, so a check for 0 alone would miss one; -10 is neither unpaid nor
// ordered.
it.each([
  [0, '未支付', true, false],
  [-20, '未支付', true, false],
  [3, '已下单', false, true],
  [-10, '已失效', false, false],
])('reads the state %i of a prescription as %s', (status, text, unpaid, ordered) => {
  expect([rp_status_text(status), isUnpaid(status), isOrdered(status)]).toEqual([text, unpaid, ordered])
})
