import { describe, expect, it, onTestFinished, vi } from 'vitest'
import { h, ref } from 'vue'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import { linkedCategories, pathTo } from './categories'
import CategoryStrip from './CategoryStrip.vue'

const goodsCalls = (mall: Mall) => mall.callsOf(mallApi.menu.cateGoodsList).map(({ query }) => query)

const tree = [
  { id: 1, name: '', pic: '', parent_id: 0 },
  { id: 2, name: '', pic: '', parent_id: 0, child: [{ id: 20, name: '', pic: '', parent_id: 2 }] },
]

it('finds the way to a linked category', () => {
  expect(pathTo(tree, 20)).toEqual([2, 20])
  expect(pathTo(tree, 9)).toBeUndefined()
  expect(['5', '1,102', '[1,102]', '-1', ''].map(linkedCategories)).toEqual([[5], [1, 102], [1, 102], [], []])
})

describe('the category menu', () => {
  it('shows the goods of the category that was chosen last, whatever the line does', async () => {
    const mall = new Mall()
    const app = await openApp('/pages/menu/index', { mall })
    const releaseTea = mall.hold(mallApi.menu.cateGoodsList)
    await app.tap('茶饮')
    await app.tap('护肤')
    releaseTea()
    await app.settle()
    expect(app.text).toContain('精华')
    expect(app.text).not.toContain('龙井')
  })

  it('opens where a link leads, down to the third level', async () => {
    const app = await openApp('/pages/menu/index?classificationArray=10101')
    expect(goodsCalls(app.mall)).toMatchObject([{ cate_id: '10101', type: '' }])
    expect(app.text).toContain('红茶')
  })

  it('shows everything when a link names a category that is gone', async () => {
    const app = await openApp('/pages/menu/index?classificationArray=999')
    expect(goodsCalls(app.mall)).toMatchObject([{ cate_id: '0' }])
  })

  it('asks for all goods below a second level, for the chosen place', async () => {
    const app = await openApp('/pages/menu/index')
    await app.tap('茶饮')
    await app.tap('茶叶')
    expect(goodsCalls(app.mall).at(-1)).toMatchObject({ cate_id: '101', type: 'all', location_style: '1' })
    useRootStore().setLocationInfo({
      latitude: 30.1,
      longitude: 120.2,
      address: '',
      province: '',
      city: '',
      district: '',
    })
    await app.settle()
    expect(goodsCalls(app.mall).at(-1)).toMatchObject({
      cate_id: '101',
      latitude: '30.1',
      longitude: '120.2',
    })
    const calls = goodsCalls(app.mall).length
    await app.tap('茶叶')
    expect(goodsCalls(app.mall)).toHaveLength(calls)
  })

  it('goes on to the neighbouring category where its goods are pulled beyond their end or top', async () => {
    // The end of the list is always in sight.
    class Sight {
      constructor(private readonly tell: (seen: { intersectionRatio: number }[]) => void) {}
      observe = () => this.tell([{ intersectionRatio: 1 }])
      unobserve() {}
      disconnect() {}
    }
    vi.stubGlobal('IntersectionObserver', Sight)
    onTestFinished(() => void vi.unstubAllGlobals())
    const mall = new Mall()
    mall.of(mallConfig).cat_style = 1
    const app = await openApp('/pages/menu/index?classificationArray=101', { mall })
    const shown = () => goodsCalls(mall).at(-1)?.cate_id
    async function pullUp(by: number) {
      const list = app.find('没有更多了')
      const touch = (type: string, fingers: object) =>
        list.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), fingers))
      touch('touchstart', { touches: [{ clientY: 500 }] })
      touch('touchend', { changedTouches: [{ clientY: 500 - by }] })
      await app.settle()
    }
    await pullUp(20)
    expect(shown()).toBe('101')
    await pullUp(100)
    expect(shown()).toBe('102')
    await app.pullDown()
    expect(shown()).toBe('101')
    await app.pullDown()
    expect(shown()).toBe('101')
  })

  it('marks favourites, and keeps the mark when the mall refuses', async () => {
    const app = await openApp('/pages/menu/index', { as: 'promoter' })
    await app.tap('收藏明前龙井 头采嫩芽')
    app.mall.refuseNext(mallApi.goods.collect, '稍后再试')
    await app.tap('取消收藏明前龙井 头采嫩芽')
    expect(app.has('取消收藏明前龙井 头采嫩芽')).toBe(true)
    expect(app.text).toContain('稍后再试')
    const sent = app.mall.callsOf(mallApi.goods.collect).map(({ query }) => query)
    expect(sent).toEqual([
      { goods_id: '1', type: '1' },
      { goods_id: '1', type: '0' },
    ])
  })

  it('shows how many lie in the cart, also once it was emptied', async () => {
    const app = await openApp('/pages/menu/index', { as: 'promoter' })
    await app.tap('把手工拉坯马克杯加入购物车')
    await app.tap('雾蓝')
    await app.tap('加入购物车')
    const counted = () => app.find('把手工拉坯马克杯加入购物车').parentElement?.textContent
    expect(counted()).toBe('1')
    await app.open('/pages/cart/index')
    await cartApi.remove({ list: (await cartApi.held({})).flatMap(({ list }) => list) })
    await app.back()
    expect(counted()).toBe('')
  })

  it('begins with the first category on both levels where the mall hides "全部"', async () => {
    const mall = new Mall()
    mall.of(mallConfig).cat_config = {
      cats_third_style: { is_hidden_first_all_type: 1, is_hidden_second_all_type: 1 },
    }
    const app = await openApp('/pages/index/index', { as: 'promoter', mall })
    await app.open('/pages/menu/index')
    await app.tap('厨房')
    expect(app.has('全部')).toBe(false)
    const asked = () => goodsCalls(mall).map(({ cate_id }) => cate_id)
    expect(asked()).toEqual(['101', '201'])
    // In doubt the page loads anew, and stays where it is.
    mall.loseReply(cartApi.add)
    await app.tap('把粗陶汤碗 四只装加入购物车')
    await app.tap('燕麦')
    await app.tap('加入购物车')
    expect(asked()).toEqual(['101', '201', '201'])
  })
})

it('spreads a strip of categories at its arrow, until one is chosen', async () => {
  const chosen = ref(1)
  const list = ['全部', '话术'].map((name, index) => ({ id: index + 1, name }))
  const app = await onPage(() =>
    h(CategoryStrip, { list, chosen: chosen.value, unfolds: true, onChoose: (id) => (chosen.value = id) }),
  )
  await app.tap('展开')
  await app.tap('话术')
  expect([chosen.value, app.has('展开')]).toEqual([2, true])
})
