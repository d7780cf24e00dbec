import { describe, expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { cloudStock } from '@mall/stock/orders/cloudStock'
import { demoPeople } from '@mall/stock/people/people'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { stockLedgerApi } from '@/editions/cloudStock/ledgerApi'
import { openApp } from '@tests/kit'

const folder = '/plugins/CloudStock'
const open = (page: string) => openApp(`${folder}/${page}`, { as: 'shopper' })
const { shopper, newcomer } = demoPeople

describe('the home', () => {
  it('turns away who is no agent, until an agent makes them one', async () => {
    const outside = await openApp('/pages/user/index', { as: 'newcomer' })
    await outside.open(`${folder}/index`)
    expect(outside.text).toContain('您还不是云仓代理')
    await outside.tap('确定')
    expect(outside.route).toBe('/pages/user/index')

    const { mall } = await openApp(`${folder}/index`, { as: 'shopper', mall: outside.mall })
    await cloudStockApi.setIdentity({ user_id: newcomer.user_id, level_name: '区县代理' })
    const inside = await openApp(`${folder}/index`, { as: 'newcomer', mall })
    expect(inside.text).toContain('推荐人：林小满')
  })

  it('leads from an amount to what it is made of', async () => {
    const app = await open('index')
    const [, profit] = /差价利润 ([\d.]+)/.exec(app.text) ?? []
    await app.tap('差价利润')
    expect(app.text).toContain(`累计金额(元) ${profit}`)
  })

  it.each([
    [{ is_show_parent: 1, parent_title: '介绍人' }, ['介绍人：周启航', '我的服务', '代理服务']],
    [{ is_show_parent: 0, parent_title: '介绍人', is_show_my_service: 0 }, ['代理服务']],
    [{ is_show_parent: 1, parent_title: '', is_show_agent_service: 0 }, ['我的服务']],
  ])('shows with %j only %j', async (switches, shown) => {
    const agent = { agent_nickname: '林小满', agent_user_id: 101, agent_level_name: '市级代理' }
    const amounts = { agent_price: 0, agent_frozen_price: 0, agent_yesterday_price: 0, agent_total_price: 0 }
    answer(cloudStockApi.index, () => ({
      ...agent,
      ...amounts,
      parent_user_nickname: '周启航',
      tiles: [],
      is_show_my_service: 1,
      is_show_agent_service: 1,
      ...switches,
    }))
    const app = await open('index')
    const parts = ['介绍人：周启航', '我的服务', '代理服务']
    expect(parts.filter((words) => app.has(words))).toEqual(shown)
  })
})

describe('giving stock', () => {
  it('needs somebody who is found and the least number, in whole pieces', async () => {
    const app = await open('distribution?goods_id=24')
    expect(app.text).toContain('(最低5件)')
    await app.type('请填写配货数量', '5')
    await app.tap('确定')
    await app.type('请输入用户ID/手机号', '999')
    await app.wait(500)
    expect(app.text).toContain('暂未搜索到相关会员')
    await app.type('请输入用户ID/手机号', '77')
    await app.wait(500)
    expect(app.text).toContain('周启航')
    for (const number of ['4', '5.5', '']) {
      await app.type('请填写配货数量', number)
      await app.tap('确定')
    }
    expect(app.mall.callsOf(cloudStockApi.issueGive)).toEqual([])
  })

  it('goes to who was chosen from the list, and stands in the history of both', async () => {
    const app = await open('distribution?goods_id=24')
    const held = (userId: number) => app.mall.of(cloudStock).shelf(userId).get(24) ?? 0
    await app.type('请输入用户ID/手机号', '203')
    await app.tap('选择用户 >')
    expect(app.has('橘子汽水')).toBe(false)
    await app.tap('选择')
    await app.wait(500)
    expect(app.text).toContain('阿树')
    await app.type('请填写配货数量', '6')
    const before = held(203)
    await app.tap('确定')
    expect(app.text).toContain('配货成功')
    expect(held(203)).toBe(before + 6)
    expect(held(shopper.user_id)).toBe(48)
    await app.open(`${folder}/inventoryDetails`, { goods_id: 24 })
    expect(app.text).toMatch(/库存变动类型： 云仓配货 \S+ \S+ +-6 .*?库存去向 .*?阿树 .*?6件/)
    await app.open(`${folder}/agentStockDetail`, { user_id: 203 })
    expect(app.text).toContain(`总库存数量 ${12 + 6}`)
  })

  it('isn’t given twice unasked when nobody knows whether it has gone', async () => {
    const app = await open('distribution?goods_id=24')
    await app.type('请输入用户ID/手机号', '77')
    await app.wait(500)
    await app.type('请填写配货数量', '6')
    app.mall.loseReply(cloudStockApi.issueGive)
    await app.tap('确定')
    expect(app.text).toContain('操作可能已经成功')
    await app.tap('确定')
    expect(app.mall.of(cloudStock).shelf(shopper.user_id).get(24)).toBe(48)
  })

  it('is told to who has gone back before the mall has answered', async () => {
    const app = await open('distribution?goods_id=24')
    await app.type('请输入用户ID/手机号', '77')
    await app.wait(500)
    await app.type('请填写配货数量', '6')
    const give = app.mall.hold(cloudStockApi.issueGive)
    await app.tap('确定')
    await app.back()
    give()
    await app.settle()
    expect(app.text).toContain('配货成功')
  })

  it('hides the list where the goods don’t allow it', async () => {
    answer(cloudStockApi.goods, () => ({
      goods_id: 24,
      goods_name: '茶',
      cover_pic: '',
      agent_stock: 5,
      is_mine: 1,
      replenish_price: 1,
      pirce: 2,
      profit: 1,
      config: { is_allow_select_user_allocation: 0 },
    }))
    const app = await open('distribution?goods_id=24')
    expect(app.text).toContain('茶')
    expect(app.has('选择用户 >')).toBe(false)
  })
})

it('turns payments into balance, and shows what is left of them', async () => {
  const app = await open('loanAmount?tabIndex=1')
  expect(app.mall.callsOf(stockLedgerApi.payments)[0]?.query).toMatchObject({ status: '1' })
  const left = () => Number(/可提现货款\(元\) ([\d.]+)/.exec(app.text)?.[1])
  const before = left()
  await app.tap('转余额')
  await app.type('请输入货款', '100')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.back()
  expect(left()).toBeCloseTo(before - 100)
  await app.open(`${folder}/capitalDetails`)
  await app.tap('全部类型')
  expect(app.has('平台调整')).toBe(false)
})

it('shows the score of the month that a link names, and of all months once it is cleared', async () => {
  const app = await open('scoreDetails?month=2026-11')
  expect(app.has('暂无数据')).toBe(true)
  await app.tap('清除')
  expect(app.text).toContain('补货商品库存数量:20:扣除积分')
  expect(app.mall.callsOf(cloudStockApi.scoreDetails).map(({ query }) => query.date)).toEqual(['2026-11', ''])
})

it('names whom stock came from or went to, also where the mall knows little of them', async () => {
  const change = { changes_type: 1, num: 3, goods_name: '茶', created_at: 1_798_000_000 }
  answer(stockLedgerApi.changes, () => ({
    list: [
      { ...change, changes_dir: 1, wait_result: '平台' },
      { ...change, changes_dir: 2, from_user: [{}] },
    ],
  }))
  const app = await open('inventoryDetails')
  expect(app.text).toMatch(/\+3 .*?库存来源 平台 .*?-3 .*?库存去向 .*?-- +ID：-- +-- +0件/)
})

it.each([
  [63, '明前龙井 头采嫩芽', '快递员正在为您派送'],
  [65, '高硼硅玻璃密封罐', '暂无物流信息'],
])('tells where order %i is', async (id, goods, news) => {
  const app = await open(`viewLogistics?id=${id}`)
  expect(app.text).toContain(goods)
  expect(app.text).toContain(news)
})
