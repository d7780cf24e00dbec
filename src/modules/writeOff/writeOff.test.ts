import { describe, expect, it } from 'vitest'
import { h } from 'vue'
import { storeClerkApi } from '@/routes/plugins2/Store/writeoff/api'
import { RefundType } from '@/utils/api/records/refund'
import { Mall } from '@mall/index'
import { orders } from '@mall/stock/orders/orders'
import { refunds } from '@mall/stock/orders/refunds'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import { clerkApi } from './api'
import { clerkItem } from './clerkDesk'
import CodeEntry from './CodeEntry.vue'

const desk = '/plugins4/WriteOff/index'
const [inStore, ofMall] = ['21000010', '30000011']
async function typeCode(
  code: string,
  page = desk,
  visitor: Parameters<typeof openApp>[1] = { as: 'shopper' },
) {
  const app = await openApp(page, visitor)
  await app.type('请输入核销码', code)
  await app.tap('提交核销码')
  return app
}

describe('a clerk', () => {
  it('sees what a code stands for, writes it off and is paid for it', async () => {
    const app = await typeCode(ofMall)
    expect(app.text).toMatch(/共1件商品 合计:.*提货码 30000011/)
    expect(app.text).not.toContain('核销时间')
    await app.doubleTap('确认核销')
    expect(app.text).toContain('核销成功')
    await app.wait(500)
    expect(app.route).toBe('/plugins4/platformStoreClerk/income_list')
    expect(app.text).toContain('2027-01-01')
    expect(app.mall.callsOf(clerkApi.writeOff)).toHaveLength(1)
    await app.back()
    expect(app.text).toContain('该核销码已使用')
    expect(app.has('确认核销')).toBe(false)
  })

  it('is led on after a refusal too, once it has been read', async () => {
    const mall = new Mall()
    mall.refuseNext(clerkApi.writeOff, '订单正在售后中')
    const app = await typeCode(inStore, desk, { as: 'shopper', mall })
    await app.tap('确认核销')
    expect(app.text).toContain('订单正在售后中')
    await app.wait(2000)
    expect(app.route).toBe('/plugins2/Store/writeoff/detail')
    await app.wait(1000)
    expect(app.route).toBe('/plugins2/Store/writeoff/index')
  })

  it('stays with the order when no reply comes', async () => {
    const mall = new Mall()
    mall.lose(clerkApi.writeOff)
    const app = await typeCode(inStore, desk, { as: 'shopper', mall })
    await app.tap('确认核销')
    await app.wait(4000)
    expect(app.route).toBe('/plugins2/Store/writeoff/detail')
    expect(app.has('确认核销')).toBe(true)
  })

  it('sees that a code was written off though the reply got lost', async () => {
    const mall = new Mall()
    mall.loseReply(clerkApi.writeOff)
    const app = await typeCode(inStore, desk, { as: 'shopper', mall })
    await app.tap('确认核销')
    expect(app.text).toContain('可能已核销，请先查看核销记录')
    expect([app.text.includes('该核销码已使用'), app.has('确认核销')]).toEqual([false, false])
  })

  it('is told why a code leads nowhere', async () => {
    const app = await typeCode('99')
    expect(app.text).toMatch(/抱歉，没有找到待自提的订单.*可能扫的其他商家的码/)
    expect(app.has('确认核销')).toBe(false)
  })

  it('opens nothing for an empty scan', async () => {
    const app = await openApp(desk, { as: 'shopper' })
    await app.tap('点击扫描二维码核销')
    await app.tap('确认')
    expect(app.text).toContain('核销不正确')
    expect(app.route).toBe(desk)
  })
})

it('writes off in the name of a store, and opens the record without its button', async () => {
  const app = await typeCode(inStore, '/plugins2/Store/writeoff/index?type=admin', { staff: 'store' })
  await app.tap('确认核销')
  await app.wait(500)
  expect([app.route, app.query]).toEqual(['/plugins2/Store/writeoff/index', { type: 'admin' }])
  expect(app.mall.callsOf(storeClerkApi.writeOff)).toHaveLength(1)
  await app.tap('核销记录')
  await app.tap('凤凰单丛 蜜兰香')
  expect(app.text).toContain('核销时间 2027-01-01')
  expect(app.has('确认核销')).toBe(false)
})

it('lets staff go back whose session has ended and who close the login', async () => {
  const page = '/plugins2/Store/writeoff/index'
  const app = await typeCode(inStore, `${page}?type=admin`)
  expect(app.route).toBe('/plugins2/Store/admin/login')
  await app.back()
  await app.back()
  expect(app.route).toBe(page)
})

it('keeps the next code, which a clerk types while the last one is on its way', async () => {
  let taken = () => {}
  const taking = new Promise<void>((resolve) => (taken = resolve))
  const app = await onPage(() => h(CodeEntry, { take: () => taking }))
  await app.type('请输入核销码', inStore)
  await app.tap('提交核销码')
  await app.type('请输入核销码', ofMall)
  taken()
  await app.settle()
  expect(app.find('请输入核销码')).toHaveProperty('value', ofMall)
})

it('keeps a wrong code to be corrected, until one is found', async () => {
  const app = await typeCode('21000019')
  await app.back()
  expect(app.find('请输入核销码')).toHaveProperty('value', '21000019')
  await app.type('请输入核销码', inStore)
  await app.tap('提交核销码')
  await app.back()
  expect(app.find('请输入核销码')).toHaveProperty('value', '')
})

it('asks before it hands out what its buyer wants the money back for, and opens none of the buyer’s pages', async () => {
  const app = await typeCode(inStore)
  const { mall } = app
  const order = mall.of(orders).find(10)
  mall.of(refunds).askBefore(order, 0, RefundType.money, '不想要了')
  await app.tap('确认核销')
  await app.tap('取消')
  await app.pullDown()
  await app.tap('售后处理中')
  expect(app.route).toBe('/plugins2/Store/writeoff/detail')
  expect(mall.callsOf(clerkApi.writeOff)).toEqual([])
  await app.tap('确认核销')
  await app.tap('继续')
  expect(mall.callsOf(clerkApi.writeOff)).toHaveLength(1)
})

it('counts in the log what was handed over', () => {
  const line = { goods_name: '茶', cover_pic: '' }
  const detail = [
    { ...line, num: 2 },
    { ...line, num: 1 },
  ]
  const record = { id: 1, created_at: '', detail, order: { goods_price: '9.00' } }
  expect(clerkItem(record).lines).toMatchObject({ 金额: '共3件 ￥9.00' })
})

it('takes one use of a coupon for its code', async () => {
  const app = await typeCode('8800001')
  expect(app.text).toContain('肩颈舒缓护理10次卡')
  await app.tap('确认核销')
  await app.open('/plugins4/StoreWriteCoupons/detail', { id: 1 })
  expect(app.text).toContain('已使用： 5')
})
