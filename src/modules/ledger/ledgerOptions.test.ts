import { expect, it } from 'vitest'
import { coreApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post, type AnyEndpoint } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp, type OpenApp } from '@tests/kit'
import { defineLedger, ledgerList } from './defineLedger'

interface Level {
  id: number
  name: string
}
type ListQuery = PageQuery & { level?: number; settled?: 0 | 1; month?: string }
type Reply = PageList<string> & { levels?: Level[]; waiting?: number }

const api = coreApi('test/v1/rewards', {
  total: get<{ month?: string }, { total: string; levels: Level[]; is_enable?: number }>('total'),
  rewards: get<ListQuery, Reply>('rewards'),
  orders: get<ListQuery, Reply>('orders'),
  take: post<{}, null>('take'),
})

const levels = [
  { id: 1, name: '省代' },
  { id: 2, name: '市代' },
]
const month = { kind: 'month', query: (text: string) => ({ month: text }) } as const
const row = (text: string) => ({ title: text })

answer(api.total, ({ month: asked = '' }) => ({ total: `${asked}合计`, levels }))
answer(api.rewards, ({ level }) => ({ list: [`奖励 ${level}`] }))
answer(api.orders, () => ({ list: ['订单'] }))

const open = (page: ReturnType<typeof defineLedger>, query = '', mall?: Mall) =>
  openApp(`/test/rewards${query}`, { mall, pages: { '/test/rewards': async () => ({ default: page }) } })

const asked = ({ mall }: OpenApp, call: AnyEndpoint) =>
  mall.callsOf(call).map(({ query: { page: _page, ...query } }) => query)

async function chooseThisMonth(app: OpenApp) {
  await app.tap('全部月份')
  await app.tap('确认')
}

it.each([
  ['', '2'],
  ['?tabIndex=0', '1'],
])('opens%s on the tab with level %s, and starts the next one unfiltered', async (query, level) => {
  const page = defineLedger({
    title: '奖励',
    tabs: [1, 2, 3].map((id) => ({ name: `第${id}级`, query: { level: id } })),
    firstTab: 1,
    keepsFilters: false,
    filters: [month],
    list: api.rewards,
    row,
  })
  const app = await open(page, query)
  await chooseThisMonth(app)
  await app.tap('第3级')
  expect(asked(app, api.rewards)).toEqual([{ level }, { level, month: '2027-01' }, { level: '3' }])
})

it.each([
  [undefined, '插件暂未开启', false],
  ['notice', '已停用', true],
] as const)('with whenOff %s an add-on that is off says "%s"', async (whenOff, words, stays) => {
  answer(api.rewards, () => ({ list: ['奖励'] }))
  const page = defineLedger({ title: '收入', info: api.total, whenOff, list: api.rewards, row })
  const mall = new Mall()
  mall.refuseNext(api.total, '已停用', { code: -4 })
  const app = await open(page, '', mall)
  expect([app.has(words), app.has('奖励')]).toEqual([true, stays])

  answer(api.total, () => ({ total: '', levels, is_enable: 0 }))
  const later = await open(page)
  expect([later.has('插件暂未开启'), later.has('奖励')]).toEqual([!stays, stays])
})

it.each([
  [undefined, '暂无数据'],
  ['暂无明细', '暂无明细'],
  ['', '没有更多了'],
])('says without records, with the text %j: "%s"', async (emptyText, words) => {
  answer(api.rewards, () => ({ list: [] }))
  const app = await open(defineLedger({ title: '收入', list: api.rewards, emptyText, row }))
  expect(app.text.trim().split(' ').at(-1)).toBe(words)
})

it('takes what is set along to a tab with a call of its own', async () => {
  const filters = [month]
  const page = defineLedger({
    title: '团队',
    tabs: [
      { name: '奖励', own: ledgerList({ list: api.rewards, filters, row }) },
      { name: '订单', own: ledgerList({ list: api.orders, filters, row }) },
    ],
    firstTab: 1,
    keepsFilters: true,
  })
  const app = await open(page)
  await chooseThisMonth(app)
  await app.tap('奖励')
  expect(asked(app, api.rewards)).toEqual([{ month: '2027-01' }])
  expect(app.text).toContain('2027-01')
})

it.each([
  [undefined, 1],
  [true, 2],
] as const)(
  'asks with chosenTabReloads %s %i times when the chosen tab is tapped',
  async (chosenTabReloads, times) => {
    const tabs = [{ name: '已结算', query: { settled: 1 as const } }, { name: '未结算' }]
    const app = await open(defineLedger({ title: '奖励', tabs, chosenTabReloads, list: api.rewards, row }))
    await app.tap('已结算')
    expect(asked(app, api.rewards)).toHaveLength(times)
  },
)

it('shows the records of each tab whose list is no single call', async () => {
  const tabs = ['奖励', '订单'].map((name) => ({
    name,
    own: ledgerList({ list: async () => ({ list: [`${name} 1`] }), row }),
  }))
  const app = await open(defineLedger({ title: '团队', tabs }))
  expect(app.text).toContain('奖励 1')
  await app.tap('订单')
  expect(app.text).toContain('订单 1')
})

it('asks the summary with the filters too', async () => {
  const page = defineLedger({
    title: '业绩',
    info: api.total,
    head: ({ total }) => ({ lines: [total] }),
    filters: [{ ...month, info: month.query }],
    list: api.rewards,
    row,
  })
  const app = await open(page)
  await chooseThisMonth(app)
  expect(app.text).toContain('2027-01合计')
  expect(asked(app, api.total)).toEqual([{}, { month: '2027-01' }])
  expect(asked(app, api.rewards)).toEqual([{}, { month: '2027-01' }])
})

it('takes choices from the summary, with counts of the list, and asks once though their names change', async () => {
  answer(api.rewards, ({ level }) => ({ list: [`奖励 ${level}`], waiting: Number(level ?? 0) * 10 }))
  const page = defineLedger({
    title: '下级',
    info: api.total,
    infoFirst: true,
    filters: (info, { waiting = 0 }) => [
      {
        kind: 'choice',
        title: '等级',
        options: (info.levels ?? []).map(({ id, name }) => ({
          name: `${name}(${waiting})`,
          query: { level: id },
        })),
      },
    ],
    list: api.rewards,
    row,
  })
  const app = await open(page)
  expect(app.text).toContain('省代(10)')
  await app.tap('市代(10)')
  expect(app.text).toContain('市代(20)')
  expect(asked(app, api.rewards)).toEqual([{ level: '1' }, { level: '2' }])
})

it('knows a tab by what it sends: moved and renamed it stays chosen, taken away the first takes its place', async () => {
  let told = levels
  answer(api.rewards, ({ level }) => ({ list: [`奖励 ${level}`], levels: told }))
  const page = defineLedger({
    title: '代理',
    tabs: (_, reply) => (reply.levels ?? levels).map(({ id, name }) => ({ name, query: { level: id } })),
    list: api.rewards,
    row,
  })
  const app = await open(page)
  told = [
    { id: 3, name: '区代' },
    { id: 2, name: '城市合伙人' },
  ]
  await app.tap('市代')
  expect(app.text).toMatch(/区代 城市合伙人 奖励 2/)
  told = [{ id: 3, name: '区代' }]
  await app.pullDown()
  expect(app.text).toMatch(/区代 奖励 3/)
  expect(asked(app, api.rewards).map(({ level }) => level)).toEqual(['1', '2', '2', '3'])
})

it.each([
  ['keeps its figures', false, true],
  ['shows none that may be out of date', true, false],
])('%s when new ones are refused on the way back', async (_, isTaken, stays) => {
  answer(api.total, () => ({ total: '88.00', levels }))
  answer(api.take, () => null)
  const page = defineLedger({
    title: '收入',
    info: api.total,
    infoFirst: true,
    reload: 'show',
    head: ({ total }) => ({ figures: [{ title: '合计', value: total }] }),
  })
  const app = await open(page)
  await app.open('/plugins/pages/goods/list')
  if (isTaken) await api.take({})
  app.mall.refuseNext(api.total, '系统繁忙')
  await app.back()
  expect([app.has('系统繁忙'), app.has('88.00')]).toEqual([true, stays])
})
