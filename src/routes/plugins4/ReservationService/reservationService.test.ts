import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture, phone } from '@tests/phone'
import { serviceOrders } from '@mall/stock/orders/serviceOrders'
import { writeOffs } from '@mall/stock/orders/writeOffs'
import { technicians } from '@mall/stock/people/technicians'
import { workerApi as api, workerFolder } from './api'
import { rangeProblem } from '@/utils/values/timeRanges'

const pages = `${workerFolder}/techWorker`

it('leads who is no worker yet to the application, and asks for what is missing in its order', async () => {
  const app = await openApp(`${pages}/index`, { as: 'newcomer' })
  expect(app.route).toBe(`${pages}/settle`)
  const missing = async (words: string) => {
    await app.tap('提交申请')
    expect(app.text).toContain(words)
  }
  await missing('姓名不能为空')
  await app.type('姓名', '新朋友')
  await missing('性别不能为空')
  await app.tap('性别')
  await app.tap('确认')
  await missing('年龄不能为空')
  await app.type('年龄', '150')
  await missing('电话不能为空')
  await app.type('电话', '138 0000-0002')
  await missing('请选择地址')
  const { position } = phone
  phone.position = undefined
  await app.tap('点击获取当前位置')
  expect(app.text).toContain('请先在设置中允许定位')
  await app.tap('取消')
  phone.position = position
  await app.tap('点击获取当前位置')
  await missing('请上传资格证书')
  await addPicture(app, 'paper.png', '上传证书')
  await missing('身份证号码不能为空')
  await app.type('身份证号码', '330106199803214528')
  await missing('请上传身份证正面')
})

it('sends an application again that was refused, once, with where the worker is', async () => {
  const app = await openApp(`${pages}/settle`, { as: 'shopper' })
  expect(app.text).toContain('资格证书不清晰')
  await app.tap('重新申请')
  await app.type('年龄', '-3')
  await app.tap('提交申请')
  expect(app.text).toContain('年龄不能为空')
  await app.type('年龄', '150')
  await app.doubleTap('提交申请')
  const sent = app.mall.callsOf(api.apply).map(({ query }) => query)
  expect(sent).toEqual([
    expect.objectContaining({
      name: '林小满',
      gender: 2,
      age: 120,
      province: '浙江省',
      city: '杭州市',
      longitude: '120.1302',
      qualification_certificate: ['/static/certificate/business.svg'],
    }),
  ])
  expect(app.text).toContain('入驻申请审核中')
  await app.back()
  await app.wait(60_000)
  await app.open(`${pages}/settle`)
  await app.tap('开始接单')
  expect(app.text).toMatch(/技师端 .*林小满 .*全部订单/)
})

it('saves a profile only once it has loaded, without what the mall has checked', async () => {
  const app = await openApp(`${pages}/index`, { as: 'promoter' })
  app.mall.lose(api.settle)
  await app.tap('编辑资料')
  expect(app.has('保存')).toBe(false)
  await app.tap('重新加载')
  await app.type('个人介绍', '肩颈、腰背都拿手。')
  await app.doubleTap('保存')
  const { query } = app.mall.callsOf(api.edit)[0] ?? {}
  expect(Object.keys(query ?? {}).sort()).toEqual(
    [
      'id',
      'avatar',
      'mobile',
      'latitude',
      'longitude',
      'address',
      'desc',
      'qualification_certificate',
    ].sort(),
  )
  expect(query).toMatchObject({ desc: '肩颈、腰背都拿手。', latitude: '30.2741' })
  await app.wait(1500)
  expect(app.route).toBe(`${pages}/index`)
  expect(app.mall.callsOf(api.edit)).toHaveLength(1)
})

it('keeps an address that came without its position, and what else the mall has left out', async () => {
  answer(api.settle, () => ({ id: 7, mobile: '13800000002', address: '文三路 478 号' }))
  const app = await openApp(`${pages}/edit`, { as: 'promoter' })
  await app.type('个人介绍', '肩颈')
  await app.tap('保存')
  const [call] = app.mall.callsOf(api.edit)
  expect(call?.query).toEqual({ id: 7, mobile: '13800000002', address: '文三路 478 号', desc: '肩颈' })
})

it('tells which cards are no longer served, also of pages that were loaded before', async () => {
  const app = await openApp(`${pages}/serviceProject`, { as: 'promoter' })
  await app.tap('卡包服务项目')
  const [, second] = document.querySelectorAll<HTMLElement>('.offer .van-checkbox')
  second?.click()
  await app.reachBottom()
  await app.tap('确认')
  expect(app.mall.callsOf(api.offerCards).map(({ query }) => query)).toEqual([
    { secondary_card_id: [6], remove_secondary_card_id: [2] },
  ])
  expect(app.text).toContain('设置成功')
  await app.tap('全选')
  await app.tap('确认')
  const all = app.mall.callsOf(api.offerCards).at(-1)?.query
  expect(all).toMatchObject({ remove_secondary_card_id: [] })
})

it('keeps what is ticked while the former choice is saved', async () => {
  const app = await openApp(`${pages}/serviceProject`, { as: 'promoter' })
  await app.tap('卡包服务项目')
  const tapSecond = () => document.querySelectorAll<HTMLElement>('.offer .van-checkbox')[1]?.click()
  tapSecond()
  const save = app.mall.hold(api.offerCards)
  await app.tap('确认')
  tapSecond()
  save()
  await app.settle()
  await app.tap('确认')
  expect(app.mall.callsOf(api.offerCards).map(({ query }) => query)).toMatchObject([
    { remove_secondary_card_id: [2] },
    { secondary_card_id: expect.arrayContaining([2]), remove_secondary_card_id: [] },
  ])
})

it('counts a project that was added, and sends it to shoppers', async () => {
  const app = await openApp(`${pages}/serviceProject`, { as: 'promoter' })
  await app.tap('去添加', 0)
  await app.tap('全选')
  await app.tap('确认')
  await app.back()
  expect(app.text).toMatch(/保洁 1 ?已添加/)
  expect(
    app.mall
      .of(technicians)
      .team(0, 801)
      .map(({ id }) => id),
  ).toContain(1)

  await app.open(`${pages}/serviceProject`, { store_type: 1 })
  await app.tap('去查看', 0)
  expect([app.has('确认'), app.has('全选')]).toEqual([false, false])
})

it.each([
  ['09:00', '12:00', undefined],
  ['14:00', '18:00', undefined],
  ['12:00', '12:00', '结束时间需晚于开始时间'],
  ['23:00', '08:00', '结束时间需晚于开始时间'],
  ['11:00', '13:00', '该时间段与已有时间段重叠'],
  ['08:00', '20:00', '该时间段与已有时间段重叠'],
])('a day with orders from 12:00 to 14:00 takes %s to %s: %s', (start, end, problem) => {
  expect(rangeProblem([{ start_time: '12:00', end_time: '14:00' }], [start, end])).toBe(problem)
})

it('offers shoppers only the days on which orders are taken', async () => {
  const app = await openApp(`${pages}/orderSetting`, { as: 'promoter' })
  const days = () => {
    const team = app.mall.of(technicians)
    const diary = team.all.slice(0, 1).flatMap((worker) => team.diaryOf(worker))
    return new Set(diary.filter(({ is_reserve }) => is_reserve).map(({ week_day }) => week_day))
  }
  expect(days()).toContain('周六')
  await app.tap('周六')
  await app.tap('删除周日09:00-12:00')
  await app.tap('删除周日13:30-21:00')
  await app.tap('保存')
  expect(app.text).toContain('请添加周日的接单时间段')
  await app.tap('周日')
  await app.tap('保存')
  expect([...days()].sort()).toEqual(['周一', '周二', '周三', '周四', '周五'].sort())
})

it('keeps the order times as they were changed where the mall refuses them', async () => {
  const app = await openApp(`${pages}/orderSetting`, { as: 'promoter' })
  await app.tap('删除周日09:00-12:00')
  const changed = app.text
  app.mall.refuseNext(api.saveOrderSetting, '系统繁忙')
  await app.tap('保存')
  await app.wait(3000)
  expect(app.text).toBe(changed)
})

it('keeps the order times that the mall has left out of their setting', async () => {
  answer(api.orderSetting, () => ({ nickname: '周启航' }))
  const app = await openApp(`${pages}/orderSetting`, { as: 'promoter' })
  await app.tap('保存')
  expect(app.mall.callsOf(api.saveOrderSetting).map(({ query }) => query)).toEqual([{}])
})

it('lets a booking be answered by its tab where it doesn’t tell how far it is', async () => {
  answer(api.orders, () => ({ list: [{ id: 7, status_text: '待接单' }] }))
  const app = await openApp(`${pages}/orderList`, { as: 'promoter' })
  expect(app.has('确认订单')).toBe(false)
  await app.tap('待接单', 0)
  expect(app.has('确认订单')).toBe(true)
})

it('takes a booking or refuses it with a reason, and writes it off by its code', async () => {
  const app = await openApp(`${pages}/orderList?tabIndex=1`, { as: 'promoter' })
  const waiting = () =>
    app.mall
      .of(serviceOrders)
      .all.filter(
        ({ technician, moment, isTaken, servedAt }) =>
          technician?.id === 1 && moment && !isTaken && !servedAt,
      )
  const [refused, taken] = waiting()
  expect(waiting()).toHaveLength(2)
  await app.tap('确认订单', 0)
  await app.type('拒绝的话请输入拒绝原因', '当天要培训')
  await app.tap('拒单')
  expect(refused).toMatchObject({ moment: '', rejectReason: '当天要培训' })
  await app.tap('确认订单')
  await app.tap('接单')
  expect([taken?.isTaken, app.has('确认订单')]).toEqual([true, false])

  await app.tap('待服务')
  await app.tap('去核销', 0)
  await app.type('请输入预约码核销', '30000000')
  await app.tap('确认核销')
  expect(app.text).toContain('预约码不正确')
  const code = taken && app.mall.of(writeOffs).codeOf(taken.order)
  await app.type('请输入预约码核销', ` ${code} `)
  await app.doubleTap('确认核销')
  expect(app.mall.callsOf(api.writeOff).map(({ query }) => query)).toEqual([{ code: '30000000' }, { code }])
  await app.tap('核销记录')
  expect(app.text).toMatch(/已核销 .*共1件商品 合计:/)
  await app.back()
  await app.tap('待验收')
  expect(app.text).toContain(taken?.moment)
})
