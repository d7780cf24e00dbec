import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { goldBadgeApi, storeExchangeApi } from './api'

const folder = '/plugins3/GoldBadge'

it('exchanges badges at a chosen store, whose staff send something for them', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper', staff: 'store' })
  await app.tap('兑换')
  expect(app.text).toContain('提示 每枚金章')
  await app.tap('关闭')
  await app.tap('青禾茶馆·华星时代广场店')
  document.querySelector<HTMLElement>('.van-overlay')?.click()
  await app.settle()
  await app.tap('确认')
  expect(app.text).toContain('请输入兑换数量')
  await app.type('兑换数量：', '0')
  await app.tap('确认')
  expect(app.text).toContain('请输入正确的兑换数量')
  await app.type('兑换数量：', '7')
  await app.doubleTap('确认')
  expect(app.mall.callsOf(goldBadgeApi.exchange).map(({ query }) => query)).toEqual([
    { store_id: 1, op_num: '7' },
  ])
  await app.wait(2000)
  expect(app.text).toMatch(/可用金章 53枚 兑换中 17枚/)

  await app.open('/plugins2/Store/admin/store')
  await app.tap('兑换管理')
  await app.tap('发货')
  expect(app.text).toMatch(/收货地址 收货人 林小满 .*金章数量 7/)
  await app.type('请输入快递公司', '顺丰速运')
  await app.type('请输入快递单号', 'SF7')
  await app.doubleTap('提交订单')
  expect(app.mall.callsOf(storeExchangeApi.ship)).toHaveLength(1)
  await app.wait(2000)
  expect(app.route).toBe(`${folder}/MerchantAdmin/list`)
  await app.tap('已发货')
  await app.tap('金章数量：7')
  expect(app.text).toMatch(/已发货 收货地址 .*快递公司 顺丰速运 快递单号 SF7/)
})

it('lists an exchange whose reply got lost, and asks before another is taken down', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('兑换')
  await app.tap('关闭')
  await app.tap('青禾茶馆·华星时代广场店')
  await app.type('兑换数量：', '7')
  app.mall.loseReply(goldBadgeApi.exchange)
  await app.tap('确认')
  expect(app.text).toContain('操作可能已经成功')
  await app.tap('确认')
  await app.tap('先去查看')
  expect(app.mall.callsOf(goldBadgeApi.exchange)).toHaveLength(1)
  await app.back()
  expect(app.route).toBe(`${folder}/index`)
  expect(app.text).toMatch(/可用金章 53枚 兑换中 17枚/)
})

it('tells who sends an exchange that a colleague has sent, and asks for no parcel any more', async () => {
  const app = await openApp(`${folder}/MerchantAdmin/shipments?id=3`, { as: 'shopper', staff: 'store' })
  await app.type('请输入快递公司', '顺丰速运')
  await app.type('请输入快递单号', 'SF7')
  await storeExchangeApi.ship({ id: 3, express_name: '中通快递', express_no: 'ZT3', proof_images: [] })
  await app.tap('提交订单')
  expect([app.has('该兑换已处理'), app.has('已发货'), app.has('提交订单')]).toEqual([true, true, false])
})

it('takes back an exchange that still waits, once the member has said so', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('取消兑换')
  await app.tap('再想想')
  expect(app.mall.callsOf(goldBadgeApi.cancel)).toEqual([])
  await app.tap('取消兑换')
  await app.tap('确定')
  expect([app.has('取消兑换'), app.has('70枚')]).toEqual([false, true])
})

it.each([
  [0, 'over', true],
  ['1', 'bad', false],
  [2, 'over', false],
])('marks an exchange in state %j as "%s"; it can be cancelled: %s', async (state, tone, isOpen) => {
  const exchange = { id: 1, store_name: '店', change_num: 1, created_at: '', exchange_status_text: '状态' }
  answer(goldBadgeApi.exchanges, () => ({
    list: [{ ...exchange, exchange_status: state as number }],
  }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect([app.find('状态').classList.contains(tone), app.has('取消兑换')]).toEqual([true, isOpen])
})
