import { describe, expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { cloudStock } from '@mall/stock/orders/cloudStock'
import { demoPeople } from '@mall/stock/people/people'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { stockLedgerApi } from '@/editions/cloudStock/ledgerApi'
import { openApp } from '@tests/kit'

const folder = '/plugins2/CloudStockTwo'
const open = (page: string) => openApp(`${folder}/${page}`, { as: 'shopper' })
const tea = 3

it('leads from the home to what has been earned, by month and settled or not', async () => {
  const app = await open('index')
  const total = /总收益 ([\d.]+)/.exec(app.text)?.[1]
  for (const words of ['未结算', '昨日收益', '总收益']) await app.tap(words)
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('我的报表')
  const months = [...app.text.matchAll(/\d{4}-\d{2} \+([\d.]+)/g)].map(([, amount]) => Number(amount))
  expect(months.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(Number(total))
  await app.back()
  answer(cloudStockApi.index, () => refuse('您还不是代理'))
  await app.tap('已结算')
  expect([app.route, app.text.includes('已结算收益')]).toEqual([`${folder}/balance`, true])
  await app.open(`${folder}/capitalDetails`)
  await app.tap('全部结算状态')
  await app.tap('已结算')
  await app.tap('确认')
  expect(app.mall.callsOf(stockLedgerApi.capital).at(-1)?.query.is_settle).toBe('1')
  expect(app.has('未结算')).toBe(false)
})

describe('buying more', () => {
  it('makes one order for a quantity, and none before it can be paid', async () => {
    const app = await open('myInventory')
    await app.tap('补货')
    const ordered = () => app.mall.callsOf(cloudStockApi.create).map(({ query }) => query.number)
    await app.tap('确定')
    expect(app.text).toContain('数量不能为空')
    await app.type('请填写补货数量', '2')
    await app.tap('确定')
    expect(app.text).toContain('请选择支付方式')
    expect(ordered()).toEqual([])

    await app.tap('余额支付')
    await app.tap('确定')
    await app.press('000000')
    expect(app.text).toContain('支付密码不正确')
    await app.tap('确定')
    await app.press('123456')
    expect(app.text).toContain('补货成功')
    expect(ordered()).toEqual([2])
    await app.tap('返回')
    expect(app.text).toContain('云库存：62')
  })
})

describe('the stock', () => {
  it('can be given away only where the mall allows it', async () => {
    const goods = { goods_id: tea, goods_name: '茶', cover_pic: '', agent_stock: 0, is_mine: 0 }
    const row = { ...goods, replenish_price: 0, pirce: 2, profit: 0 }
    answer(cloudStockApi.InventoryList, () => ({
      list: { list: [row], page_count: 1, count: 1 },
      all_stock: 0,
      is_enable_cloud: 0,
    }))
    const app = await open('myInventory')
    expect(app.has('云仓配货')).toBe(false)
    for (const words of ['补货', '提货到线下']) await app.tap(words)
    expect(app.route).toBe(`${folder}/myInventory`)
  })

  it('goes to whoever has the typed ID, also a single piece', async () => {
    const app = await open('distribution?goods_id=24')
    await app.type('请填写配货数量', '1')
    await app.type('请输入用户ID', '999')
    await app.wait(500)
    expect(app.text).toContain('没有该用户~')
    await app.tap('确定')
    expect(app.mall.callsOf(cloudStockApi.issueGive)).toEqual([])
    await app.type('请输入用户ID', '77')
    await app.wait(500)
    const held = () => app.mall.of(cloudStock).shelf(demoPeople.promoter.user_id).get(24) ?? 0
    const before = held()
    await app.tap('确定')
    expect(app.text).toContain('配货成功')
    expect(held()).toBe(before + 1)
  })

  const Traces = [{ AcceptStation: '离开杭州', AcceptTime: '2026-12-31 10:00:00' }]
  it.each([
    [{ express_no: 'SF1', logistics_data: { State: 1, Success: true } }, '揽收 运输中 暂无物流信息'],
    [{ express_no: 'SF1', logistics_data: { State: 1, Success: true, Traces } }, '揽收 运输中 离开杭州'],
    [{ express_no: 'SF1', logistics_data: { State: 0, Success: false } }, '暂不支持查询顺丰的物流信息'],
    [{ logistics_data: { State: 0, Success: false } }, '暂无物流信息'],
  ])('tells of a parcel with %j "%s"', async (known, words) => {
    answer(stockLedgerApi.parcel, () => ({
      details: [],
      express: '顺丰',
      steps: ['揽收', '运输中'],
      ...known,
    }))
    expect((await open('viewLogistics?id=1')).text).toContain(words)
  })
})
