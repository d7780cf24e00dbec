import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { sharePage } from '@/utils/sharing/share'
import { Mall } from '@mall/index'
import { decoratedPages } from '@mall/decoration'
import { block, nav } from '@mall/decoration/block'
import { showcase } from '@mall/decoration/showcase'
import { mallConfig } from '@mall/stock/config'
import { answer, Visit } from '@mall/engine'
import type { DemoPerson } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { furtherBlocks } from '../furtherBlocks'
import { blockApi } from './api'

const opening = new Date('2027-01-01T10:00:00+08:00').getTime()
const samples = showcase(new Visit(new Mall(() => opening), { headers: {} }))

/** A page of one block, as the demo mall's staff have set it up but for `data`. */
async function openBlock(
  type: keyof typeof furtherBlocks,
  data: object = {},
  { as, addons = [] }: { as?: DemoPerson; addons?: string[] } = { as: 'shopper' },
) {
  const sample = samples.find(({ funcListItem }) => funcListItem.type === type)
  const mall = new Mall()
  mall.of(decoratedPages).diy_page = () => [
    nav({}),
    { ...sample, data: { ...sample?.data, ...data } },
    block('title-block', { title: '页尾' }),
  ]
  mall.of(mallConfig).addons?.push(...addons)
  return openApp('/plugins/pages/diy_page/detail', { as, mall })
}

it.each(Object.keys(furtherBlocks) as (keyof typeof furtherBlocks)[])(
  'a block of type %s draws',
  async (type) => {
    expect(
      samples.map(({ funcListItem }) => funcListItem.type),
      'has an example in mall/decoration/showcase/',
    ).toContain(type)
    const app = await openBlock(type)
    expect(app.find('页尾').closest('h2')?.previousElementSibling?.innerHTML).toBeTruthy()
  },
)

it('flash sales show what was picked when their present state is refused', async () => {
  const picked = { goods_id: 8, title: '手账本', price: '9.90' }
  const mall = new Mall()
  mall.of(decoratedPages).diy_page = () => [
    nav({}),
    block('seckill', { activity_id: 3, goods: [{ params: picked }] }),
  ]
  mall.refuseNext(mallApi.index.getComponentsData, '活动太火爆')
  const app = await openApp('/plugins/pages/diy_page/detail', { mall })
  expect(app.text).toContain('手账本 售价： ￥ 9 .90')
  expect(app.text).toContain('活动太火爆')
})

it('a recommended goods opens the page that its link names', async () => {
  const route = '/plugins2/Store/store/storeDetail?store_id=1&goods_id=1'
  const goods = [{ route, params: { goods_name: '今日推荐', price: '9.90' } }]
  const app = await openBlock('store-excellent-list', { goods })
  await app.tap('今日推荐')
  expect([app.route, app.query]).toEqual([route.split('?')[0], { store_id: '1', goods_id: '1' }])
})

it('a share is worth another go', async () => {
  const app = await openBlock('super-fission')
  await app.tap('立即分享')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain('/customAddons3/SuperFission/goodDetail?')
  await app.pullDown()
  expect(app.text).toContain('剩余2次')
  expect(app.mall.callsOf(blockApi.countFissionShare)).toHaveLength(1)
})

it('a shared page opens the theme that its sharer sees, also once the page was pulled down', async () => {
  const app = await openBlock('micro-theme')
  await app.tap('野餐')
  await app.pullDown()
  void sharePage()
  await app.settle()
  await app.tap('复制链接')
  expect(phone.clipboard).toContain('microThemeIndex2=1')
})

it('coupons are taken where their store gives them', async () => {
  const app = await openBlock('store-coupons', {}, { as: 'newcomer' })
  await app.tap('领取', 0)
  await app.tap('领取', 1)
  const sent = [addonCalls.Store.receiveCoupon, mallApi.coupon.receive].map((call) =>
    app.mall.callsOf(call).map(({ query }) => [query.coupon_id, query.receive_type, query.from_type]),
  )
  expect(sent).toEqual([[[4, 7, 2]], [[2, 7, 2]]])
  expect(app.text).toContain('领取成功')
  await app.tap('更多')
  expect(app.route).toBe('/plugins/pages/coupon/index')
})

it.each([
  [
    'https://partner.example.com/mall?from=app',
    'web',
    ['https://partner.example.com/mall?from=app&token=partner-101'],
  ],
  ['http://elsewhere.example.com/mall', 'web', ['http://elsewhere.example.com/mall?token=partner-101']],
  ['https://partner.example.com/mall', 'navigate', []],
])('a partner at %s that opens as %s is told who comes: %j', async (address, open_type, opened) => {
  const app = await openBlock('quillon-ad', {
    imgAdArr: [{ imgUrl: 'a.png', url: { open_type, link: address } }],
  })
  document.querySelector<HTMLElement>('.picture')?.click()
  await app.settle()
  expect(phone.opened).toEqual(opened)
  expect(app.mall.callsOf(blockApi.quillonToken)).toHaveLength(opened.length)
})

it.each([
  ['a visitor', undefined],
  ['a member', 'shopper'],
] as const)('a partner who refuses %s stays closed without a word', async (_, as) => {
  const url = { open_type: 'web', link: 'https://partner.example.com/' }
  const app = await openBlock('quillon-ad', { imgAdArr: [{ imgUrl: 'a.png', url }] }, { as })
  const before = app.text
  if (as) app.mall.refuseNext(blockApi.quillonToken, '合作方暂停服务')
  document.querySelector<HTMLElement>('.picture')?.click()
  await app.settle()
  expect([app.text, app.route, phone.opened]).toEqual([before, '/plugins/pages/diy_page/detail', []])
})

it.each([
  [0, 0, true],
  [1, 0, false],
  [0, 1, false],
])(
  'service cards with isJump %i and card_type %i lead to all cards: %s',
  async (isJump, card_type, leads) => {
    const app = await openBlock('secondary-card', { secondaryInfo: { isJump, card_type } })
    expect(app.has('查看更多')).toBe(leads)
  },
)

it('a text that nobody has written yet shows how one looks', async () => {
  const app = await openBlock('graphic-details', { content: '' })
  expect(app.text).toContain('点此编辑『富文本』内容')
})

it.each([
  ['a member who wants them', 'shopper', 0, ['Brenquil'], true],
  ['a member who has had enough', 'shopper', 1, ['Brenquil'], false],
  ['a visitor', undefined, 0, ['Brenquil'], false],
  ['a visitor of a mall where nobody can choose', undefined, 0, [], true],
] as const)('adverts show to %s', async (_, as, is_block_ads, addons, isShown) => {
  answer(blockApi.datingUser, () => ({ is_block_ads }))
  const app = await openBlock('sarvelle-img-ad', {}, { as, addons: [...addons] })
  expect(document.querySelectorAll('.picture')).toHaveLength(isShown ? 1 : 0)
  expect(app.mall.callsOf(blockApi.datingUser)).toHaveLength(as && addons.length ? 1 : 0)
})

it('who has not filled in a form is led there first', async () => {
  const app = await openBlock('morvath-img-ad')
  document.querySelectorAll<HTMLElement>('.picture')[1]?.click()
  await app.settle()
  await app.tap('去完善')
  expect([app.route, app.query]).toEqual([
    '/customDesigns/Brenquil/Brenquil/basic-information',
    { url: '/plugins/pages/diy_page/detail?id=5', permanentLink: '/plugins/pages/goods/list' },
  ])
})

it('a lucky draw tells how far it has come, also while another can’t', async () => {
  const never = new Promise<never>(() => {})
  answer(mallApi.index.luckDraw, ({ draw_id }) => (Number(draw_id) === 1 ? never : { sales_num: 80 }))
  const draws = [1, 2].map((id) => ({ imgUrl: '', url: { id, name: `抽奖${id}`, route: '' } }))
  const app = await openBlock('luck-draw', { imgAdArr: draws })
  expect(app.text).toMatch(/抽奖1 目标销售件数 -- .*抽奖2 目标销售件数 80/)
})

it('a long list of welfare orders grows while it moves', async () => {
  const app = await openBlock('welfare-project', { luckOrder: 25 })
  // A moving list is drawn twice.
  const shown = () => app.text.split('订单编号').length / 2 - 0.5
  expect(shown()).toBe(10)
  await app.wait(5000)
  expect(shown()).toBe(20)
  await app.wait(10_000)
  expect(shown()).toBe(25)
  await app.tap('待统计')
  const [last] = app.mall.callsOf(mallApi.index.getWelfareProjectData).slice(-1)
  expect(last?.query).toEqual({ type: 'order', status: '0', limit: '25' })
  await app.tap('资金动向')
  expect(app.text).toContain('-26.00')
})

it('store goods follow the chosen category and word', async () => {
  const broken = { btnText: '坏了' }
  const categories = [
    { btnText: '茶饮', link_params: { params: { id: 1 } } },
    { btnText: '护肤', link_params: { params: { id: 5 } } },
    broken,
  ]
  const app = await openBlock('shop-cate-recomment', { iconList: categories })
  const asked = () => {
    const { form } = app.mall.callsOf(mallApi.index.getComponentsData).at(-1)?.query ?? {}
    const [{ id, keyword, longitude }] = JSON.parse(String(form))
    return [id, keyword, longitude]
  }
  expect(asked()).toEqual(['1,5', '', '116.397827'])
  await app.tap('全部')
  await app.tap('坏了')
  expect(app.text).toContain('"坏了"链接有误,请重新装修')
  await app.tap('护肤')
  await app.type('搜索附近好物', '精华')
  await app.tap('搜索')
  expect(asked()).toEqual(['5', '精华', '116.397827'])
  expect(app.text).toContain('烟酰胺亮肤精华')
  expect(app.text).not.toContain('龙井')
})

it.each([
  ['real orders', 1, '/customAddons4/MemberReward/platform-order/index'],
  ['made up orders', 2, '/plugins/pages/diy_page/detail'],
])('a tap on a ticker of %s', async (_, dataType, route) => {
  const app = await openBlock('order-broadcast', { dataType, enableClick: true })
  await app.tap('林小**下了新订单')
  expect(app.route).toBe(route)
})
