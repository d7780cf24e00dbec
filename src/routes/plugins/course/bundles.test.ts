import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { logIn, payFromBalance } from '@tests/accountSteps'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { emptySlots, withCourse, withoutCourse } from './activity/picks'

const folder = '/plugins/course'

it('puts a course into the first free slot, and no course into two', () => {
  const full = [11, 12, 13].reduce<readonly number[]>(withCourse, emptySlots(3))
  expect(withCourse(withoutCourse(full, 12), 14)).toEqual([11, 14, 13])
  expect(withCourse(withoutCourse(full, 12), 13)).toEqual([11, -1, 13])
  expect(withCourse(full, 14)).toEqual(full)
})

it('sells a bundle with the courses that were chosen for it, also on their own pages', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('抢购')
  expect(app.text).toMatch(/课程选择 3选2 .*面团的脾气 已购买/)
  await app.tap('手冲咖啡，从一只滤杯开始')
  expect([app.route, app.query]).toEqual([
    `${folder}/activityDetails/activityDetails`,
    { courseId: '5', isBuy: '0' },
  ])
  await app.tap('选购')
  expect(app.text).toContain('已选课程： 1')
  await app.tap('立即购买')
  expect(app.route).toBe(`${folder}/activity/activity`)
  await app.tap('选购')
  await app.tap('立即购买')

  expect(app.has('加入购物车')).toBe(false)
  await app.tap('立即购买')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await payFromBalance(app)
  expect(app.mall.callsOf(mallApi.order.create)[0]?.query.data).toMatchObject({
    marketing_type: 'Course',
    marketing_id: 1,
    extra_info: [5, 1],
  })

  await app.open(`${folder}/order/myCourse`)
  for (const [place, name] of ['在家泡好一壶茶', '手冲咖啡，从一只滤杯开始'].entries()) {
    await app.tap('查看详情', place)
    expect([app.has(name), app.has('商品赠送')]).toEqual([true, true])
    await app.back()
  }
})

it('chooses no more courses than the bundle has, on neither page, and drops what the person turns out to have', async () => {
  const app = await openApp(`${folder}/activity/activity?activity_id=1`)
  await app.tap('选购', 2)
  await app.tap('选购')
  await app.tap('选购')
  expect([app.has('课程选购已达上限'), app.text.includes('已选课程： 2')]).toEqual([true, true])
  await app.tap('手冲咖啡，从一只滤杯开始')
  await app.tap('选购')
  expect(app.route).toBe(`${folder}/activityDetails/activityDetails`)
  await app.back()
  await app.tap('在家泡好一壶茶')
  await app.tap('取消选购')
  expect(app.text).toContain('已选课程： 1')
  await app.tap('选购')

  await app.tap('立即购买')
  await app.tap('立即购买')
  await logIn(app, demoPeople.shopper.mobile)
  await app.back()
  expect(app.text).toMatch(/面团的脾气 已购买 .*已选课程： 1/)
})
