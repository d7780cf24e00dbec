import { describe, expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { servicePointApi as api, type PointProduct, type RedeemedOrder } from './api'
import { keepPossible, mostGroups, remainingGroups } from './groupOrder'
import { openDays } from './openingTimes'

const folder = '/plugins3/ServicePointAppointment'

it('books a point and time, shows the code, and has it written off by the point’s staff', async () => {
  const member = await openApp(`${folder}/index`, { as: 'shopper' })
  const { mall } = member
  await member.tap('前往预约')
  await member.tap('前往核销')
  expect(member.text).toContain('请选择服务点')
  await member.tap('选择服务点')
  await member.type('搜索订单', '西湖')
  await member.tap('搜索')
  expect(member.has('平江路周末茶铺')).toBe(false)
  await member.tap('选择')
  await member.tap('预约服务时间')
  await member.tap('14:30')
  await member.tap('确定')
  await member.type('备注', '两罐分开装')
  await member.tap('前往核销')
  expect(member.text).toContain('重新预约后原预约将取消')
  await member.tap('再想想')
  expect(mall.callsOf(api.book)).toEqual([])
  await member.doubleTap('前往核销')
  await member.doubleTap('确定')
  expect(mall.callsOf(api.book).map(({ query }) => query)).toEqual([
    { order_id: 1, service_point_id: 1, reserve_at: '2027-01-01 14:30', remark: '两罐分开装' },
  ])
  expect(member.route).toBe(`${folder}/AppointmentCheckCode`)
  const [code = ''] = /50\d{6}/.exec(member.text) ?? []

  const staff = await openApp(`${folder}/ServicePoint/index`, { as: 'promoter', mall })
  await staff.tap('扫码核销')
  await staff.type('请输入核销码', code)
  await staff.tap('提交核销码')
  expect(staff.text).toMatch(/10 组数 3 已使用组数 7 剩余组数/)
  await staff.tap('确认核销')
  expect(mall.callsOf(api.point.writeOff)).toEqual([])
  await staff.tap('明前龙井 头采嫩芽')
  await staff.tap('正山小种 松烟香')
  expect(staff.text).toContain('合计： 2组')
  await staff.doubleTap('确认核销')
  await staff.wait(500)
  expect(mall.callsOf(api.point.writeOff).map(({ query }) => query)).toEqual([
    {
      clerk_code: code,
      products: [
        { id: 1, num: 1 },
        { id: 3, num: 1 },
      ],
    },
  ])
  expect(staff.route).toBe(`${folder}/VerificationListLog`)

  const later = await openApp(`${folder}/index`, { as: 'shopper', mall })
  expect(later.text).toMatch(/10 组数 5 已使用组数 5 剩余组数/)
  expect(later.has('查看核销码')).toBe(false)
})

it('moves an appointment whose reply got lost, and books no second one', async () => {
  const app = await openApp(`${folder}/LeaveAppointment?order_id=1`, { as: 'shopper' })
  await app.tap('选择服务点')
  await app.tap('选择')
  await app.tap('预约服务时间')
  await app.tap('确定')
  app.mall.loseReply(api.book)
  await app.tap('前往核销')
  await app.tap('确定')
  expect(app.route).toBe(`${folder}/LeaveAppointment`)
  await app.tap('前往核销')
  expect(app.route).toBe(`${folder}/AppointmentCheckCode`)
  await app.open(`${folder}/VerificationListLog?order_id=1`)
  expect(app.text.match(/未核销/g)).toHaveLength(1)
})

it('shows a write-off of the past without its button', async () => {
  const app = await openApp(`${folder}/WriteOff/submit?id=14`, { as: 'promoter' })
  expect(app.text).toContain('桂花乌龙 三角茶包')
  expect(app.has('确认核销')).toBe(false)
})

it('turns away who runs no service point', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  await app.open(`${folder}/ServicePoint/index`)
  expect(app.text).toContain('您还不是服务点负责人')
  await app.tap('确定')
  expect(app.route).toBe('/pages/index/index')
})

describe('a member’s stock', () => {
  it('is handed on once, and not again when the reply got lost', async () => {
    const app = await openApp(`${folder}/MakeStock/myInventory`, { as: 'shopper' })
    await app.tap('分发下级', 1)
    await app.tap('用户ID')
    await app.type('搜索用户ID', '9999')
    await app.tap('搜索')
    expect(app.text).toContain('没有搜索记录')
    await app.type('搜索用户ID', '77')
    await app.tap('搜索')
    await app.tap('周启航')
    await app.type('分发数量', '31')
    await app.tap('确定')
    expect(app.text).toContain('分发数量不能超过库存组数')
    await app.type('分发数量', '5')
    app.mall.loseReply(api.stock.distribute)
    await app.tap('确定')
    expect(app.text).toMatch(/云库存：25\/组.*请先查看结果/)
    await app.tap('确定')
    await app.doubleTap('再次提交')
    expect(app.text).toContain('已向周启航分发5组')
    await app.tap('关闭')
    expect(app.text).toContain('云库存：20/组')
    const sent = app.mall.callsOf(api.stock.distribute).map(({ query }) => query)
    expect(sent).toEqual([1, 2].map(() => ({ goods_id: 1, user_id: 77, num: 5 })))
  })

  it('tells who has gone back before the mall has answered that it is handed on', async () => {
    const app = await openApp(`${folder}/MakeStock/myInventory`, { as: 'shopper' })
    await app.tap('分发下级', 1)
    await app.tap('用户ID')
    await app.tap('南风知意')
    await app.type('分发数量', '5')
    const distribute = app.mall.hold(api.stock.distribute)
    await app.tap('确定')
    await app.back()
    distribute()
    await app.settle()
    expect(app.text).toContain('已向南风知意分发5组')
  })

  it('is only redeemed by who has no level', async () => {
    const app = await openApp(`${folder}/MakeStock/myInventory`, { as: 'promoter' })
    expect([app.has('分发下级'), app.has('去核销')]).toEqual([false, true])
  })
})

it.each([
  [5, 5, 0],
  [5, 2, 3],
  [2, 5, 0],
  [NaN, 1, 0],
])('of %d groups with %d used %d remain', (num, use_num, left) => {
  expect(remainingGroups({ num, use_num })).toBe(left)
})

it.each([
  ['the order’s groups, beside those taken of others', 0, 3],
  ['the point’s stock where it is counted', 20, 2],
])('bounds a product by %s', (_, product_num, most) => {
  const product: PointProduct = { id: 1, pic_url: '', goods_name: '', stock: 2, use_num: 0 }
  const order: RedeemedOrder = { order_no: '', num: 6, use_num: 1, product_num, products: [product] }
  const taken = new Map([
    [1, 1],
    [2, 2],
  ])
  expect(mostGroups(order, product, taken)).toBe(most)
})

it('hands out no more than an order allows that was loaded anew', () => {
  const product = (id: number, stock: number): PointProduct => ({
    id,
    stock,
    pic_url: '',
    goods_name: '',
    use_num: 0,
  })
  const products = [product(2, 1), product(3, 9)]
  const taken = new Map([
    [1, 2],
    [2, 3],
    [3, 4],
  ])
  keepPossible({ order_no: '', num: 6, use_num: 2, product_num: 10, products }, taken)
  expect([...taken]).toEqual([
    [2, 1],
    [3, 3],
  ])
})

describe('a service point', () => {
  // A Friday.
  const now = new Date(2027, 0, 1, 16, 40)

  it('receives people on its days and within its hours, today only from now on', () => {
    const days = openDays({ business_day: [5, 7], business_hours: ['09:00-10:00', '16:00-17:30'] }, now)
    expect(days.map(({ date }) => date)).toEqual(['2027-01-01', '2027-01-03', '2027-01-08', '2027-01-10'])
    expect(days.slice(0, 2).map(({ time_list }) => time_list)).toEqual([
      ['17:00'],
      ['09:00', '09:30', '16:00', '16:30', '17:00'],
    ])
  })

  it.each(['22:30-00:00', '22:30-02:00'])('receives people until midnight with the hours %s', (hours) => {
    expect(openDays({ business_hours: [hours] }, now)[0]?.time_list).toEqual(['22:30', '23:00', '23:30'])
  })

  it('is always open where it names no times', () => {
    const days = openDays({}, now)
    expect(days.map(({ time_list }) => time_list?.length)).toEqual([
      14,
      ...Array.from({ length: 13 }, () => 48),
    ])
  })
})
