import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { storeAdmin } from '@/utils/session/backOffices'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { storeAdminApi } from './api'
import { storeGoodsApi } from './goodsApi'

const office = '/plugins2/Store/admin'
const openOffice = (route: string) => openApp(route, { as: 'shopper', staff: 'store' })

it('asks the staff to log in, remembers no more than their account, and asks anew once they have signed out', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${office}/store`)
  expect(app.route).toBe(`${office}/login`)
  await app.type('商家账号', 'store2')
  await app.type('登录密码', 'wrong')
  await app.tap('记住账号')
  await app.tap('登录')
  expect([app.route, app.text.includes('账号或密码不正确')]).toEqual([`${office}/login`, true])
  expect(localStorage.getItem('storeLogin')).toBeNull()
  await app.type('登录密码', 'demo1234')
  await app.tap('登录')
  expect([app.route, app.text]).toEqual([`${office}/store`, expect.stringContaining('账号:store2')])
  expect(localStorage.getItem('storeLogin')).toBe('{"username":"store2","remember":true}')

  await app.tap('设置')
  await app.tap('退出登录')
  expect(app.route).toBe('/pages/user/index')
  await app.open(`${office}/cashierOrder`)
  expect([app.route, app.has('登录')]).toEqual([`${office}/login`, true])
  expect(app.text).toContain('store2')
})

it('offers its tools also while nothing is known of the store, without those of add-ons that the mall has not', async () => {
  const mall = new Mall()
  mall.of(mallConfig).addons = []
  const app = await openApp('/pages/user/index', { as: 'shopper', staff: 'store', mall })
  app.mall.refuseNext(storeAdmin.session.load, '系统繁忙')
  await app.open(`${office}/store`)
  expect(app.text).toMatch(/系统繁忙.*\* 可提现 \* 待结算/)
  expect([app.has('提现'), app.has('核销统计')]).toEqual([true, false])
  await app.tap('系统繁忙，点击重试')
  expect([app.has('3860.50'), app.has('核销统计'), app.has('兑换管理')]).toEqual([true, true, false])
})

it('finds the cashier’s orders by customer and number at once, and closes one that nobody paid', async () => {
  const app = await openOffice(`${office}/cashierOrder`)
  await app.type('昵称/ID/手机号', '林小满')
  await app.type('请输入订单编号', 'T')
  await app.tap('搜索')
  expect(app.mall.callsOf(storeAdminApi.cashierLog).at(-1)?.query).toMatchObject({
    keyword: '林小满',
    order_no: 'T',
    page: '1',
  })
  expect(app.has('周启航')).toBe(false)
  await app.type('昵称/ID/手机号', '小满')
  await app.tap('未付款')
  expect(app.mall.callsOf(storeAdminApi.cashierLog).at(-1)?.query).toMatchObject({
    keyword: '小满',
    order_status: '0',
  })
  await app.tap('取消订单')
  await app.tap('确定')
  expect([app.has('订单已取消'), app.has('取消订单')]).toEqual([true, false])
  await app.tap('已关闭')
  expect(app.text).toContain('256.00元')
})

it('lets the staff recommend and sell only what the mall has approved', async () => {
  const app = await openOffice(`${office}/goodsList`)
  await app.type('请输入商品名', '碧螺春')
  await app.tap('搜索')
  expect([app.has('推荐'), app.has('下架')]).toEqual([true, true])
  await app.tap('推荐')
  expect(app.has('取消推荐')).toBe(true)
  await app.tap('下架')
  expect([app.has('上架'), app.has('取消推荐')]).toEqual([true, false])

  await app.tap('修改')
  await app.type('售价', '12.345')
  await app.tap('提交')
  expect(app.text).toContain('金额最多保留两位小数')
  await app.type('售价', '99')
  await app.doubleTap('提交')
  await app.wait(1500)
  expect(app.mall.callsOf(storeGoodsApi.save)).toHaveLength(1)
  expect([app.route, app.has('待审核'), app.has('￥99.00')]).toEqual([`${office}/goodsList`, true, true])
  expect([app.has('上架'), app.has('推荐'), app.has('修改')]).toEqual([false, false, true])

  await app.tap('添加')
  await app.tap('商品分类', 1)
  await app.tap('确认')
  expect(app.text).toContain('茶饮 / 茶叶 / 绿茶')
})

it('brings a price to shoppers once the mall has looked at it, beside the stock that a colleague has set', async () => {
  const app = await openOffice(`${office}/editGoods?id=2`)
  await storeGoodsApi.save({ id: 2, stock: '7' })
  await app.type('售价', '99')
  await app.tap('提交')
  expect(app.mall.callsOf(storeGoodsApi.save).at(-1)?.query).toEqual({ id: 2, price: '99' })
  await app.wait(60_000)
  const { goods } = await addonCalls.Store.storeDetail({ store_id: 1, goods_id: 2 })
  expect(goods).toMatchObject({ price: '99.00', stock: 7 })
})

it('puts a new goods up once, also where the mall has no categories yet and its reply gets lost', async () => {
  answer(storeGoodsApi.categories, () => [])
  const app = await openOffice(`${office}/editGoods`)
  await app.type('商品名称', '竹编小篮')
  await app.type('售价', '88')
  await app.type('请输入商品库存', '5')
  await addPicture(app)
  app.mall.loseReply(storeGoodsApi.save)
  await app.tap('提交')
  await app.tap('提交')
  await app.wait(1500)
  await app.open(`${office}/goodsList`)
  expect(app.text.match(/竹编小篮/g)).toHaveLength(1)
  expect(app.mall.callsOf(storeGoodsApi.save)).toHaveLength(1)
})
