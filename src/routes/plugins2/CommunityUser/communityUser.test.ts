import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { communityApi } from './api'

const folder = '/plugins2/CommunityUser'
const openOffice = (page: string) => openApp(`${folder}/${page}`, { as: 'shopper' })

async function scan(app: OpenApp, code: string) {
  await app.tap('扫码核销')
  await app.type('输入二维码或条形码的内容', code)
  await app.tap('确认')
}

it('hands over what was scanned, and explains what can’t be', async () => {
  const app = await openOffice('index')
  expect(app.text).toContain('待自提订单 3')
  await scan(app, '')
  expect(app.text).toContain('核销码不正确')
  await scan(app, 'TG202701010018')
  expect(app.text).toContain('核销成功')
  await app.tap('确定')
  expect(app.text).toContain('待自提订单 2')

  await scan(app, 'TG9')
  expect(app.text).toContain('订单不存在')
  await app.tap('查看原因')
  expect([app.route, app.query]).toEqual([`${folder}/writeOff`, { type: '3' }])
  const sent = app.mall.callsOf(communityApi.receive).map(({ query }) => query)
  expect(sent).toEqual([{ order_id: 'TG202701010018' }, { order_id: 'TG9' }])
})

it('turns away who has no pickup point', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(`${folder}/index`)
  expect(app.text).toContain('您还不是社区团购店主')
  await app.tap('确定')
  expect(app.route).toBe('/pages/user/index')
})

it.each([
  ['', '抱歉，没有找到待自提的订单', false],
  ['?type=1', '您还不是核销员', false],
  ['?type=3', '抱歉，没有找到待自提的订单', true],
])('writeOff%s says "%s"', async (query, reason, hasTip) => {
  const app = await openOffice(`writeOff${query}`)
  expect([app.has(reason), app.text.includes('可能原因')]).toEqual([true, hasTip])
})

it('opens the tab that was asked for, counts what waits, and keeps the words from tab to tab', async () => {
  const app = await openOffice('comList?tabIndex=3')
  const asked = () => app.mall.callsOf(communityApi.orders).at(-1)?.query
  expect(asked()).toMatchObject({ order_status: '2', shipping_type: '2' })
  expect(app.text).toMatch(/待发货 2 待自提 3 待配送 2/)
  await app.tap('待配送 2')
  expect(asked()).toMatchObject({ order_status: '2', shipping_type: '3' })
  await app.type('搜索订单', '陈静怡')
  app.find('搜索订单').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
  await app.tap('全部')
  expect(asked()).toEqual({ page: '1', limit: '10', order_status: '999', keyword: '陈静怡' })
  expect(app.mall.callsOf(communityApi.counts)).toHaveLength(1)
  // Nothing lies below a page that a link has opened.
  await app.back()
  expect(app.route).toBe(`${folder}/index`)
})

it('takes an order from its payment to the neighbour', async () => {
  const app = await openOffice('comList?tabIndex=1')
  await app.tap('去支付')
  await payFromBalance(app, '59.90')
  expect([app.route, app.has('去支付')]).toEqual([`${folder}/comList`, false])
  await app.open(`${folder}/comDetail`, { id: 924 })
  await app.tap('发货')
  await app.tap('确定')
  expect(app.has('扫码核销')).toBe(true)
})

it('shows 0 and stand-ins for what the server leaves out', async () => {
  const app = await openOffice('financial')
  answer(communityApi.income, () => ({}))
  answer(communityApi.incomes, () => ({ list: [{ is_inflow: false, commission: '5.00' }], page_count: 1 }))
  await app.pullDown()
  expect(app.text).toMatch(/总收益 0 .*今日订单收入\/元 0 今日单量\/单 0/)
  expect(app.text).toContain('订单：XXX，暂无介绍 -5.00')
})

it('saves of a pickup point what was changed', async () => {
  const app = await openOffice('settings')
  await app.type('自提点名称', '三号楼自提点')
  await app.tap('保存')
  const [saved] = app.mall.callsOf(communityApi.savePoint)
  expect(saved?.query).toEqual({ store_name: '三号楼自提点' })
})

it('takes part in a group purchase with a specification, and leaves it', async () => {
  const app = await openOffice('goodsManage?tabIndex=2')
  await app.tap('参与团购')
  await app.tap('100g 罐装')
  await app.tap('参与团购')
  const [joined] = app.mall.callsOf(communityApi.join)
  expect(joined?.query).toMatchObject({ num: 1 })
  await app.tap('已参与')
  expect(app.text).toContain('团购数量 1')
  await app.tap('取消参与')
  await app.tap('确定')
  expect(app.mall.callsOf(communityApi.leave)).toHaveLength(1)
})
