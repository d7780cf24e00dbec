import { expect, it } from 'vitest'
import { bills } from '@mall/stock/money/bills'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { Mall } from '@mall/index'

function unpaid() {
  const mall = new Mall()
  return { mall, recharge: mall.of(bills).openRecharge(demoPeople.promoter.user_id, 6_600) }
}

it('lets a guest pay, and answers the mini program that had opened it', async () => {
  const { mall, recharge } = unpaid()
  const app = await openApp(`/plugins4/HuifuPay/call-pay?trade_id=${recharge.id}`, { mall })
  expect(app.text).toContain('￥66.00')
  await app.tap('取消')
  expect(app.text).toContain('支付失败')
  await app.tap('立即支付')
  await app.tap('支付成功')
  expect(app.text).toContain(JSON.stringify({ payStatus: 'success', trade_id: recharge.id }))
  await app.tap('知道了')
  expect(app.has('返回商家')).toBe(true)
})

it('takes a guest’s money once, though it comes late', async () => {
  const { mall, recharge } = unpaid()
  const app = await openApp(`/plugins4/HuifuPay/call-pay?trade_id=${recharge.id}`, { mall })
  await app.tap('没有回应')
  await app.wait(3000)
  expect(app.text).toContain('暂未收到这笔付款')
  mall.of(bills).settle(recharge)
  await app.tap('立即支付')
  expect(app.has('支付完成')).toBe(true)
  await app.reload()
  expect(app.has('支付完成')).toBe(true)
})

it.each([
  ['在小程序中完成', '支付完成'],
  ['在小程序中失败', '支付失败'],
  ['返回商城', '等待支付'],
])('after "%s" in the provider’s cashier it says "%s"', async (tap, words) => {
  const { mall, recharge } = unpaid()
  const app = await openApp(`/plugins4/HuifuPay/call-pay?trade_sn=${recharge.no}&pre_order_id=P1`, { mall })
  await app.tap('立即支付')
  await app.tap(tap)
  expect(app.text).toContain(words)
  expect(app.has('立即支付')).toBe(words !== '支付完成')
})
