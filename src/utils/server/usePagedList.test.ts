import { describe, expect, it } from 'vitest'
import { createApp, defineComponent } from 'vue'
import { answer } from '@mall/engine'
import { paged } from '@mall/engine/paging'
import ListPage from '@tests/fixtures/ListPage.vue'
import { openApp } from '@tests/kit'
import { pageStack } from '@/platform/pages'
import { coreApi } from './addonApi'
import { get, type ApiReply } from './contract'
import { Refusal } from './failure'
import type { PagedData, PageRequest } from './pagedReply'
import { usePagedList, type PagedList, type PagedListOptions } from './usePagedList'
import { useVdList } from './vdList'

const { list } = coreApi('test/v1/goods', {
  list: get<
    { page: number; limit: number; sort: string },
    ReturnType<typeof paged<{ id: number; name: string }>>
  >('list'),
})
answer(list, ({ sort, ...page }) =>
  paged(
    [1, 2, 3, 4, 5].map((id) => ({ id, name: `${sort}${id}` })),
    page,
  ),
)

const open = () => openApp('/test/list', { pages: { '/test/list': async () => ({ default: ListPage }) } })

describe('a page with a list', () => {
  it('goes on after a failed page by a tap, and ends at the last', async () => {
    const app = await open()
    expect(app.text).toContain('销量1 销量2')
    app.mall.lose(list)
    await app.reachBottom()
    expect(app.text).toMatch(/销量2 .*点击重试/)
    expect(app.text).not.toContain('销量3')
    await app.tap('点击重试')
    expect(app.text).toContain('销量3 销量4')
    await app.reachBottom()
    await app.reachBottom()
    expect(app.text).toMatch(/销量5 .*没有更多了/)
    expect(app.mall.callsOf(list).map(({ query }) => query.page)).toEqual(['1', '2', '2', '3'])
  })

  it('never shows a late reply of the filter before', async () => {
    const app = await open()
    const release = app.mall.hold(list)
    await app.reachBottom()
    await app.tap('按价格')
    expect(app.text).toContain('价格1 价格2')
    release()
    await app.settle()
    expect(app.text).not.toContain('销量')
    await app.reachBottom()
    expect(app.text).toContain('价格1 价格2 价格3 价格4')
  })

  it('starts afresh when it is pulled down', async () => {
    const app = await open()
    await app.reachBottom()
    await app.pullDown()
    expect(app.text).toContain('销量1 销量2 加载更多')
  })

  it('leads guests to the login with its own words alone', async () => {
    const app = await openApp('/plugins3/OfflineRechargeVoucher/index')
    expect(app.text.match(/请先登录/g)).toHaveLength(1)
    await app.tap('去登录')
    expect(app.route).toBe('/pages/public/login')
  })

  it('tries again by itself when one comes back to nothing but a failure', async () => {
    const app = await openApp('/pages/index/index', {
      pages: { '/test/list': async () => ({ default: ListPage }) },
    })
    app.mall.refuseNext(list, '请先登录')
    await app.open('/test/list')
    expect(app.text).toContain('请先登录')
    await app.open('/test/other')
    await app.back()
    expect(app.text).toContain('销量1 销量2')
  })
})

it.each<
  [string, Record<string, unknown>, Partial<PagedListOptions<number, Record<string, unknown>>>, string]
>([
  ['page_count', { list: [1, 2], page_count: '2' }, {}, 'loadmore'],
  ['page_count', { list: [1, 2], page_count: 1 }, {}, 'nomore'],
  ['a nested page_count', { list: { list: [1, 2], page_count: 2 } }, {}, 'loadmore'],
  ['a nested page_count', { detail_list: { list: [1, 2], page_count: 2 } }, {}, 'loadmore'],
  ['row_count', { list: [1, 2], row_count: 3 }, {}, 'loadmore'],
  ['row_count', { detail_list: [1, 2], row_count: '2' }, {}, 'nomore'],
  ['no count', { list: [1, 2], page_count: null }, {}, 'nomore'],
  ['an empty first page', { list: [], page_count: 3 }, {}, 'nomore'],
  ['no number', { list: [1, 2], page_count: '共2页' }, {}, 'nomore'],
  ['a full page', { list: [1, 2] }, { endsWithShortPage: true }, 'loadmore'],
  ['a short page', { list: [1, 2] }, { endsWithShortPage: true, limit: 3 }, 'nomore'],
  ['the page itself', { goods: [1, 2] }, { rows: () => [1, 2], pageCount: () => 5 }, 'loadmore'],
  ['its kind', { list: [1, 2] }, { unpaged: true }, 'nomore'],
])('%s tells whether more rows follow: %j', async (_, data, options, status) => {
  const lists: PagedList<number>[] = []
  const load = async () => data
  const setup = () => {
    lists.push(usePagedList({ load, limit: 2, start: 'manual', ...options }))
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  await lists[0]?.restart()
  const rows = Array.isArray(data.list) && !data.list.length ? [] : [1, 2]
  expect([lists[0]?.rows, lists[0]?.status]).toEqual([rows, status])
})

it('goes by the count it was told before when a reply leaves it out', async () => {
  const lists: PagedList<number>[] = []
  const load = async ({ page }: PageRequest) => ({
    list: [page],
    ...(page === 1 && { page_count: 3 }),
  })
  const setup = () => {
    lists.push(usePagedList({ load, start: 'manual' }))
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  await lists[0]?.restart()
  await lists[0]?.more()
  expect([lists[0]?.rows, lists[0]?.status]).toEqual([[1, 2], 'loadmore'])
  await lists[0]?.more()
  expect([lists[0]?.rows, lists[0]?.status]).toEqual([[1, 2, 3], 'nomore'])
})

it('shows a row that has moved once, and loses none that the server gives no key', async () => {
  const pages = [
    [{ id: 1, name: '甲' }, { name: '乙' }, { name: '丙' }],
    [{ id: 1, name: '丁' }, { name: '戊' }],
  ]
  const lists: PagedList<{ id?: number; name: string }>[] = []
  const setup = () => {
    lists.push(
      usePagedList({
        load: async ({ page }: PageRequest) => ({ list: pages[page - 1], page_count: 2 }),
        key: ({ id }: { id?: number }) => id as number,
        start: 'manual',
      }),
    )
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  await lists[0]?.restart()
  await lists[0]?.more()
  expect(lists[0]?.rows.map(({ name }) => name).join('')).toBe('丁乙丙戊')
})

it('skips no row after some were taken out', async () => {
  let server = [1, 2, 3, 4, 5, 6, 7]
  const lists: PagedList<number>[] = []
  const load = async ({ page, limit }: PageRequest) => paged(server, { page, limit })
  const setup = () => {
    lists.push(usePagedList({ load, limit: 2, start: 'manual' }))
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  const [list] = lists
  const takeOut = (...gone: number[]) => {
    server = server.filter((row) => !gone.includes(row))
    list?.setRows(list.rows.filter((row) => !gone.includes(row)))
  }
  await list?.restart()
  await list?.more()
  takeOut(2)
  await list?.more()
  expect(list?.rows).toEqual([1, 3, 4, 5])
  takeOut(1, 3, 4)
  await list?.more()
  expect(list?.rows).toEqual([5, 6])
  await list?.more()
  expect([list?.rows, list?.status]).toEqual([[5, 6, 7], 'nomore'])
})

it.each<[string, 'more' | 'restart', ('read' | 'reply' | 'fail' | 'remove')[]]>([
  ['after the mall has read the next page', 'more', ['read', 'remove', 'reply']],
  ['before the mall reads the next page', 'more', ['remove', 'read', 'reply']],
  ['after the next page has failed', 'more', ['fail', 'remove']],
  ['while the list is read anew', 'restart', ['read', 'remove', 'reply']],
  ['after reading the list anew has failed', 'restart', ['fail', 'remove']],
])('skips no row when one is taken out %s', async (_, ask, steps) => {
  let server = [1, 2, 3, 4, 5, 6, 7]
  let asked: PageRequest | undefined
  let data = paged(server, { page: 1, limit: 2 })
  let reply = () => {}
  let fail = () => {}
  const load = (request: PageRequest) => {
    if (asked || lists[0]?.rows.length !== 4) return Promise.resolve(paged(server, request))
    asked = request
    return new Promise<typeof data>((resolve, reject) => {
      reply = () => resolve(data)
      fail = () => reject(new Refusal({ code: 1, msg: '系统繁忙', data: null }))
    })
  }
  const lists: PagedList<number>[] = []
  const setup = () => {
    lists.push(usePagedList({ load, limit: 2, start: 'manual' }))
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  const [list] = lists
  await list?.restart()
  await list?.more()
  void list?.[ask]()
  const happen = {
    read: () => asked && (data = paged(server, asked)),
    reply: () => reply(),
    fail: () => fail(),
    remove() {
      server = server.filter((row) => row !== 2)
      list?.setRows(list.rows.filter((row) => row !== 2))
    },
  }
  for (const step of steps) {
    happen[step]()
    await new Promise((resolve) => setTimeout(resolve))
  }
  while (list && list.status !== 'nomore') await list.more()
  expect(list?.rows).toEqual([1, 3, 4, 5, 6, 7])
})

it('is read anew as far as somebody has come, also after a failure and where rows are gone', async () => {
  let server = [1, 2, 3, 4, 5, 6]
  let isDown = false
  const lists: PagedList<number>[] = []
  const load = async ({ page, limit }: PageRequest) => {
    if (isDown) throw new Refusal({ code: 1, msg: '系统繁忙', data: null })
    return paged(server, { page, limit })
  }
  const setup = () => {
    lists.push(usePagedList({ load, limit: 2, start: 'manual' }))
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  const [list] = lists
  await list?.restart()
  await list?.more()
  server = [10, 2, 3, 4, 5, 6]
  isDown = true
  await list?.reload()
  expect(list?.rows).toEqual([1, 2, 3, 4])
  isDown = false
  await list?.more()
  expect(list?.rows).toEqual([10, 2, 3, 4])
  server = [4]
  // Two pages may tell the list at once.
  await Promise.all([list?.reload(), list?.reload()])
  expect([list?.rows, list?.status]).toEqual([[4], 'nomore'])
})

describe('a long list', () => {
  const { list: long } = coreApi('test/v1/long', {
    list: get<PageRequest, ReturnType<typeof paged<{ id: number }>>>('list'),
  })
  const openLong = async (followsPage = true) => {
    const mall = { added: 0, rows: 1000 }
    answer(long, (page) =>
      paged(
        [...Array(mall.rows).keys()].map((row) => ({ id: row + mall.added })),
        page,
      ),
    )
    const lists: PagedList<{ id: number }>[] = []
    const page = defineComponent(() => {
      lists.push(usePagedList({ load: (request) => long(request), start: 'show', followsPage }))
      return () => null
    })
    const app = await openApp('/test/long', { pages: { '/test/long': async () => ({ default: page }) } })
    const scroll = (top: number) => {
      if (!followsPage) lists[0]?.scrolled(top)
      pageStack().top?.call('scroll', followsPage ? top : 0)
    }
    const more = () => lists[0]?.more()
    const restart = () => lists[0]?.restart()
    for (let number = 1; number < 50; number += 1) {
      scroll(number * 1000)
      await more()
    }
    /** The pages that are asked for when somebody comes back to where they were. */
    const comeBack = async (top: number) => {
      scroll(top)
      const before = app.mall.callsOf(long).length
      mall.added = 5000
      await app.open('/test/other')
      await app.back()
      return app.mall
        .callsOf(long)
        .slice(before)
        .map(({ query }) => Number(query.page))
    }
    return {
      app,
      mall,
      scroll,
      more,
      restart,
      rows: () => lists[0]?.rows.map(({ id }) => id) ?? [],
      comeBack,
    }
  }

  it.each([
    ['page', true],
    ['popup', false],
  ])('of a %s is read anew where somebody is, and on the way from there', async (_, followsPage) => {
    const { app, scroll, more, rows, comeBack } = await openLong(followsPage)
    expect(rows()).toHaveLength(500)
    expect(await comeBack(20_300)).toEqual([1, 19, 20, 21, 22])
    expect([0, 10, 179, 180, 219].map((place) => rows()[place])).toEqual([5000, 10, 179, 5180, 5219])
    expect(rows()).toHaveLength(220)
    await more()
    expect(rows().at(-1)).toBe(5229)
    scroll(17_000)
    await app.settle()
    expect([0, 149, 150, 229].map((place) => rows()[place])).toEqual([5000, 149, 5150, 5229])
  })

  it('ends where the mall has no more by now', async () => {
    const { mall, rows, comeBack } = await openLong()
    mall.rows = 3
    await comeBack(20_300)
    expect(rows()).toEqual([5000, 5001, 5002])
  })

  it('keeps nothing of what was there before a search that got lost', async () => {
    const { app, restart, comeBack } = await openLong()
    app.mall.lose(long)
    await restart()
    expect(await comeBack(20_300)).toEqual([1])
  })

  it('shows what has come when a part got lost, and tries again', async () => {
    const { app, rows, comeBack } = await openLong()
    app.mall.lose(long)
    await comeBack(20_300)
    expect([0, 190, 499].map((place) => rows()[place])).toEqual([0, 5190, 499])
    window.dispatchEvent(new Event('online'))
    await app.settle()
    expect([0, 190, 219].map((place) => rows()[place])).toEqual([5000, 5190, 5219])
  })
})

it('is drawn bit by bit when it comes whole, also after changes', async () => {
  const lists: PagedList<number>[] = []
  const load = async () => ({ list: [...Array(100).keys()] })
  const setup = () => {
    lists.push(usePagedList({ load, start: 'manual', unpaged: true }))
    return () => null
  }
  createApp({ setup }).mount(document.createElement('div'))
  const [list] = lists
  await list?.restart()
  expect([list?.rows.length, list?.status]).toEqual([30, 'loadmore'])
  list?.setRows(list.rows.filter((row) => row !== 3))
  await list?.more()
  expect([list?.rows.length, list?.rows.at(-1)]).toEqual([60, 60])
  await list?.reload()
  expect(list?.rows).toHaveLength(60)
  await list?.more()
  await list?.more()
  expect([list?.rows.length, list?.status]).toEqual([100, 'nomore'])
  await list?.restart()
  expect(list?.rows).toHaveLength(30)
})

it('hands the replies of an address on to a page that keeps the rows itself', async () => {
  const shown: string[] = []
  const page = defineComponent(() => {
    const vd = useVdList<{ name: string }>({ limit: 2 })
    const collect = ({ data }: ApiReply<PagedData<{ name: string }>>) => {
      const names = Array.isArray(data.list) ? data.list.map(({ name }) => name) : []
      shown.splice(vd.vd_total_status ? shown.length : 0, Infinity, ...names)
    }
    void vd.vdGetList(list.url, false, collect, { sort: '销量' })
    return () => `${vd.vd_page}/${vd.vd_page_count} ${vd.vd_loadStatus}`
  })
  const app = await openApp('/test/list', { pages: { '/test/list': async () => ({ default: page }) } })
  app.mall.refuseNext(list, '稍后再来')
  await app.reachBottom()
  expect([app.text, shown.join()]).toEqual([expect.stringContaining('1/3 loadmore'), '销量1,销量2'])
  await app.pullDown()
  await app.reachBottom()
  await app.reachBottom()
  expect([app.text, shown.join()]).toEqual([
    expect.stringContaining('3/3 nomore'),
    '销量1,销量2,销量3,销量4,销量5',
  ])
})
