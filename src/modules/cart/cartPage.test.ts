import { describe, expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import { carts } from '@mall/stock/orders/cart'
import { type OpenApp, openApp } from '@tests/kit'

const shirt = '选择亚麻立领衬衫'
const flask = '选择316 不锈钢保温杯'

const openCart = () => openApp('/pages/cart/index', { as: 'shopper' })
const held = ({ mall }: OpenApp) =>
  Object.fromEntries(
    mall
      .of(carts)
      .of(101)
      .map(({ goodsId, count }) => [goodsId, count]),
  )

/** The plus or minus of the lines, from the top. */
async function press(app: OpenApp, sign: 'plus' | 'minus', line: number, { settle = true } = {}) {
  const buttons = app.screen.flatMap((layer) => [
    ...layer.querySelectorAll<HTMLElement>(`.van-stepper__${sign}`),
  ])
  buttons[line]?.click()
  if (settle) await app.settle()
}

describe('the cart', () => {
  it('orders what is chosen, at the quantity shown', async () => {
    const app = await openCart()
    await app.tap('结算(0)')
    expect(app.text).toContain('请选择要结算的商品')
    await app.tap(shirt)
    await app.tap(flask)
    expect(app.text).toContain('合计： ￥437.00')
    await press(app, 'plus', 1, { settle: false })
    await app.tap('结算(2)')
    expect(app.route).toBe('/plugins/pages/order/submit')
    expect(app.query).toMatchObject({ type: 'cart', goods_ids: '[24,49]' })
    expect(app.text).toContain('亚麻立领衬衫 本白 S')
    expect(app.text).toContain('x3')
  })

  it('shows nothing of itself to who has yet to bind a mobile', async () => {
    const app = await openCart()
    const root = useRootStore()
    root.setUserInfo(root.userInfo && { ...root.userInfo, mobile: '' })
    await app.settle()
    expect(app.text).toContain('登录后查看购物车')
    expect(app.text).not.toMatch(/编辑|全选|结算/)
  })

  it('sends the last of many taps, and one after the other', async () => {
    const app = await openCart()
    const release = app.mall.hold(mallApi.cart.updateCart)
    for (let tap = 0; tap < 3; tap += 1) await press(app, 'plus', 0)
    expect(app.mall.callsOf(mallApi.cart.updateCart)).toHaveLength(1)
    release()
    await app.settle()
    expect(app.mall.callsOf(mallApi.cart.updateCart).map(({ query }) => query.num)).toEqual([2, 4])
    expect(held(app)).toMatchObject({ 24: 4 })
  })

  it('shows what the mall holds when a change is refused, and orders nothing by it', async () => {
    const app = await openCart()
    await app.tap('全选')
    app.mall.refuseNext(mallApi.cart.updateCart, '库存不足')
    await press(app, 'plus', 0, { settle: false })
    await app.tap('结算(2)')
    expect(app.route).toBe('/pages/cart/index')
    expect(app.text).toContain('库存不足')
    expect(app.text).toContain('合计： ￥437.00')
    expect(held(app)).toMatchObject({ 24: 1 })
  })

  it('orders what is still chosen once the mall holds the counts', async () => {
    const app = await openCart()
    await app.tap(flask)
    const release = app.mall.hold(mallApi.cart.updateCart)
    await press(app, 'plus', 1)
    await app.tap('结算(1)')
    await app.tap(flask)
    release()
    await app.settle()
    expect(app.route).toBe('/pages/cart/index')
    expect(app.text).toContain('请选择要结算的商品')
  })

  it('is asked for on each showing and keeps the choices', async () => {
    const app = await openCart()
    await app.tap(flask)
    await app.open('/pages/index/index')
    app.mall.of(carts).add(101, { goodsId: 3, attrId: 301, count: 1 })
    await app.open('/pages/cart/index')
    expect(app.text).toContain('正山小种')
    expect(app.has('结算(1)')).toBe(true)
    expect(app.text).toContain('合计： ￥198.00')
  })

  it('throws out what is chosen, or all that is no longer sold', async () => {
    const app = await openCart()
    expect(app.text).toContain('失效宝贝1件')
    await app.tap('清空失效宝贝')
    await app.tap('确定')
    expect(held(app)).toEqual({ 24: 1, 49: 2 })
    // Each line has the same word behind it.
    const lines = 2
    await app.tap('编辑')
    await app.tap('全选')
    app.mall.refuseNext(cartApi.remove, '系统繁忙')
    await app.tap('删除', lines)
    await app.tap('确定')
    expect(app.text).toContain('亚麻立领衬衫')
    await app.tap('删除', lines)
    await app.tap('确定')
    expect(app.text).toContain('购物车还是空的')
  })

  it('brings nothing back that was thrown out while its count was being sent', async () => {
    const app = await openCart()
    const release = app.mall.hold(mallApi.cart.updateCart)
    await press(app, 'plus', 0)
    await press(app, 'plus', 0)
    await app.tap('删除')
    await app.tap('确定')
    release()
    await app.settle()
    expect(held(app)).toEqual({ 49: 2, 53: 1 })
  })

  it('shows what is left when the reply to a removal got lost', async () => {
    const app = await openCart()
    app.mall.loseReply(cartApi.remove)
    await app.tap('清空失效宝贝')
    await app.tap('确定')
    expect(app.text).not.toContain('失效宝贝')
  })

  it('asks a guest to log in', async () => {
    const app = await openApp('/pages/cart/index')
    await app.tap('去登录')
    expect(app.route).toBe('/pages/public/login')
    expect(app.mall.callsOf(mallApi.cart.list)).toEqual([])
  })
})
