import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { declarationApi } from './api'

const folder = '/customAddons2/SuperOrder'
const order = (data: object) =>
  `${folder}/DeclarationArea/submitOrder?type=buy_now&goods_ids=[3]&params=${JSON.stringify({ goods_id: 3, num: 1, ...data })}`
const created = ({ mall }: OpenApp) => mall.callsOf(declarationApi.create).map(({ query }) => query.data)

async function find(app: OpenApp, kind: string, keyword: string | number) {
  await app.type(`请输入${kind}服务商ID/手机号`, String(keyword))
  await app.tap('搜索')
}

it('leads from the goods through both providers to the order, which then waits for its seller', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('五常稻花香大米')
  await app.tap('立即购买')
  await app.tap('2.5kg')
  await app.tap('立即购买')
  expect(app.route).toBe(`${folder}/DeclarationArea/submitOrder`)

  await app.tap('提交订单')
  expect(app.text).toContain('请选择管理服务商')
  await find(app, '管理', 301)
  expect(app.text).toContain('许明川 (ID: 301) 手机号: 138****0301')
  expect(app.text).toContain('负责华东片区')
  await app.tap('确定')
  await find(app, '销售', demoPeople.promoter.mobile)
  await app.tap('确定')
  await app.type('买家留言', '周末送到')
  await app.tap('提交订单')
  expect(created(app)).toMatchObject([
    { manage_id: 301, sale_id: demoPeople.promoter.user_id, remark: { 3: '周末送到' } },
  ])

  await payFromBalance(app)
  expect(app.route).toBe(`${folder}/My/index`)
  await app.tap('订单中心')
  expect(app.text).toMatch(/已收货 订单编号: \w+ 复制 待发货 五常稻花香大米/)

  const seller = await openApp(`${folder}/My/OrderCenter/myOrder?level=1`, { as: 'promoter', mall: app.mall })
  expect(seller.text).toContain('买家备注 周末送到')
})

it('has a remark for each merchant, also without a word for them', async () => {
  const provider = { id: 301 }
  answer(declarationApi.preview, () => ({
    group_order_goods: [0, 9].map((mch_id) => ({ mch_order_info: { mch_id }, goods: {} })),
    total_pay_money: '50.00',
    manage_info: provider,
    sale_info: provider,
  }))
  const app = await openApp(order({}), { as: 'shopper' })
  await app.type('买家留言', '周末送到')
  await app.tap('提交订单')
  expect(created(app)).toMatchObject([{ remark: { 0: '周末送到', 9: '' } }])
})

it('orders through those whom the buyer has chosen, also where the price doesn’t name them', async () => {
  answer(declarationApi.preview, () => ({ group_order_goods: [], total_pay_money: '50.00' }))
  const app = await openApp(order({}), { as: 'shopper' })
  for (const [kind, id] of Object.entries({ 管理: 301, 销售: 302 })) {
    await find(app, kind, id)
    await app.tap('确定')
  }
  await app.tap('提交订单')
  expect(created(app)).toMatchObject([{ manage_id: 301, sale_id: 302 }])
})

it('asks whether to try again where the page of a goods doesn’t come', async () => {
  const mall = new Mall()
  mall.refuseNext(mallApi.index.diyIndex, '系统繁忙', { times: 2 })
  const app = await openApp(`${folder}/index`, { as: 'shopper', mall })
  await app.tap('五常稻花香大米')
  expect(app.text).toContain('页面加载失败，是否重新加载？')
  await app.tap('取消')
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('五常稻花香大米')
  await app.tap('确定')
  expect(app.text).toContain('商品评价')
})

it('sells what the mall itself has taken off sale, and leads back to the list', async () => {
  const app = await openApp(`${folder}/DeclarationArea/commodity?proId=53`, { as: 'shopper' })
  expect(app.text).toContain('青瓷小花插')
  expect(app.text).not.toMatch(/已下架|加入购物车|猜你喜欢/)
  await app.tap('报单区')
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('报单区', 1)
  expect(app.mall.callsOf(declarationApi.goods)).toHaveLength(2)
})

it('says who can’t be found until something else is typed, and lets the buyer choose anew', async () => {
  const app = await openApp(order({}), { as: 'shopper' })
  await find(app, '管理', '   ')
  expect(app.text).toContain('请输入搜索内容')
  expect(app.mall.callsOf(declarationApi.findProvider)).toHaveLength(0)
  await find(app, '管理', 302)
  expect(app.text).toContain('未查询到该服务商')
  await find(app, '管理', 301)
  expect(app.text).not.toContain('未查询到该服务商')
  await app.tap('取消')
  expect(app.has('重选')).toBe(false)
  await app.tap('搜索')
  await app.tap('确定')
  await app.tap('重选')
  expect(app.find('请输入管理服务商ID/手机号')).toHaveProperty('value', '')
})

it('orders through the manager whom a buyer belongs to, and tells the owner of a template', async () => {
  const mall = new Mall()
  const [home] = mall.of(addresses).records(demoPeople.shopper.user_id)
  mall.of(addresses).save(demoPeople.newcomer.user_id, { ...home, id: 0 })
  const app = await openApp(order({ eight_template_id: 4 }), { as: 'newcomer', mall })
  expect(app.text).toContain('许明川')
  expect(app.has('重选')).toBe(false)
  await find(app, '销售', 302)
  expect(app.text).toContain('手机号: 0571-8866')
  await app.tap('确定')
  await app.tap('提交订单')
  expect(created(app)).toMatchObject([{ manage_id: 301, sale_id: 302 }])
  expect(mall.callsOf(addonCalls.EightOutTwo.order_source)).toHaveLength(1)
})

it.each([
  ['shipment_successful', '发货成功', `${folder}/My/OrderCenter/myOrder`],
  ['submission_successful', '提交成功', `${folder}/My/applicationRecord`],
])('tells of a %s', async (type, text, leads) => {
  const app = await openApp(`${folder}/My/payment-status?type=${type}`, { as: 'shopper' })
  expect(app.text).toContain(text)
  await app.tap('返回')
  expect(app.route).toBe(leads)
})
