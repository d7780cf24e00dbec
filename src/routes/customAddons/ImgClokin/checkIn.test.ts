import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { checkInApi } from './api'
import { fieldsOf, marksOf } from './checkIn'

const home = '/customAddons/ImgClokin/index'

it('takes a check-in while its time slot is open, and shows it from then on', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('查看')
  expect(app.text).toContain('还未打卡，快去打卡吧')
  await app.tap('打卡')
  expect(app.text).toContain('好习惯打卡')

  await app.tap('提交')
  expect(app.text).toContain('请输入内容')
  expect(app.text).not.toContain('请上传图片!')
  await app.type('早起、散步、读书……', ' ')
  await app.tap('提交')
  expect(app.text).toContain('请上传图片!')
  await addPicture(app, 'walk.png')
  app.mall.refuseNext(checkInApi.setMyuserForm, '当前时间段不能打卡')
  await app.tap('提交')
  expect(app.text).toContain('当前时间段不能打卡')
  await app.type('早起、散步、读书……', '绕湖走了一圈')
  await app.doubleTap('提交')

  const sent = app.mall.callsOf(checkInApi.setMyuserForm)
  expect(sent).toHaveLength(2)
  expect(sent[1]?.query).toMatchObject({
    form_id: 1,
    time_id: '1',
    col_value: [
      { form_components_code: 'form-title', value: '记录今天的好习惯' },
      { form_components_code: 'form-input', value: '绕湖走了一圈' },
      { form_components_code: 'form-img', value: [expect.stringContaining('/static/upload/')] },
      { form_components_code: 'form-input', value: '' },
    ],
  })
  expect(app.route).toBe(home)
  expect(app.text).toMatch(/已打卡 \d\d:/)
  await app.tap('查看')
  expect(app.text).toContain('绕湖走了一圈')
})

it('shows the slots of the day that is chosen, in any month, and keeps them when another can’t be loaded', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('上个月')
  expect(app.mall.callsOf(checkInApi.getMonthData).at(-1)?.query).toEqual({ month: '2026-12' })
  await app.tap('31')
  expect(app.text).toContain('已打卡')
  app.mall.refuseNext(checkInApi.myUserForm, '系统繁忙')
  await app.tap('24')
  expect(app.text).toContain('系统繁忙')
  expect(app.find('31').closest('.selected')).not.toBeNull()
})

it('shows the new day to whoever comes back after midnight', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.open('/plugins7/AboutUs/index')
  vi.setSystemTime(new Date(2027, 0, 2, 8))
  await app.back()
  const asked = app.mall.callsOf(checkInApi.myUserForm).map(({ query }) => query.day_time)
  expect(asked).toEqual(['2027-01-01', '2027-01-02'])
  expect(app.find('2').closest('.selected')).not.toBeNull()
})

it('closes when the add-on is off', async () => {
  answer(checkInApi.getConfig, () => ({ is_enable: false }))
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open(home)
  expect(app.text).toContain('图文打卡')
  expect(app.text).toContain('插件暂未开启')
  await app.tap('确定')
  expect(app.route).toBe('/plugins7/AboutUs/index')
})

it('has nothing to fill in where the form has no columns', async () => {
  answer(checkInApi.getFormColumn, () => ({ id: 1, columns: [] }))
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('打卡')
  expect(app.text).toContain('暂无表单')
  expect(app.route).toBe(home)
})

it.each([
  [1, '2027-01-05', 'done'],
  [2, '2027-01-05', 'missed'],
  [0, '2027-01-05', undefined],
  [1, '2027-01-09', 'done'],
  [2, '2027-01-09', undefined],
])('with %i marks %s as %s on the 9th', (is_over, date, mark) => {
  expect(marksOf([{ date, is_over }], '2027-01-09')[date]).toBe(mark)
})

it('leaves out columns that it doesn’t know', () => {
  const column = { id: 1, title: '体重', form_components_code: 'form-scale' }
  expect(fieldsOf([column, { ...column, form_components_code: 'form-img', limit: 3 }])).toEqual([
    { type: 'form-img', title: '体重', required: false, isMissing: false, value: [], limit: 3 },
  ])
})
