import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { logInFirst } from '@/utils/server/failure'
import { visitText } from '../../reservations'
import { reservationApi } from './api'
import { nextSort } from './storeSort'

const folder = '/customDesigns/Zentaro/Outpatient/reserve'

async function openConfirmation() {
  const app = await openApp(`${folder}/list`, { as: 'shopper' })
  await app.tap('立即预约')
  await app.tap('01-03')
  await app.tap('剩余13')
  await app.tap('导诊台')
  await app.tap('沈知夏')
  await app.tap('确定')
  expect(app.has('请先选择预约时间')).toBe(true)
  await app.tap('12:30')
  await app.tap('确定')
  expect(app.text).toMatch(
    /门诊时间 2027年01月03日 上午 周日 候诊时间 12:30 .*预约接待人 沈知夏 就诊人 林小满/,
  )
  return app
}

it('books one examination, however often it is confirmed, and shows its code until it is cancelled', async () => {
  const app = await openConfirmation()
  await app.doubleTap('确认预约')
  await app.wait(1000)
  expect([app.route, app.has('预约成功')]).toEqual([`${folder}/reserveSuccess`, true])
  expect(app.mall.callsOf(reservationApi.add)).toHaveLength(1)
  await app.tap('返回预约列表')
  expect(app.route).toBe(`${folder}/list`)
  await app.tap('出示核销码')
  expect(app.text).toMatch(/核销码：19\d{6}/)
  await app.browserBack()
  await app.tap('待就诊')
  await app.tap('取消预约')
  await app.tap('确定')
  expect([app.has('预约已取消'), app.has('出示二维码')]).toEqual([true, false])
  await app.back()
  expect(app.text).toMatch(/预约时间： 2027-01-03 安和/)
  expect(app.mall.callsOf(reservationApi.cancel)).toHaveLength(1)
})

it('tells who has gone back that the time is theirs', async () => {
  const app = await openConfirmation()
  const arrive = app.mall.hold(reservationApi.add)
  await app.tap('确认预约')
  await app.back()
  arrive()
  await app.settle()
  expect([app.route, app.has('预约成功')]).toEqual([`${folder}/reserveTime`, true])
})

it('books for the same patient after a reload and sessions that ended on the way', async () => {
  const app = await openApp(`${folder}/reserveStore`, { as: 'shopper' })
  const endSession = (call: Parameters<typeof app.mall.refuseNext>[0]) =>
    app.mall.refuseNext(call, '请先登录', { code: logInFirst })
  await app.tap('林小满')
  await app.tap('林建国')
  await app.tap('01-03')
  endSession(reservationApi.schedule)
  await app.tap('剩余13')
  await logIn(app, '13800000001')
  await app.reload()
  await app.tap('12:30')
  await app.tap('确定')
  endSession(reservationApi.add)
  await app.tap('确认预约')
  await logIn(app, '13800000001')
  expect(app.text).toMatch(/候诊时间 12:30 .*就诊人 林建国/)
  await app.tap('确认预约')
  expect(app.mall.callsOf(reservationApi.add).at(-1)?.query).toMatchObject({ patient_id: 2, time: '12:30' })
})

it('books for nobody else when the chosen patient is gone after a reload', async () => {
  const app = await openApp(`${folder}/reserveTime?scheduling_id=2082001&patient_id=99`, { as: 'shopper' })
  await app.tap('12:30')
  await app.tap('确定')
  expect([app.route, app.has('请返回重新选择就诊人')]).toEqual([`${folder}/reserveTime`, true])
})

it('lists an examination that was booked for another patient on the way', async () => {
  const app = await openApp(`${folder}/list`, { as: 'shopper' })
  await app.tap('立即预约')
  await app.tap('林小满')
  await app.tap('林建国')
  const { length } = app.mall.callsOf(reservationApi.list)
  await app.back()
  expect(app.mall.callsOf(reservationApi.list).slice(length).at(-1)?.query).toMatchObject({ patient_id: '2' })
})

it('shows that the clinic has scanned a code as soon as that is put away', async () => {
  const app = await openApp(`${folder}/list`, { as: 'shopper' })
  const { length } = app.mall.callsOf(reservationApi.list)
  await app.tap('出示核销码')
  await app.browserBack()
  expect(app.mall.callsOf(reservationApi.list)).toHaveLength(length + 1)
})

it('offers the days from today on, also on a page that was open overnight', async () => {
  const app = await openApp(`${folder}/reserveStore`, { as: 'shopper' })
  vi.setSystemTime('2027-01-02T10:00:00+08:00')
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  expect(app.has('01-01')).toBe(false)
  expect(app.mall.callsOf(reservationApi.stores).at(-1)?.query).toMatchObject({ date: '2027-01-02' })
})

it('finds the examination whose reply got lost', async () => {
  const app = await openConfirmation()
  app.mall.loseReply(reservationApi.add)
  app.mall.lose(reservationApi.list)
  await app.tap('确认预约')
  expect(app.route).toBe(`${folder}/reserveSubmit`)
  await app.tap('确认预约')
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/reserveSuccess`)
  expect(app.mall.callsOf(reservationApi.add)).toHaveLength(1)
})

it('leads to the reservations where the mall doesn’t say which one is new', async () => {
  const app = await openConfirmation()
  answer(reservationApi.add, () => null as never)
  await app.tap('确认预约')
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/list`)
})

it('offers no time that is taken, and asks for another one when it was taken meanwhile', async () => {
  const app = await openConfirmation()
  app.mall.refuseNext(reservationApi.add, '该时段已约满，请重新选择')
  await app.tap('确认预约')
  expect([app.route, app.has('该时段已约满，请重新选择')]).toEqual([`${folder}/reserveSubmit`, true])
  await app.open(`${folder}/reserveTime`, { scheduling_id: 2_082_001 })
  expect(app.find('09:30')).toHaveProperty('disabled', true)
})

it('lists the clinics for a day, by distance or how popular they are', async () => {
  const app = await openApp(`${folder}/reserveStore`, { as: 'shopper' })
  const asked = () => app.mall.callsOf(reservationApi.stores).at(-1)?.query
  expect(asked()).toMatchObject({ date: '2027-01-01', sortType: '', page: '1' })
  await app.tap('距离')
  await app.tap('距离')
  expect(asked()).toMatchObject({ sortType: 'distance', sortOrder: 'desc' })
  await app.type('搜索', '黄龙')
  await app.tap('搜索', 1)
  expect(asked()).toMatchObject({ keyword: '黄龙', sortType: 'distance' })
  await app.tap('林小满')
  await app.tap('林建国')
  expect(app.has('林建国')).toBe(true)
})

it.each([
  ['2024-05-06', '12:30', '2024年05月06日 上午 周一'],
  ['2024-05-06', '13:00', '2024年05月06日 下午 周一'],
  ['', '13:00', ''],
])('reads a visit on %s at %s as "%s"', (day, time, text) => {
  expect(visitText(day, time)).toBe(text)
})

it('turns the list of clinics round by a second tap', () => {
  const popular = nextSort({ sortType: '', sortOrder: 'desc' }, 'reservation_num')
  expect([popular.sortOrder, nextSort(popular, 'reservation_num').sortOrder]).toEqual(['desc', 'asc'])
  expect(nextSort(popular, 'distance').sortOrder).toBe('asc')
})
