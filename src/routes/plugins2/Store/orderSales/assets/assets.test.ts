import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { playsWeChat } from '@/platform/weChatBrowser'
import { openApp } from '@tests/kit'
import { storeFinanceApi } from './api'

const folder = '/plugins2/Store/orderSales/assets'

it('pays a store’s money to a card of its own, and leaves less to withdraw', async () => {
  const app = await openApp('/plugins2/Store/admin/store', { as: 'shopper', staff: 'store' })
  await app.tap('提现')
  expect([app.route, app.query]).toEqual([`${folder}/edit`, { from: '2', type: 'admin' }])
  await app.tap('添加银行卡')
  await app.tap('添加银行卡', 1)
  expect(app.route).toBe(`${folder}/add-card`)
  await app.type('持卡人姓名', '林小满')
  await app.type('开户行名称', '云岭银行')
  await app.type('银行卡号', '6228480402564890018')
  await app.tap('确认')
  expect([app.route, app.has('云岭银行（0018）')]).toEqual([`${folder}/edit`, true])

  await app.type('最高可提现3860.50元', '3860.51')
  await app.tap('确认提现')
  expect(app.text).toContain('您的可提现金额不足以提现')
  await app.type('最高可提现3860.50元', '860.5')
  await app.doubleTap('确认提现')
  await app.press('123456')
  expect(app.mall.callsOf(storeFinanceApi.withdraw).map(({ query }) => query)).toEqual([
    expect.objectContaining({ price: '860.5', type: 'bank', bank_account: '6228480402564890018' }),
  ])
  expect([app.route, app.text]).toEqual([
    `${folder}/withdrawalRecords`,
    expect.stringMatching(/提现金额：¥860\.50 .*审核中 手续费 ¥8\.61/),
  ])
  await app.open('/plugins2/Store/admin/store')
  expect(app.text).toContain('3000.00 可提现')

  await app.tap('设置')
  await app.tap('退出登录')
  await app.open(`${folder}/withdrawalRecords`)
  expect(app.route).toBe('/plugins2/Store/admin/login')
})

it('offers to add a card where the mall answers nothing for none', async () => {
  answer(storeFinanceApi.cards, () => null as never)
  const app = await openApp(`${folder}/edit`, { as: 'shopper', staff: 'store' })
  await app.tap('添加银行卡')
  expect([app.has('还没有银行卡'), app.has('重新加载')]).toEqual([true, false])
})

it.each([
  ['银行卡（汇聚代付）', '请选择账户类型'],
  ['微信', '请添加收款码'],
  ['支付宝', '请输入支付宝真实姓名'],
  // Whom the contract names is known.
  ['支付宝（签约）', '请先填写金额'],
])('asks who withdraws to %s for what that needs', async (way, words) => {
  const app = await openApp(`${folder}/edit`, { as: 'shopper', staff: 'store' })
  await app.tap(way)
  await app.tap('确认提现')
  expect(app.text).toContain(words)
})

it('lets a payment that waits be accepted in WeChat alone', async () => {
  const open = () => app.open(`${folder}/withdrawalRecords`, { tabIndex: 1 })
  const app = await openApp('/plugins2/Store/admin/store', { as: 'shopper', staff: 'store' })
  await open()
  expect([app.has('账号与姓名不符'), app.has('确认收款')]).toEqual([true, false])
  await app.back()
  playsWeChat.set('1')
  await open()
  expect(app.has('确认收款')).toBe(true)
})
