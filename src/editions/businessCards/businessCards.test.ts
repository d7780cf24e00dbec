import { expect, it } from 'vitest'
import { answer, Mall } from '@mall/engine'
import { catalogue } from '@mall/stock/goods/goods'
import { cardCommand } from '@mall/stock/people/businessCards'
import { mallConfig } from '@mall/stock/config'
import { demoPeople, people } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { businessCardApi } from './api'
import type { CardView } from './records'

const { promoter, newcomer, shopper } = demoPeople
const folder = '/plugins2/BusinessCard'

it('tells the owner of a shared card who came and which goods they looked at', async () => {
  const owner = await openApp(`${folder}/my`, { as: 'promoter' })
  const { mall } = owner
  // A count that gets lost keeps nobody from sharing.
  mall.lose(businessCardApi.countShare)
  for (const _ of [1, 2]) {
    await owner.tap('发名片')
    await owner.tap('分享名片链接')
    await owner.tap('复制链接')
  }
  expect(mall.callsOf(businessCardApi.countShare)).toHaveLength(2)

  const visitor = await openApp(phone.clipboard.split('#')[1] ?? '', { as: 'newcomer', mall })
  await visitor.tap('看看再说 >')
  const goods = mall.of(catalogue).search({ sort: 'sales' })[6]?.name ?? ''
  await visitor.tap(goods)
  expect(visitor.route).toBe('/plugins/pages/goods/detail')
  await visitor.back()
  expect(mall.of(people).byId(newcomer.user_id)?.inviterId).toBe(promoter.user_id)

  const again = await openApp(`${folder}/recentCustomers`, { as: 'promoter', mall })
  await again.tap('新朋友')
  expect(again.text).toContain(`浏览了您推荐的商品 ${goods}`)
})

it('names the visitor whose doings are told, though the log itself doesn’t', async () => {
  answer(businessCardApi.visitor, () => ({
    user: { user_id: 5, nickname: '沈知南', mobile: '13900000000' },
    log: [[{ date: '2027-01-01', time: '10:00', remark: '查看了您的名片' }]],
  }))
  const app = await openApp(`${folder}/my/customDetail?id=5`, { as: 'shopper' })
  expect(app.text).toContain('沈知南 13900000000 查看了您的名片 10:00 咨询')
})

it('counts a goods that was looked at without a card for nobody', async () => {
  const app = await openApp('/plugins/pages/goods/detail?proId=1', { as: 'newcomer' })
  await app.back()
  await app.open('/plugins/pages/goods/detail', { proId: 2 })
  const owner = await openApp(`${folder}/recentCustomers`, { as: 'promoter', mall: app.mall })
  expect(owner.text).not.toContain('新朋友')
})

const card = { id: 9, user_id: 5, nickname: '沈知南', share_pic: 'share.png', sign: '你好' }
const open = { is_exists: 0, is_show_create_btn: 1 }
const create = '创建名片'
const [popup, foot, tabs] = ['看看再说 >', '创建我的名片', '客户']

it.each<[string, Partial<CardView>, string[]]>([
  ['index?card_id=9', { card, ...open }, [create, foot]],
  ['index?card_id=9', { card, ...open, is_show_create_btn: 0 }, [foot]],
  ['index?card_id=9', { card, ...open, is_exists: 1 }, []],
  ['index?card_id=9', { card: { ...card, is_show_alert: 1 }, is_exists: 1 }, [popup]],
  ['index?card_id=9', { card: { ...card, is_show_mall_nav: 1 }, is_exists: 1 }, ['购物车']],
  ['index', { card: { ...card, is_parent_card: 1 }, is_exists: 1 }, [create]],
  ['index', { card: { ...card, user_id: shopper.user_id, is_show_mall_nav: 1 }, is_exists: 1 }, [tabs]],
])('the page %s with %j offers %j', async (page, view, offered) => {
  answer(businessCardApi.view, () => ({ card, ...view }))
  const app = await openApp(`${folder}/${page}`, { as: 'shopper' })
  expect([create, popup, foot, tabs, '购物车'].filter((words) => app.has(words)).sort()).toEqual(
    offered.sort(),
  )
})

it.each([
  [0, ['名片海报', '手机']],
  [1, ['手机', '微信码']],
  [2, []],
])('draws a card of style %i in its own layout', async (style, shown) => {
  answer(businessCardApi.view, () => ({ card: { ...card, mobile: '139', style } }))
  const app = await openApp(`${folder}/index?card_id=9`, { as: 'shopper' })
  expect(['名片海报', '手机', '微信码'].filter((words) => app.has(words))).toEqual(shown)
  expect(app.text).toContain('我的简介')
})

it('says what a card is lacking, and shows labels only with an introduction', async () => {
  answer(businessCardApi.view, () => ({
    card: { ...card, sign: '', tags: ['茶艺'] },
    goods_list: [{ goods_id: 1, goods_name: '茶' }],
  }))
  const app = await openApp(`${folder}/index?card_id=9`, { as: 'shopper' })
  await app.tap('打电话')
  expect(app.text).toContain('未设置电话号码')
  await app.tap('加微信')
  expect(app.text).toContain('该用户暂未添加微信码')
  expect(app.text).toContain('茶 --')
  expect(app.text).not.toContain('茶艺')
})

it('raises the contact popup of the older edition for every visitor, and lets them like single labels', async () => {
  const app = await openApp('/plugins2/Card/index?card_id=3', { as: 'newcomer' })
  await app.tap('看看再说 >')
  // The card itself can be liked in two places.
  await app.tap('点赞', 2)
  expect(app.mall.callsOf(businessCardApi.starLabel).map(({ query }) => query)).toEqual([
    { card_id: 3, name: '茶艺' },
  ])
  const texts = app.text
  expect(texts.indexOf('视频展示')).toBeLessThan(texts.indexOf('我的简介'))
})

it('takes no like back whose reply got lost', async () => {
  const app = await openApp('/plugins2/BusinessCard/index?card_id=3', { as: 'newcomer' })
  await app.tap('看看再说 >')
  app.mall.loseReply(businessCardApi.star)
  // Nor can the page find out at once.
  app.mall.lose(businessCardApi.view, 2)
  await app.tap('点赞')
  await app.tap('点赞')
  expect(app.find('点赞').getAttribute('aria-pressed')).toBe('true')
})

it('lets who knows the command write a card, from the organisation’s list and from its card', async () => {
  const app = await openApp('/plugins2/Card/list', { as: 'newcomer' })
  await app.tap('创建我的名片')
  await app.type('请输入添加命令', '芝麻开门')
  await app.tap('确定')
  expect(app.text).toContain('*输入添加命令有误。')
  await app.type('请输入添加命令', cardCommand)
  await app.tap('确定')
  expect(app.route).toBe('/plugins2/BusinessCard/my/edit')
  expect(app.query?.card_token).toMatch(/^card-/)
})

it('offers departments to managers alone', async () => {
  const manager = await openApp(`${folder}/list`, { as: 'promoter' })
  await manager.tap('全部')
  await manager.tap('市场部')
  await manager.tap('确认')
  expect(manager.mall.callsOf(businessCardApi.list).at(-1)?.query.department_id).toBe('1')
  expect(manager.text).toContain('周启航')
  expect(manager.text).not.toContain('林小满')
  const member = await openApp(`${folder}/list`, { as: 'shopper' })
  expect(member.has('全部')).toBe(false)
})

it('searches the visitors by words, and without them for all', async () => {
  const app = await openApp(`${folder}/recentCustomers`, { as: 'shopper' })
  await app.type('搜索昵称、手机号', '青柠')
  await app.tap('搜索')
  expect(app.text).not.toContain('知夏')
  await app.type('搜索昵称、手机号', '')
  await app.tap('搜索')
  const asked = app.mall.callsOf(businessCardApi.getRecentVisitors).map(({ query }) => query.keyword)
  expect(asked).toEqual([undefined, '青柠', undefined])
  // Alone on the phone it leads to the user centre.
  await app.back()
  expect(app.route).toBe('/pages/user/index')
})

it('takes a reply without data for somebody who has no card and no customers yet', async () => {
  answer(businessCardApi.info, () => JSON.parse('null'))
  answer(businessCardApi.customerSummary, () => JSON.parse('null'))
  const app = await openApp(`${folder}/my`, { as: 'newcomer' })
  expect(app.has('还没有名片')).toBe(true)
  answer(businessCardApi.info, () => ({ card: {} }))
  await app.open(`${folder}/my`)
  expect(app.has('还没有名片')).toBe(true)
  await app.open(`${folder}/client`)
  expect(app.text).toContain('总客户数: 0')
})

it('opens the tools that the mall has, and offers a first card to who has none', async () => {
  const mall = new Mall()
  const { addons = [] } = mall.of(mallConfig)
  addons.splice(addons.indexOf('ContentMatrix'), 1)
  const app = await openApp(`${folder}/my`, { as: 'newcomer', mall })
  await app.tap('内容矩阵')
  expect(app.text).toContain('当前插件未安装')
  expect(app.route).toBe(`${folder}/my`)
  expect(app.has('发名片')).toBe(false)
  await app.tap('创建名片')
  expect([app.route, app.query]).toEqual([`${folder}/my/edit`, {}])
})
