import { describe, expect, it } from 'vitest'
import { walletApi } from '@/routes/plugins/pages/assets/api'
import { circleDistributionApi } from '@/routes/plugins1/CircleDistribution/api'
import { equalSubsidyApi } from '@/routes/customAddons2/EqualSubsidy/api'
import { applyGate } from '@/modules/distribution/membership'
import { bottleActivityApi } from '@/routes/customAddons/BottleCoupon/api'
import { dailyWageApi } from '@/routes/customAddons/Quendal/api'
import { rewardRecommendationApi } from '@/routes/customAddons4/RewardRecommendation/api'
import { superMemberPrizePoolApi } from '@/routes/customAddons4/SuperMemberPrizePool/api'
import { digitalApi, releaseApi } from '@/routes/plugins3/ContributionRelease/api'
import { coreApi } from '@/utils/server/addonApi'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, type AnyEndpoint } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { teamOrders } from '@mall/stock/people/teamOrders'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { incomeTile, defineIncomeCentre } from './defineIncomeCentre'
import { defineLedger } from './defineLedger'
import { filled, wordedStatus } from '@/modules/records/recordParts'

const subsidies = '/customAddons2/EqualSubsidy/index'
const { getEqualInfo, getEqualList } = equalSubsidyApi
describe('a ledger that waits for its summary', () => {
  it('closes when the add-on is off, without asking for the list', async () => {
    const mall = new Mall()
    mall.refuseNext(getEqualInfo, '', { code: -4 })
    const app = await openApp(subsidies, { as: 'shopper', mall })
    expect(app.text).toContain('插件暂未开启')
    await app.tap('确定')
    expect(app.route).toBe('/pages/index/index')
    expect(mall.callsOf(getEqualList)).toEqual([])
  })

  it('closes no page that covers it while it says that the add-on is off', async () => {
    const mall = new Mall()
    mall.refuseNext(getEqualInfo, '', { code: -4 })
    const app = await openApp(subsidies, { as: 'shopper', mall })
    await app.open('/plugins/pages/settings/setting')
    expect(app.route).toBe('/plugins/pages/settings/setting')
  })

  it('opens without figures when the summary is refused, and lists what a tab then asks for', async () => {
    const mall = new Mall()
    mall.refuseNext(getEqualInfo, '系统繁忙')
    const app = await openApp(subsidies, { as: 'shopper', mall })
    expect(app.text).toMatch(/已结算收入\(元\) 已结算积分 .*暂无数据/)
    expect(app.text).toContain('系统繁忙')
    expect(mall.callsOf(getEqualList)).toEqual([])
    await app.tap('全部')
    expect(mall.callsOf(getEqualList)).toHaveLength(1)
    expect(app.text).toContain(mall.of(teamOrders)[0]?.no)
  })

  it('offers another try when no reply comes', async () => {
    const mall = new Mall()
    mall.lose(getEqualInfo)
    const app = await openApp(subsidies, { as: 'shopper', mall })
    expect(app.text).not.toContain('已结算')
    await app.tap('重新加载')
    expect(app.text).toContain('已结算收入(元)')
    expect(mall.callsOf(getEqualList)).toHaveLength(1)
  })

  it('starts on the tab that a link names', async () => {
    const { mall } = await openApp(`${subsidies}?tabIndex=1`, { as: 'shopper' })
    expect(mall.callsOf(getEqualList)[0]?.query).toEqual({ page: '1', limit: '20', settle_status: '2' })
  })
})

it('lets a guest of an income centre log in there instead of turning them away', async () => {
  const app = await openApp('/plugins/distribution/index')
  expect(app.has('取消')).toBe(false)
  await app.tap('去登录')
  await logIn(app, '13800000003')
  expect(app.route).toBe('/plugins/distribution/index')
  expect(app.text).toContain('周启航')
})

it('never shows a late reply of the former tab', async () => {
  const mall = new Mall()
  const answerAll = mall.hold(getEqualList)
  const app = await openApp(subsidies, { as: 'shopper', mall })
  await app.tap('已结算')
  answerAll()
  await app.settle()
  const orders = mall.of(teamOrders)
  expect(app.text).toContain(orders.find(({ isSettled }) => isSettled)?.no)
  expect(app.text).not.toContain(orders[0]?.no)
})

it('goes on without a summary that only adds figures', async () => {
  const mall = new Mall()
  mall.refuseNext(releaseApi.redPackets, '系统繁忙')
  const app = await openApp('/plugins3/ContributionRelease/currency/digitalList', { as: 'shopper', mall })
  expect(app.text).toContain('系统繁忙')
  expect(app.text).toContain('释放中')
})

it('keeps what a list is narrowed to from tab to tab', async () => {
  const { changes } = coreApi('test/v1/stock', {
    changes: get<
      PageQuery & { type?: '' | 'add' | 'sub'; month?: string; is_settled?: 0 | 1 },
      PageList<string>
    >('changes'),
  })
  answer(changes, ({ type }) => ({ list: [`变动 ${type}`] }))
  const page = defineLedger({
    title: '库存明细',
    tabs: [
      { name: '已结算', query: { is_settled: 1 } },
      { name: '未结算', query: { is_settled: 0 } },
    ],
    filters: [
      {
        kind: 'choice',
        title: '明细类型',
        options: [
          { name: '全部类型', query: { type: '' } },
          { name: '减少', query: { type: 'sub' } },
        ],
      },
      { kind: 'month', query: (month) => ({ month }) },
    ],
    list: changes,
    row: (change) => ({ title: change }),
  })
  const app = await openApp('/test/stock', { pages: { '/test/stock': async () => ({ default: page }) } })
  await app.tap('减少')
  await app.tap('未结算')
  await app.tap('全部月份')
  await app.tap('确认')
  expect(app.text).toContain('2027-01')
  await app.tap('清除')
  expect(app.mall.callsOf(changes).map(({ query }) => query)).toEqual([
    { page: '1', is_settled: '1', type: '' },
    { page: '1', is_settled: '1', type: 'sub' },
    { page: '1', is_settled: '0', type: 'sub' },
    { page: '1', is_settled: '0', type: 'sub', month: '2027-01' },
    { page: '1', is_settled: '0', type: 'sub', month: '' },
  ])
})

it.each([
  [{ notice: '暂无权限' }, '暂无权限', '/pages/user/index'],
  [{ leads: '/plugins7/AboutUs/index' }, '', '/plugins7/AboutUs/index'],
])('turns away by %j', async (gate, words, route) => {
  const page = defineLedger({ title: '业绩', info: getEqualInfo, infoFirst: true, gate: () => gate })
  const pages = { '/test/gate': async () => ({ default: page }) }
  const app = await openApp('/pages/user/index', { as: 'shopper', pages })
  await app.open('/test/gate')
  expect(app.text).toContain(words)
  await app.wait(1600)
  expect(app.route).toBe(route)
})

it.each([
  ['/customAddons/AgentFour/index', '请先登录 去登录'],
  // Its goods are open to everybody.
  ['/customAddons/Farm/goods_list', '请先登录 去登录'],
  // Nothing on the page says so.
  ['/customAddons/connections/connections_filter', '请先登录'],
])('tells guests of %s once that they have to log in', async (page, words) => {
  const { text } = await openApp(page)
  expect(text).toContain(words)
  expect(text.match(/请先登录/g)).toHaveLength(1)
})

it('turns no guest away: they may log in', async () => {
  const gate = () => ({ notice: '暂无权限' })
  const page = defineLedger({ title: '业绩', info: getEqualInfo, infoFirst: true, gate })
  const app = await openApp('/test/gate', { pages: { '/test/gate': async () => ({ default: page }) } })
  expect(app.text).not.toContain('暂无权限')
  expect(app.text).toContain('去登录')
})

it('shows what has not come yet as such, and offers another try for what failed', async () => {
  const mall = new Mall()
  const answerAll = mall.hold(walletApi.detail)
  mall.hold(mallApi.user.rechargeConfig)
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper', mall })
  expect(app.text).toMatch(/当前余额\(元\) 0 充值 提现 累计充值\(元\) 0\.00 .*我的钱包/)
  answerAll()
  await app.settle()
  expect(app.text).toContain('当前余额(元) 1688.00')

  mall.lose(walletApi.detail)
  const later = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper', mall })
  expect(later.text).toMatch(/当前余额\(元\) -- .*消费记录/)
  await later.tap('网络不给力，请稍后重试，点击重试')
  expect(later.text).toContain('当前余额(元) 1688.00')
})

it('finds an order, and starts the list of another tab without the search', async () => {
  const app = await openApp('/plugins3/ContributionRelease/currency/digitalList', { as: 'shopper' })
  const [, second] = app.mall.of(teamOrders)
  await app.type('请输入订单编号', second?.no ?? '')
  await app.tap('搜索')
  expect(app.mall.callsOf(releaseApi.records).at(-1)?.query).toMatchObject({
    page: '1',
    order_no: second?.no,
  })
  expect(app.text.match(/待释放/g)).toHaveLength(1)
  await app.tap('冻结明细')
  await app.tap('释放记录')
  expect(app.mall.callsOf(releaseApi.records).at(-1)?.query).toMatchObject({ order_no: '' })
})

it('shows all goods of an order that a reward was paid for', async () => {
  const app = await openApp('/customAddons4/RewardRecommendation/index', { as: 'shopper' })
  const order = app.mall.of(teamOrders).find(({ goods }) => goods.length > 1)
  const [first, second] = order?.goods ?? []
  expect(app.text).not.toContain(second?.goods_name)
  await app.tap(first?.goods_name ?? '')
  expect(app.text).toContain(`${second?.goods_name} x${second?.num}`)
})

describe('an income centre', () => {
  it('lists what its tiles choose', async () => {
    const app = await openApp('/plugins/distribution/index', { as: 'promoter' })
    const types = () =>
      app.mall.callsOf(addonCalls.promotion.distribution.logList).map(({ query }) => query.list_type)
    expect(types()).toEqual(['2'])
    expect(app.text).not.toContain('待返金额')
    await app.tap('未结算')
    expect(app.text).toContain('待返金额')
    await app.tap('昨日收益')
    await app.tap('未结算')
    expect(types()).toEqual(['2', '1', '1'])
  })

  it('tells no amounts to who isn’t admitted', async () => {
    const mall = new Mall()
    mall.refuseNext(addonCalls.promotion.distribution.info, '系统繁忙')
    const app = await openApp('/plugins/distribution/index', { as: 'promoter', mall })
    expect(app.text).toContain('系统繁忙')
    expect(app.text).not.toMatch(/\d元/)
  })

  it('leads who has not joined to the application, from which the way leads past the centre', async () => {
    const app = await openApp('/pages/user/index', { as: 'newcomer' })
    await app.open('/plugins1/CircleDistribution/index')
    await app.tap('去申请')
    expect(app.route).toBe('/plugins1/CircleDistribution/apply')
    await app.back()
    expect(app.route).toBe('/pages/user/index')
    expect(app.mall.callsOf(circleDistributionApi.logs)).toHaveLength(1)
  })

  it('always leads to the rights of its levels unless told otherwise, and to no application', async () => {
    const { info } = addonCalls.promotion.distribution
    const page = defineIncomeCentre({
      title: '代理',
      info,
      rights: 'agent',
      tiles: () => [incomeTile('已结算', 5)],
    })
    const app = await openApp('/test/agent', {
      as: 'newcomer',
      pages: { '/test/agent': async () => ({ default: page }) },
    })
    expect(app.has('去申请')).toBe(false)
    expect(app.has('权益中心')).toBe(true)
  })

  it.each([
    [{ code: 0, msg: '', data: {} }, undefined],
    [
      { code: 1, msg: '请先申请', data: { is_apply: 1 } },
      { content: '请先申请', confirmText: '去申请', leads: './apply' },
    ],
    [
      { code: 1, msg: '', data: { is_apply: 3, msg: '资料不全' } },
      { title: '驳回原因', content: '资料不全', confirmText: '重新申请', leads: './apply' },
    ],
    [
      { code: 1, msg: '审核中', data: { is_apply: 2 } },
      { content: '审核中', showCancel: false },
    ],
    [
      { code: 1, msg: '无权限', data: null },
      { content: '无权限', showCancel: true },
    ],
  ])('answers %j with %j', (reply, gate) => {
    expect(applyGate(reply)).toEqual(gate)
  })
})

it.each([
  [
    '/customAddons4/SuperMemberPrizePool/index',
    superMemberPrizePoolApi.getListData,
    { cycle: {} },
    /分红结算 结算金额 奖池名称 结算期数 参与人数 结算时间 --/,
  ],
  ['/customAddons/Quendal/index', dailyWageApi.dividends, {}, /周期ID: ¥ 0/],
  ['/customAddons/BottleCoupon/joinInfo', bottleActivityApi.records, {}, /：\s+未发放/],
  [
    '/customAddons4/RewardRecommendation/index',
    rewardRecommendationApi.getListData,
    {},
    /商品实付款 奖励积分 0 下单时间/,
  ],
] as const)('leaves empty on %s what a record does not tell', async (address, call, record, shown) => {
  answer(call as AnyEndpoint, () => ({ list: [record] }) as never)
  const app = await openApp(address, { as: 'shopper' })
  expect(app.text).toMatch(shown)
  expect(app.text).not.toContain('undefined')
})

it('has no heading above a ledger without changes', async () => {
  answer(digitalApi.log, () => ({ list: [] }))
  const app = await openApp('/plugins3/ContributionRelease/currency/list', { as: 'shopper' })
  expect(app.text).toMatch(/支出 暂无明细/)
})

it('leaves out lines whose value is empty or zero, not what was written out', () => {
  const lines = {
    商品: '',
    收入: 0,
    备注: null,
    金额: '0.00元',
    说明: { text: '' },
    单号: { text: 'A1', copy: true },
  }
  expect(Object.keys(filled(lines))).toEqual(['金额', '单号'])
})

it.each([
  [{ status: '已失效', status_type: -1 }, 'bad'],
  [{ status: '待结算', status_type: 0 }, 'waiting'],
  [{ status: '已结算', status_type: 1 }, undefined],
])('colours %j as %s', (record, tone) => {
  expect(wordedStatus(record)).toEqual({ text: record.status, tone })
})
