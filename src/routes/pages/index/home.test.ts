import { describe, expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import { frameApi, mallApi } from '@/utils/api'
import { placeApi } from '@/utils/api/places'
import { pickPlace } from '@/utils/place/location'
import { loadAnew } from '@/utils/server/unanswered'
import { Mall } from '@mall/index'
import { decoratedPages } from '@mall/decoration'
import { block, goodsLink, nav } from '@mall/decoration/block'
import { catalogue } from '@mall/stock/goods/goods'
import { takeLoggedErrors } from '@tests/setup'
import { openApp } from '@tests/kit'

const title = (text: string, permission = [{ list: [{ level: 1, checked: true }] }]) =>
  block('title-block', { title: text }, {}, permission)

function mallWith(...blocks: unknown[]) {
  const mall = new Mall()
  mall.of(decoratedPages).home_page = () => [nav({ name: '小店' }), ...blocks]
  return mall
}

describe('the home page', () => {
  it('shows what the mall has set for the person, and is left and found again as it was', async () => {
    const mall = mallWith(
      title('给所有人'),
      title('不给黄金会员', [{ list: [{ level: 2, checked: false }] }]),
      { ...title('关掉的'), isShow: false },
      { ...title('认不得的'), funcListItem: { type: 'from-the-future' } },
      title('最后一块'),
    )
    const app = await openApp('/pages/index/index', { as: 'shopper', mall })
    expect(app.text).toContain('小店 给所有人 最后一块')

    await app.open('/pages/search/index')
    await app.type('搜索商品', '茶')
    await app.tap('搜索', 1)
    expect(app.query).toEqual({ keyword: '茶' })
    await app.back()
    await app.back()
    expect(app.text).toContain('小店 给所有人 最后一块')
    expect(mall.callsOf(mallApi.index.diyIndex)).toHaveLength(1)
  })

  it('goes on where it ends, also within the tabs of its last block, and stays there after a refusal', async () => {
    const mall = new Mall()
    const goods = mall.of(catalogue).search({}).slice(0, 12).map(goodsLink)
    mall.of(decoratedPages).home_page = () => [
      nav({}),
      block('commodity-group-tab', { goodList: [{ data: { title: '精选', goods } }] }),
      { ...block('auxiliary-blank', {}), isShow: false },
    ]
    const app = await openApp('/pages/index/index', { mall })
    expect(app.has(goods[11]?.title ?? '')).toBe(false)
    await app.reachBottom()
    expect(app.has(goods[11]?.title ?? '')).toBe(true)
    loadAnew()
    await app.settle()
    expect(app.has(goods[11]?.title ?? '')).toBe(true)
  })

  it('asks anew what somebody has earned when they come back, perhaps from a withdrawal', async () => {
    const app = await openApp('/pages/index/index', {
      as: 'shopper',
      mall: mallWith(block('commission-info', { info: { isHiddenMoney: true } })),
    })
    const asked = () => app.mall.callsOf(frameApi.userInfo).filter(({ query }) => query.capital).length
    expect(asked()).toBe(1)
    await app.open('/pages/search/index')
    await app.back()
    expect(asked()).toBe(2)
  })

  it('has a gap where a block fails', async () => {
    const broken = { ...block('commodity-group', {}), data: { title: '坏了', goods: [{}] } }
    const app = await openApp('/pages/index/index', { mall: mallWith(title('之前'), broken, title('之后')) })
    expect(app.text).toContain('之前 之后')
    expect(takeLoggedErrors()).not.toEqual([])
  })

  it('keeps what it shows when a reload is refused', async () => {
    const mall = mallWith(title('还在'))
    const app = await openApp('/pages/index/index', { mall })
    mall.refuseNext(mallApi.index.diyIndex, '稍后再来')
    await app.pullDown()
    expect(app.text).toContain('还在')
    expect(app.text).toContain('稍后再来')
  })

  it('offers another try when nothing came', async () => {
    const mall = mallWith(title('终于'))
    mall.lose(mallApi.index.diyIndex)
    const app = await openApp('/pages/index/index', { mall })
    await app.tap('重新加载')
    expect(app.text).toContain('终于')
  })

  it('shows goods at once as they were picked, then as they are for the chosen place', async () => {
    const mall = new Mall()
    const [tea, offSale] = [
      mall.of(catalogue).find(1),
      mall.of(catalogue).all.find(({ state }) => state === 'off sale'),
    ]
    const picked = [{ ...tea, price: 100 }, offSale ?? tea].map(goodsLink)
    mall.of(decoratedPages).home_page = () => [nav({}), block('commodity-group', { goods: picked })]
    const release = mall.hold(mallApi.index.getComponentsData)
    const app = await openApp('/pages/index/index', { mall })
    expect(app.text).toContain('￥ 1 .00')
    expect(app.text).toContain(offSale?.name)
    release()
    await app.settle()
    expect(app.text).toContain('￥ 168 .00')
    expect(app.text).not.toContain(offSale?.name)

    useRootStore().setLocationInfo({
      latitude: 30.1,
      longitude: 120.2,
      address: '',
      province: '',
      city: '',
      district: '',
    })
    await app.settle()
    const [query] = JSON.parse(String(mall.callsOf(mallApi.index.getComponentsData).at(-1)?.query.form))
    expect(query).toMatchObject({ latitude: 30.1, longitude: 120.2 })
  })

  it('asks once for the place whose stores it recommends', async () => {
    const app = await openApp('/pages/index/index', { mall: mallWith(block('store-cate-recommend', {})) })
    await app.tap('取消')
    await app.pullDown()
    expect(app.has('选择位置')).toBe(false)
  })

  it('stays at a place that is chosen while the nearest one is still looked for', async () => {
    const mall = new Mall()
    mall.of(decoratedPages).home_page = () => [nav({ locationStyle: 2 })]
    const release = mall.hold(placeApi.nearest)
    const app = await openApp('/pages/index/index', { mall })
    const picked = pickPlace()
    await app.settle()
    await app.tap('市民中心')
    await picked
    release()
    await app.settle()
    expect(useRootStore().location?.address).toBe('市民中心')
  })
})

describe('a short link', () => {
  it.each([
    ['qcq=12', '/customAddons3/QrCodeQueue/personal/activity/list', { qr_code_id: '12' }],
    [
      'qcq=%2012%20%2C%20ab%20',
      '/customAddons3/QrCodeQueue/personal/activity/list',
      { qr_code_id: '12', sign: 'ab' },
    ],
    ['gdc=%2Cab&rpd=7%2Cx', '/customAddons2/RedpackDraw/index', { scene: '7', sign: 'x' }],
    ['gdc=9%2C', '/customAddons3/GoodsCoding/productInfo', { product_code_id: '9' }],
    ['rpd=5%2C6%26pid%3D1%2C7', '/customAddons2/RedpackDraw/index', { scene: '5', sign: '6&pid=1' }],
  ])('%s leads on before the home page asks for anything', async (query, route, expected) => {
    const app = await openApp(`/pages/index/index?${query}`, { as: 'shopper' })
    expect([app.route, app.query]).toEqual([route, expected])
    expect(app.mall.callsOf(mallApi.index.diyIndex)).toEqual([])
    await app.back()
    expect(app.text).toContain('青禾生活馆')
  })
})
