import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { outpatients } from '@mall/stock/outpatient/patients'
import { reservations } from '@mall/stock/outpatient/reservations'
import { demoPeople } from '@mall/stock/people/people'
import { customerApi, customerRecordApi } from './api'

const folder = '/customDesigns/Zentaro/Store'

it('labels customers, which employees do only for those whom the clinic looks after', async () => {
  const app = await openApp(`${folder}/user/list`, { as: 'shopper', staff: 'zentaro' })
  expect(app.text).toMatch(/长期用药 体检客户 金卡会员 编辑 .*编辑 .*编辑 .*编辑/)
  await app.tap('编辑')
  await app.tap('长期用药')
  await app.tap('需回访')
  app.mall.refuseNext(customerApi.saveLabels, '请稍后再试')
  await app.tap('保存')
  await app.doubleTap('保存')
  await app.wait(1000)
  expect(app.text).toMatch(/绑定时间： \S+ \S+ 体检客户 需回访 金卡会员/)
  const sent = { user_id: 101, label_ids: [2, 4] }
  expect(app.mall.callsOf(customerApi.saveLabels).map(({ query }) => query)).toEqual([sent, sent])
  await app.tap('绑定客户')
  expect(app.has('编辑')).toBe(false)

  const employee = await openApp(`${folder}/user/list`, { as: 'shopper', staff: 'zentaro-2' })
  expect(employee.text.match(/编辑/g)).toHaveLength(2)
})

it('opens a customer by a tap on the name, not on the arrow alone', async () => {
  const app = await openApp(`${folder}/user/list`, { as: 'shopper', staff: 'zentaro' })
  await app.tap('林小满')
  expect([app.route, app.query]).toEqual([`${folder}/user/detail`, { id: '101' }])
})

it('shows what the clinics have of each patient of a customer, without what patients do with it', async () => {
  const app = await openApp(`${folder}/user/detail?id=101`, { as: 'shopper', staff: 'zentaro' })
  await app.tap('预约记录')
  expect([app.has('待就诊'), app.has('出示核销码')]).toEqual([true, false])
  await app.tap('处方档案')
  expect([app.has('牙周炎处方'), app.has('待支付')]).toEqual([true, false])
  await app.tap('切换就诊人')
  await app.tap('林建国')
  await app.tap('预约记录')
  expect(app.mall.callsOf(customerRecordApi.reservations).at(-1)?.query).toMatchObject({ patient_id: '2' })
  await app.tap('待就诊')
  expect([app.route, app.has('取消预约')]).toEqual([`${folder}/reserve/detail`, false])
  await app.open(`${folder}/user/detail`, { id: 203 })
  expect(app.has('该客户暂无就诊人')).toBe(true)
})

it('tells when an examination takes place, or when it was cancelled', async () => {
  const app = await openApp(`${folder}/reserve/list`, { as: 'shopper', staff: 'zentaro' })
  expect(app.text).toMatch(/待就诊 详情 用户姓名： 林小满 .*患者姓名： 林小满 就诊时间： 2027-01-02/)
  await app.tap('已取消')
  expect(app.has('就诊时间：')).toBe(false)
})

it('finds who is expected on a day to come', async () => {
  const app = await openApp(`${folder}/reserve/list`, { as: 'shopper', staff: 'zentaro' })
  await app.tap('开始日期 至 结束日期')
  await app.tap('3')
  await app.tap('3')
  await app.tap('确定')
  expect([app.has('林建国'), app.text.includes('患者姓名： 林小满')]).toEqual([true, false])
})

it('lists the examinations of whoever has just registered, and of patients whom nobody keeps any more', async () => {
  const app = await openApp(`${folder}/reserve/list`, { as: 'shopper', staff: 'zentaro' })
  const [people, book] = [app.mall.of(outpatients), app.mall.of(reservations)]
  const { user_id } = demoPeople.newcomer
  const patient = { name: '陈安', mobile: '13900000008', idCardNo: '330106199003074321', age: 36, gender: 0 }
  people.save(user_id, patient)
  const [made] = people.of(user_id)
  book.book(made?.patient_id ?? 0, book.scheduleOf('2027-01-03', 1), '10:00', 10)
  people.remove(demoPeople.shopper.user_id, 1)
  await app.pullDown()
  expect([app.has('陈安'), app.text.includes('患者姓名： 林小满')]).toEqual([true, true])
})

it('says of a patient without a health record that nothing is known', async () => {
  answer(customerRecordApi.health, () => null)
  const app = await openApp(`${folder}/user/detail?id=101`, { as: 'shopper', staff: 'zentaro' })
  await app.tap('健康档案')
  expect(app.text).toContain('过敏史 暂无记录')
})
