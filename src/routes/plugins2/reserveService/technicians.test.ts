import { describe, expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { openPage, usePage, type QueryInput } from '@/platform/pages'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import { backEnd, reserveApi } from './api'
import type { TechnicianRow } from './providers'
import TechnicianItem from './TechnicianItem.vue'

const folder = '/plugins2/reserveService'
const select = `${folder}/technicianSelect`

const row = (id: number, more: Partial<TechnicianRow> = {}) => ({
  id,
  user_id: id + 300,
  name: `技师${id}`,
  ...more,
})
const days = [
  { date: '2027-01-02', week_day: '周六', time_list: ['09:00', '10:00'] },
  { date: '2027-01-03', week_day: '周日', time_list: ['14:00'] },
]

/** Opens the choice from a page that hears of changes, itself opened from another. */
async function openFrom(query: QueryInput) {
  const heard: unknown[] = []
  const opener = (name: string, opens: () => void) => async () => ({
    default: defineComponent({
      setup() {
        usePage()
        return () => h('button', { onClick: opens }, name)
      },
    }),
  })
  const on = {
    refresh: () => void heard.push('refresh'),
    update: (choice: unknown) => void heard.push(choice),
  }
  const pages = {
    '/test/list': opener('服务方式', () => openPage('/test/way', {}, {})),
    '/test/way': opener('去预约', () => openPage(select, query, { on })),
  }
  const app = await openApp('/test/list', { as: 'shopper', pages })
  await app.tap('服务方式')
  await app.tap('去预约')
  return { app, heard }
}

describe('the choice of who serves', () => {
  it('takes person and time back to the page of the service', async () => {
    const app = await openApp(`${folder}/goodsDetail?goods_id=801`, { as: 'shopper' })
    await app.tap('更多技师')
    await app.tap('周一')
    await app.tap('10:30')
    await app.tap('筛选')
    await app.type('请输入姓名', '程')
    await app.tap('确认')
    await app.tap('确认选择（程立）')
    expect(app.route).toBe(`${folder}/goodsDetail`)
    expect(app.text).toContain('程立')
    expect(app.text).toContain('周一 10:30')
  })

  it('offers nobody before a time is chosen, and then only who is free at the last one', async () => {
    answer(reserveApi.bookableDays, () => [{ date: '2027-01-01', time_list: [] }, ...days])
    answer(reserveApi.platform.technicianSearch, ({ time }) => ({ list: [row(1, { name: `${time}有空` })] }))
    const { app, heard } = await openFrom({ goods_id: 801, sku_id: 80101 })
    const search = reserveApi.platform.technicianSearch
    expect(app.mall.callsOf(search)).toEqual([])
    await app.tap('请选择预约时间')
    expect(heard).toEqual([])

    const release = app.mall.hold(search)
    await app.tap('周六')
    await app.tap('10:00')
    release()
    await app.settle()
    await app.tap('确认选择（10:00有空）')
    expect(heard).toMatchObject([
      { selectedTech: { id: 1, user_id: 301 }, selectedDate: { date: '2027-01-02', time: '10:00' } },
    ])
  })

  it('waits for a tap where the store decides, and asks for nobody', async () => {
    answer(reserveApi.bookableDays, () => days)
    answer(reserveApi.employeeSelection, () => 3)
    const storeData = { store_id: 4, name: '到店分配', isStore: true, user_id: 0 }
    const { app, heard } = await openFrom({ pageType: 1, store_id: 4, employee_selection: 1, storeData })
    await app.tap('请选择技师')
    expect(heard).toEqual([])
    await app.tap('到店分配')
    await app.tap('确认选择（到店分配）')
    expect(heard).toMatchObject([{ selectedTech: storeData }])
    expect(app.mall.callsOf(reserveApi.store.technicianSearch)).toEqual([])
  })
})

it('offers nobody for a time that has gone by since the app was left', async () => {
  answer(reserveApi.bookableDays, () => days)
  const { app, heard } = await openFrom({ goods_id: 801, sku_id: 80101 })
  await app.tap('10:00')
  answer(reserveApi.bookableDays, () => days.slice(1))
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  expect(app.has('周六')).toBe(false)
  await app.tap('请选择预约时间')
  expect(heard).toEqual([])
})

describe('a booking', () => {
  const card = { secondary_card_id: 7, order_no: 'SC1', reservation_service_type: 1, store_id: 4 }
  const byCard = { secondary_card_no: 'SC1', service_type: '1' }

  it.each([
    ['an order', { order_id: 9 }, row(1, { store_id: 5 }), { order_id: 9, tech_id: 1 }, '/test/way'],
    [
      'a card, with somebody of another store',
      card,
      row(1, { store_id: 5 }),
      { ...byCard, tech_id: 1, store_id: 5 },
      '/test/list',
    ],
    ["a card, with the mall's own", card, row(1), { ...byCard, tech_id: 1, store_id: 4 }, '/test/list'],
    [
      'a card, in a store',
      { ...card, service_type: 1 },
      row(6, { store_name: '青禾茶馆' }),
      { ...byCard, store_id: 6 },
      '/test/way',
    ],
  ])('for %s goes to the server and back', async (_, query, found, sent, route) => {
    answer(reserveApi.bookableDays, () => days)
    answer(reserveApi.employeeSelection, () => 2)
    answer(reserveApi.platform.technicianSearch, () => ({ list: [found] }))
    answer(reserveApi.reserve, () => null)
    const { app, heard } = await openFrom(query)
    await app.doubleTap(
      `${'order_id' in query ? '提交预约' : '确认选择'}（${found.store_name ?? found.name}）`,
    )
    await app.wait(1000)
    const calls = app.mall.callsOf(reserveApi.reserve).map((call) => call.query)
    expect(calls).toMatchObject([{ select_time: '2027-01-02 09:00', ...sent }])
    expect('secondary_card_no' in (calls[0] ?? {})).toBe('secondary_card_id' in query)
    expect([heard, app.route]).toEqual([['refresh'], route])
  })

  it("isn't sent again when its reply is lost, but stays where it was when it is refused", async () => {
    answer(reserveApi.bookableDays, () => days)
    answer(reserveApi.platform.technicianSearch, () => ({ list: [row(1)] }))
    answer(reserveApi.reserve, () => null)
    const { app, heard } = await openFrom({ order_id: 9 })
    app.mall.refuseNext(reserveApi.reserve, '该时间已被预约')
    await app.tap('提交预约（技师1）')
    expect(app.text).toContain('该时间已被预约')
    expect([heard, app.route]).toEqual([[], select])

    app.mall.loseReply(reserveApi.reserve)
    await app.tap('提交预约（技师1）')
    await app.wait(1000)
    expect([heard, app.route]).toEqual([['refresh'], '/test/way'])

    // Nobody has looked whether it was booked.
    await app.open(select, { order_id: 9 })
    await app.tap('提交预约（技师1）')
    expect(app.has('再次提交')).toBe(true)
  })
})

it('lists everybody once, also when a page repeats somebody', async () => {
  answer(reserveApi.platform.technicianList, ({ page }) => ({
    list: Number(page) === 1 ? [row(1), row(2)] : [row(2), row(3)],
    page_count: 2,
  }))
  const app = await openApp(`${folder}/serviceStaff`, { as: 'shopper' })
  await app.reachBottom()
  expect(app.text.match(/技师\d/g)).toEqual(['技师1', '技师2', '技师3'])
})

it('asks only for what the filter is set to', async () => {
  const app = await openApp(`${folder}/serviceStaff?pageType=1&store_id=1`, { as: 'shopper' })
  await app.tap('筛选')
  await app.type('最低年龄', '0')
  await app.type('最高年龄', '30')
  await app.tap('评分最高')
  await app.tap('确认')
  const { lat: _, lng: __, ...asked } = app.mall.callsOf(reserveApi.store.technicianList).at(-1)?.query ?? {}
  expect(asked).toEqual({ max_age: '30', sort: '2', store_id: '1', page: '1', limit: '10' })
})

it.each([
  {
    of: 'a store',
    query: { pageType: 1, store_id: 1 },
    name: '陆子衿',
    opened: { technicianUserId: '402' },
    asked: { user_id: '402' },
    count: 14,
  },
  {
    of: 'the mall',
    query: { pageType: 0 },
    name: '沈若溪',
    opened: { technicianId: '2' },
    asked: { tech_id: '2' },
    count: 14,
  },
])('leads from a person of $of to their ratings and to a service with them', async (person) => {
  const { query, name, opened, asked, count } = person
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  await app.open(`${folder}/serviceStaff`, query)
  await app.tap(name)
  expect(app.query).toMatchObject(opened)
  await app.tap('全部')
  expect(app.text).toContain(`技师评价(${count})`)
  await app.tap('差评')
  const { technicianCommentList } = backEnd(query.pageType)
  expect(app.mall.callsOf(technicianCommentList).at(-1)?.query).toMatchObject({ ...asked, type: '1' })
  await app.back()
  await app.tap('立即预约')
  expect(app.route).toBe(`${folder}/goodsDetail`)
  expect(document.querySelector('.page:not([hidden]) .team .chosen')?.textContent).toContain(name)
})

it('asks for no ratings of nothing', async () => {
  const app = await openApp(`${folder}/commentList`, { as: 'shopper' })
  expect(app.text).toContain('请求地址错误')
})

it.each([
  [{ commentNum: 9, orderNum: 999, service_rating: 4.5 }, ['暂无评分', '评论9条', '已服务999单']],
  [{ commentNum: 150, orderNum: 1200, service_rating: 4.5 }, ['4.5星', '评论99+条', '已服务999+单']],
  [{}, ['暂无评分', '评论0条', '技师介绍...']],
])('says of somebody with %j: %j', async (told, words) => {
  const app = await onPage(() => h(TechnicianItem, { technician: { id: 1, user_id: 301, ...told } }))
  for (const word of words) expect(app.text).toContain(word)
})

it('tells how far somebody is once the phone has been found', async () => {
  const app = await openApp(`${folder}/technicianDetail?technicianId=1`, { as: 'shopper' })
  expect(app.text).not.toContain('距您')
  await app.open(`${folder}/goodsDetail`, { goods_id: 801 })
  await app.back()
  expect(app.text).toMatch(/距您[1-9]\d*米/)
})
