/*
 * Plays a shopper's way from a prescription medicine to the doctor: choosing who takes it,
 * submitting the order, paying from the balance and coming back from the consultation. Each test
 * opens the app as the shopper against a simulated mall, whose records, lost replies and received
 * calls are reached through `app.mall`. `startOrder` takes two of the tests to a checkout that
 * only needs submitting.
 */
import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { firstMedicine } from '@mall/stock/goods/medicines'
import { demoPeople } from '@mall/stock/people/people'
import { recipients } from '@mall/stock/people/recipients'

it('orders medicine for somebody, whom a doctor then asks', async () => {
  const app = await openApp(`/plugins/pages/goods/detail?proId=${firstMedicine}`, { as: 'shopper' })
  await app.tap('问诊开方')
  await app.tap('立即购买')
  expect(app.text).toContain('用药人 林建国 男 67岁')
  await app.tap('编辑')
  await app.tap('林小满, 34岁, 女')
  expect(app.text).toContain('用药人 林小满 女 34岁')
  await app.tap('高血压')
  await app.tap('提交订单')
  await payFromBalance(app, '39.16')
  await app.wait(1000)
  expect(app.text).toContain('远程问诊')
  const frame = document.querySelector('iframe')
  // A page in a frame from another origin gets camera and microphone only if the frame's `allow`
  // names them.
  expect(frame?.getAttribute('allow')).toBe('camera; microphone')

  const data = [{ action: 'finishOrder', url: 'https://doctor.test/#/plugins/pages/order/list' }]
  // The event carries the frame's own window as its source, just as a real message from the
  // doctor's page would.
  window.dispatchEvent(new MessageEvent('message', { data, source: frame?.contentWindow }))
  await app.wait(60_000)
  await app.pullDown()
  expect(app.text).toContain('开方成功')
  await app.tap('苯磺酸氨氯地平片 5mg×28片')
  expect(app.text).toMatch(/用药人 林小满 女 34岁 .*开方成功/)
})

it('keeps the medicine for whom it was chosen, as they are now, when somebody else is deleted', async () => {
  const app = await openApp(`/plugins/pages/goods/detail?proId=${firstMedicine}`, { as: 'shopper' })
  const { user_id } = demoPeople.shopper
  // Copies person 2, so that sex and the other details carry over and only id and name differ.
  const child = { ...app.mall.of(recipients).find(user_id, 2), id: 3, name: '林小圆' }
  app.mall.of(recipients).save(user_id, { ...child, age: 8 })
  await app.tap('问诊开方')
  await app.tap('立即购买')
  await app.tap('编辑')
  await app.tap('林小圆, 8岁, 女')
  await app.tap('编辑')
  // The choice was made at age 8. Saving 9 behind the app's back shows whether checkout reads the
  // person again or keeps its old copy.
  app.mall.of(recipients).save(user_id, { ...child, age: 9 })
  await app.tap('删除', 1)
  // The first tap asks for confirmation, this one gives it.
  await app.tap('删除')
  expect(app.text).toContain('删除成功')
  await app.back()
  expect(app.text).toContain('用药人 林小圆 女 9岁')
})

async function startOrder() {
  const app = await openApp(`/plugins/pages/goods/detail?proId=${firstMedicine}`, { as: 'shopper' })
  await app.tap('问诊开方')
  await app.tap('立即购买')
  await app.tap('高血压')
  return app
}

it('orders anew for somebody else than whose order got no reply', async () => {
  const app = await startOrder()
  app.mall.loseReply(mallApi.order.create)
  await app.tap('提交订单')
  await app.tap('编辑')
  await app.tap('林小满, 34岁, 女')
  await app.tap('提交订单')
  // Two calls in this order show that the second submit was no repeat of the unanswered one for
  // person 1.
  const made = app.mall.callsOf(mallApi.order.create).map(({ query }) => query)
  expect(made).toMatchObject([
    { data: { medication_recipient_id: 1 } },
    { data: { medication_recipient_id: 2 } },
  ])
})

it('leads to the doctor also when the order is paid later, and back to him', async () => {
  const app = await startOrder()
  // Only the reply is lost: the mall has made the order, which is why it can be paid from the list
  // below.
  app.mall.loseReply(mallApi.order.create)
  await app.tap('提交订单')
  await app.open('/plugins/pages/order/list', { tabIndex: 1 })
  await app.tap('去支付')
  await payFromBalance(app, '39.16')
  expect(app.text).toContain('远程问诊')
  await app.open('/plugins/pages/order/list', { tabIndex: 2 })
  await app.tap('去问诊')
  expect(app.text).toContain('远程问诊')
  await app.wait(60_000)
  await app.open('/plugins/pages/order/list', { tabIndex: 2 })
  expect([app.has('开方成功'), app.has('去问诊')]).toEqual([true, false])
})

it('asks for whom medicine is that lies in the cart below other goods', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  // The medicine is added first, so the other goods end up above it.
  for (const goods_id of [firstMedicine, 1])
    await cartApi.add({ goods_id, attr_id: goods_id * 100 + 1, num: 1 })
  await app.open('/pages/cart/index')
  await app.tap('全选')
  // Two pieces were added here; the other two of the 4 were in the cart already.
  await app.tap('结算(4)')
  expect(app.text).toContain('用药人 林建国 男 67岁')
  // No disease has been picked, so the order is turned down with that message.
  await app.tap('提交订单')
  expect(app.text).toContain('疾病必须选一种')
})
