import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { patients } from '@mall/stock/clinic/patients'
import { clinic } from '@mall/stock/clinic/clinic'
import { demoPeople } from '@mall/stock/people/people'
import { ageOf } from '@/modules/people/patientForm'
import { payFromBalance } from '@tests/accountSteps'
import { institution } from '@mall/stock/clinic/team'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { OrderStatus } from '@/utils/api/records/order'
import { clinicOrderApi, patientApi, registrationApi } from '../api'
import type { ClinicOrder } from '../records/orders'
import { pageButtons, rowButtons, stateOf } from './registrations'

const folder = '/customDesigns/Tovimar/clientSide'
const store = '青禾中医诊所·华星时代广场店'
const baby = { name: '林小果', mobile: '13800000012', id_no: '320102202606014321', age: 0, gender: 0 }
const booking = {
  params: JSON.stringify({
    patient_id: 2,
    store_id: 1,
    department_id: 1,
    doctor_id: 1,
    time_id: 1_000_004,
  }),
}

it('books for the patient who was chosen, and shows the code until the staff have scanned it', async () => {
  const app = await openApp(`${folder}/register/index`, { as: 'shopper' })
  await app.tap('切换就诊人')
  await app.tap('林建国 13800000011')
  await app.tap(store)
  await app.back()
  expect(app.text).toContain('当前就诊人：林建国')
  await app.tap(store)
  await app.tap('内科')
  await app.back()
  await app.tap('中医科')
  await app.tap('2027-01-02（周六）上午')
  await app.tap('确定')
  await app.type('自我病情描述', '咳嗽三天')
  await app.tap('提交挂号')
  expect(app.mall.callsOf(clinicOrderApi.create)[0]?.query).toMatchObject({
    type: 'registration_now',
    data: { patient_id: 2, store_id: 1, doctor_id: 1, illness: '咳嗽三天' },
  })
  await payFromBalance(app, '50.00')
  expect([app.route, app.query]).toEqual([`${folder}/registerOrderList`, { tabIndex: '0' }])

  await app.tap('林建国')
  expect(app.route).toBe(`${folder}/registerOrderDetail`)
  await app.tap('报到核销码')
  const [, code = ''] = /报到核销码：(\d+)/.exec(app.text) ?? []
  app.mall.of(clinic).checkIn(code, 2)
  await app.browserBack()
  expect([app.has('报到核销码'), app.has('去评价')]).toEqual([false, true])
})

it('pays the registration that exists, though its reply got lost', async () => {
  const app = await openApp(`${folder}/register/reserveSubmit`, { as: 'shopper' })
  expect(app.text).toContain('参数错误')
  await app.open(`${folder}/register/reserveSubmit`, booking)
  app.mall.loseReply(clinicOrderApi.create)
  await app.tap('提交挂号')
  await app.tap('提交挂号')
  await payFromBalance(app, '50.00')
  expect(app.mall.callsOf(clinicOrderApi.create)).toHaveLength(1)
})

it('asks who has left before the reply got lost whether to register once more', async () => {
  const app = await openApp(`${folder}/register/index`, { as: 'shopper' })
  await app.open(`${folder}/register/reserveSubmit`, booking)
  app.mall.loseReply(clinicOrderApi.create)
  app.find('提交挂号').click()
  await app.back()
  await app.open(`${folder}/register/reserveSubmit`, booking)
  await app.tap('提交挂号')
  expect(app.text).toContain('确定要再次提交吗')
  await app.tap('先去查看')
  expect(app.mall.callsOf(clinicOrderApi.create)).toHaveLength(1)
})

it('tells the doctor what was added to the complaint after a reply got lost', async () => {
  const app = await openApp(`${folder}/register/reserveSubmit?params=${booking.params}`, { as: 'shopper' })
  app.mall.loseReply(clinicOrderApi.create)
  await app.type('自我病情描述', '咳嗽')
  await app.tap('提交挂号')
  await app.type('自我病情描述', '咳嗽，对青霉素过敏')
  await app.tap('提交挂号')
  await payFromBalance(app, '50.00')
  const paid = app.mall.of(clinic).visits.find(({ status }) => status === OrderStatus.awaitingPickup)
  expect(paid?.illness).toBe('咳嗽，对青霉素过敏')
})

it('books nothing twice that needs no payment, though its reply got lost', async () => {
  const app = await openApp(`${folder}/register/reserveSubmit?params=${booking.params}`, { as: 'shopper' })
  app.mall.loseReply(clinicOrderApi.create)
  await app.tap('提交挂号')
  const made = app.mall.of(clinic).visits.find(({ createdAt }) => createdAt >= Date.now() - 1000)
  if (made) made.status = OrderStatus.awaitingPickup
  await app.tap('提交挂号')
  expect(app.mall.callsOf(clinicOrderApi.create)).toHaveLength(1)
  expect([app.route, app.has('订单已提交')]).toEqual([`${folder}/registerOrderList`, true])
})

it('asks who somebody is before they may register', async () => {
  const app = await openApp(`${folder}/register/reserveSubmit?params=${booking.params}`, { as: 'shopper' })
  app.mall.refuseNext(clinicOrderApi.create, '请先实名认证', { code: -201 })
  await app.tap('提交挂号')
  expect([app.has('余额支付'), app.text]).toEqual([false, expect.stringMatching(/实名|认证/)])
})

it('takes one time among those of all doctors, and says which are full', async () => {
  const app = await openApp(`${folder}/register/timeSelect?id=1&patient_id=2&store_id=1`, { as: 'shopper' })
  const chosen = () => document.querySelectorAll('[aria-pressed="true"]').length
  await app.tap('确定')
  expect(app.text).toContain('请先选择时间')
  const tomorrow = '2027-01-02（周六）上午'
  await app.tap(tomorrow, 0)
  await app.tap(tomorrow, 1)
  expect(chosen()).toBe(1)
  await app.tap(tomorrow, 2)
  expect([app.has('该时间段挂号人数已满'), chosen()]).toEqual([true, 1])
  expect(app.has('2027-01-07（周四）下午')).toBe(false)
  await app.tap('查看近七天排班')
  expect(app.has('2027-01-07（周四）下午')).toBe(true)
  await app.tap('确定')
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ doctor_id: 101, department_id: 1, store_id: 1 })

  // Somebody else has taken it.
  answer(registrationApi.doctors, () => ({ list: [{ user_id: 101, account: '叶清和' }] }))
  await app.back()
  await app.tap('确定')
  expect(app.has('请先选择时间')).toBe(true)
})

it('lets somebody without patients add one before they go on', async () => {
  const app = await openApp(`${folder}/register/timeSelect?id=1&patient_id=0&store_id=1`, { as: 'newcomer' })
  await app.tap('2027-01-02（周六）上午', 0)
  await app.tap('确定')
  expect([app.route, app.has('请先添加就诊人')]).toEqual([`${folder}/register/addPatient`, true])
  app.mall.of(patients).add({ ...baby, userId: demoPeople.newcomer.user_id })
  await app.back()
  await app.tap('确定')
  expect([app.route, app.has('林小果')]).toEqual([`${folder}/register/reserveSubmit`, true])
})

it('goes on for the patient whose registration it was, and keeps a choice that was quicker than the list', async () => {
  const app = await openApp(`${folder}/registerOrderDetail?id=72002`, { as: 'shopper' })
  await app.tap('上传其他医疗机构数据')
  expect(app.text).toContain('当前就诊人：林建国')
  const release = app.mall.hold(patientApi.list)
  await app.open(`${folder}/register/index`)
  await app.tap('添加就诊人')
  await app.tap('林建国 13800000011')
  release()
  await app.settle()
  expect(app.text).toContain('当前就诊人：林建国')
})

it('registers the patient for whom it was opened, also when a clinic is tapped before the patients have come', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  app.mall.hold(patientApi.list)
  await app.open(`${folder}/register/index`, { medical_no: app.mall.of(patients).find(2).medical_no })
  await app.tap('搜索')
  await app.tap(institution(1).name)
  expect([app.route, app.query?.patient_id]).toEqual([`${folder}/register/department`, '2'])
})

it('adds a baby, who is then the one to register', async () => {
  const app = await openApp(`${folder}/register/index`, { as: 'shopper' })
  await app.tap('切换就诊人')
  await app.tap('林建国 13800000011')
  await app.tap('切换就诊人')
  await app.tap('新增就诊人')
  await app.tap('确认提交')
  expect(app.text).toContain('姓名不能为空')
  await app.type('姓名', baby.name)
  await app.type('手机号码', '138-0000-0012')
  await app.type('年龄', '150')
  expect(app.text).toContain(' 120 ')
  await app.type('身份证号', baby.id_no)
  await app.tap('请选择性别')
  await app.tap('女')
  await app.tap('确认')
  await app.tap('确认提交')
  expect(app.mall.callsOf(patientApi.create)[0]?.query).toEqual({ ...baby, age: '0' })
  await app.wait(1000)
  expect(app.text).toContain('当前就诊人：林小果')

  async function addElsewhere() {
    app.mall.of(patients).add({ ...baby, name: '林小米', userId: demoPeople.shopper.user_id })
    await app.open(`${folder}/butler`)
    await app.back()
  }
  await addElsewhere()
  expect(app.text).toContain('当前就诊人：林小果')
  await app.tap('切换就诊人')
  await app.tap('林建国 13800000011')
  await app.tap('切换就诊人')
  await app.browserBack()
  await addElsewhere()
  expect(app.text).toContain('当前就诊人：林建国')
})

it('lists institutions without place or patient once somebody searches', async () => {
  phone.position = undefined
  const app = await openApp(`${folder}/register/index`, { as: 'newcomer' })
  expect(app.text).toMatch(/暂无就诊人.*添加就诊人.*选择位置后查看附近门诊/)
  expect(app.mall.callsOf(registrationApi.institutions)).toEqual([])
  await app.type('搜索医生名/门诊名称', '华星')
  await app.tap('搜索')
  expect(app.has(store)).toBe(true)
})

it('gets its code on the page where it is paid', async () => {
  const app = await openApp(`${folder}/registerOrderDetail?id=72001&clerk_code=`, { as: 'shopper' })
  await app.tap('去支付')
  await payFromBalance(app, '50.00')
  await app.tap('报到核销码')
  expect(app.text).toMatch(/报到核销码：\d{10}/)
})

it('keeps only the orders where the mall has to hide what it says', async () => {
  const mall = new Mall()
  mall.of(mallConfig).is_hidden_special_info = 1
  const app = await openApp(`${folder}/registerOrderList`, { as: 'shopper', mall })
  expect([app.has('待报到'), app.has('搜索'), app.has('林小满')]).toEqual([true, false, true])
  expect(app.has('未评价')).toBe(false)
  await app.open(`${folder}/register/timeSelect?id=1&patient_id=2&store_id=1`)
  expect(app.text.trim()).toBe('')
})

it.each([
  ['320102202701014321', 0],
  ['320102199201014321', 35],
  ['320102199201024321', 34],
  ['32010219920102', undefined],
  ['320102199213024321', undefined],
])('reads from the number %s the age %s', (idNumber, age) => {
  expect(ageOf(idNumber)).toBe(age)
})

const order = (order_status: number, more: Partial<ClinicOrder> = {}): ClinicOrder => ({
  id: 1,
  order_no: 'A1',
  order_status,
  order_source: 'Registration',
  is_comment: 0,
  pay_money: '50.00',
  created_at: '2027-01-01 10:00:00',
  ...more,
})
const addReport = '上传其他医疗机构数据'

it.each([
  [0, ['取消订单', '立即支付', addReport], ['取消订单', '去支付', addReport]],
  [1, [addReport], [addReport]],
  [3, [addReport], ['去评价', addReport]],
  [4, ['再次挂号', addReport], ['再次挂号', addReport]],
  [5, [], []],
  [6, ['取消订单', '报到核销码', addReport], ['取消订单', '报到核销码', addReport]],
  [7, [addReport, '去评价'], ['去评价', addReport]],
  [9, [addReport], []],
  [-4, [], []],
])('offers in state %d %j in the list, and %j on its page', (status, inList, onPage) => {
  const names = (buttons: readonly { name: string }[]) => buttons.map(({ name }) => name)
  expect([names(rowButtons(order(status))), names(pageButtons(order(status)))]).toEqual([inList, onPage])
})

it('leaves the cancelling of what was booked elsewhere to where that was', () => {
  const extra_info = '{"zentaro_rp_order_rp_id":"7"}'
  const first = (more: object) => pageButtons(order(0, more))[0]?.name
  expect(first({ order_source: 'Zentaro', extra_info })).toBe('去支付')
  expect(first({ order_source: 'Zentaro', extra_info: '{"zentaro_rp_order_rp_id":""}' })).toBe('取消订单')
})

it.each([
  [order(0, { payment_expire_time: 15 }), { text: '待付款', tips: '15分钟后订单自动关闭' }],
  [order(2), { text: undefined, tips: '14天后自动收货' }],
  [order(9), { text: undefined, tips: '-' }],
  [order(0, { status_text: { title: '已过号' } }), { title: '待付款', text: '已过号', tips: '-' }],
  // Servers send an empty list for a record without fields.
  [order(0, { status_text: [] as object as { title: string } }), { text: '待付款' }],
])('tells how an order stands', (shown, state) => {
  expect(stateOf({ ...shown, order_status_text: { 0: '待付款' } })).toMatchObject(state)
})
