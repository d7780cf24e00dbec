import { expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import LoadState from '@/components/LoadState.vue'
import { openPage, usePage } from '@/platform/pages'
import { couponApi } from '@/modules/coupons/api'
import { bankCardApi } from '@/modules/cards/bankCardApi'
import AgreementRow from '@/modules/form/AgreementRow.vue'
import { userCentreApi } from '@/routes/pages/user/api'
import { merchantApi } from '@/routes/plugins/Mch/api'
import { patientApi } from '@/routes/customDesigns/Tovimar/api'
import { incomeManagerApi } from '@/routes/plugins/pages/assets/api'
import { groupRushApi } from '@/routes/plugins1/GroupRush/api'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import type { Visitor } from '@mall/stock/people/sessions'
import { logIn } from '@tests/accountSteps'
import { takeLoggedErrors } from '@tests/setup'
import { openApp } from '@tests/kit'
import { coreApi } from './addonApi'
import { get, post } from './contract'
import { useLoad } from './useLoad'
import { hasLooked, Tap } from './unanswered'
import { signOut } from '../session/session'
import { useSubmit } from '../session/useSubmit'

const api = coreApi('test/v1/order', { detail: get<{}, number>('detail'), pay: post<{}, null>('pay') })
let revision = 1
answer(api.detail, () => revision++)
answer(api.pay, () => null)

const OrderPage = defineComponent(() => {
  const { backLater, later, moveOnLater } = usePage()
  const order = useLoad(() => api.detail())
  const { submit, busy } = useSubmit(async (isLast: boolean) => {
    await api.pay()
    if (isLast) backLater()
    else moveOnLater(300, () => {})
  })
  // What the page does by itself keeps no button waiting.
  const look = () => later(300, look)
  look()
  const button = (text: string, onClick: () => unknown) => h('button', { onClick }, text)
  return () => [
    h(LoadState, { of: order }, { default: ({ data }: { data: unknown }) => `订单${String(data)}` }),
    h('p', busy.value ? '提交中' : '可以提交'),
    button('支付', () => submit(true)),
    button('催单', () => submit(false)),
    button('稍后催单', () => later(300, () => submit(false))),
    h('button', { role: 'checkbox' }, '加急'),
    h('input', { placeholder: '留言' }),
    h(AgreementRow, { modelValue: false, documents: [] }),
    button('刷新', order.load),
    button('别处', () => openPage('/test/other')),
  ]
})

async function openOrder(visitor: Visitor = {}) {
  revision = 1
  const app = await openApp('/pages/index/index', {
    ...visitor,
    pages: { '/test/order': async () => ({ default: OrderPage }) },
  })
  await app.open('/test/order')
  return app
}

it.each([
  ['/plugins/pages/order/detail?id=3', mallApi.order.detail],
  ['/plugins/pages/settings/edit-address?id=1', mallApi.user.addressDetail],
  ['/plugins1/GroupRush/productDetail?activity_id=1', groupRushApi.goods],
  ['/plugins/pages/assets/withdraw/edit?from=4', incomeManagerApi.payoutSetting],
  ['/plugins4/newCoupon/couponDetails?coupon_id=7&from_type=1', couponApi.detail],
] as const)('offers another try where %s is answered without its data', async (address, call) => {
  answer(call, () => null as never)
  const app = await openApp(address, { as: 'shopper' })
  expect(app.has('重新加载')).toBe(true)
})

it.each([
  ['/pages/user/index', userCentreApi.orderCounts, '我的订单'],
  ['/plugins/pages/bank/list', bankCardApi.list, '还没有银行卡'],
  ['/customDesigns/Tovimar/clientSide/register/index', patientApi.list, '当前就诊人：暂无就诊人'],
  ['/plugins/Mch/classify', merchantApi.categoryTree, '搜索'],
  ['/plugins/Mch/store/index?mch_id=2', mallApi.cart.list, '去结算'],
] as const)('shows %s where the mall has nothing to list and sends nothing', async (address, call, words) => {
  answer(call, () => null as never)
  const app = await openApp(address, { as: 'shopper' })
  expect([app.has(words), app.has('重新加载')]).toEqual([true, false])
})

it('sends once, from the tap until the page has moved on', async () => {
  const app = await openOrder()
  await app.doubleTap('支付')
  await app.wait(500)
  expect(app.text).toContain('提交中')
  await app.tap('支付')
  await app.wait(600)
  expect(app.route).toBe('/pages/index/index')
  expect(app.mall.callsOf(api.pay)).toHaveLength(1)
})

it('can be sent again after a refusal, no reply, or when the page has stayed', async () => {
  const app = await openOrder()
  app.mall.refuseNext(api.pay, '余额不足')
  await app.tap('催单')
  expect(app.text).toMatch(/可以提交.*余额不足/)
  app.mall.lose(api.pay)
  await app.tap('催单')
  expect(app.text).toMatch(/可以提交.*网络不给力/)
  await app.tap('催单')
  expect(app.text).toContain('提交中')
  await app.wait(500)
  expect(app.text).toContain('可以提交')
})

it.each([
  ['a tap', 2, ['催单']],
  ['a tap after a choice, which would be lost', 1, ['加急', '催单']],
  ['a tap after typing, which would be lost', 1, ['留言', '催单']],
  ['a tap after an agreement alone', 2, ['阅读并同意', '催单']],
  ['what the page sends by itself', 1, ['稍后催单']],
])('after a refusal of %s, the page has loaded %i times', async (_, loads, taps) => {
  const app = await openOrder()
  app.mall.refuseNext(api.pay, '余额不足')
  for (const words of taps) await (words === '留言' ? app.type(words, '请放门口') : app.tap(words))
  await app.wait(500)
  expect(app.text).toMatch(new RegExp(`订单${loads}.*余额不足`))
})

it('asks before it sends again what may have arrived, and shows at once whether it has', async () => {
  const app = await openOrder()
  const sent = () => app.mall.callsOf(api.pay).length
  app.mall.loseReply(api.pay)
  await app.tap('催单')
  expect(app.text).toMatch(/订单2.*可能已经成功/)
  await app.tap('催单')
  await app.tap('先去查看')
  expect([sent(), app.text.includes('可以提交')]).toEqual([1, true])
  await app.tap('催单')
  await app.tap('再次提交')
  expect(sent()).toBe(2)
  // What has been answered isn't asked about any more.
  await app.wait(500)
  await app.tap('催单')
  expect(sent()).toBe(3)
})

it.each([
  ['save', { name: '碧螺春' }, true],
  ['save', { id: 3, name: '碧螺春' }, false],
  ['edit', { id: '', name: '碧螺春' }, true],
  ['edit', { name: '碧螺春' }, false],
  ['order-preview', { id: 3 }, false],
])('a post to %s of %j may do something a second time: %s', async (path, sent, isAsked) => {
  const { save } = coreApi('test/v1/goods', { save: post<object, null>(path) })
  answer(save, () => null)
  const GoodsPage = defineComponent(() => {
    const { submit } = useSubmit(() => save(sent))
    return () => h('button', { onClick: submit }, '保存')
  })
  const app = await openApp('/test/goods', { pages: { '/test/goods': async () => ({ default: GoodsPage }) } })
  app.mall.loseReply(save)
  await app.tap('保存')
  await app.tap('保存')
  expect(app.has('再次提交')).toBe(isAsked)
})

it.each([
  ['the same card with a password typed anew', { card: '6222001', pay_password: '654321' }, 0, true],
  ['the same card and a picture picked anew', { card: '6222001', pic_list: ['/upload/2'] }, 0, true],
  ['another card', { card: '6222002', pay_password: '123456' }, 0, false],
  ['the same card ten minutes later', { card: '6222001', pay_password: '123456' }, 600_000, false],
])('after a lost reply a payment with %s is another wish, or asks', async (_, next, ms, isAsked) => {
  const { pay } = coreApi('test/v1/card', { pay: post<object, null>('pay') })
  answer(pay, () => null)
  let sent: object = { card: '6222001', pay_password: '123456', pic_list: ['/upload/1'] }
  const CardPage = defineComponent(() => {
    const { submit } = useSubmit(() => pay(sent))
    return () => h('button', { onClick: submit }, '支付')
  })
  const app = await openApp('/test/card', { pages: { '/test/card': async () => ({ default: CardPage }) } })
  app.mall.loseReply(pay)
  await app.tap('支付')
  await app.reload()
  vi.setSystemTime(Date.now() + ms)
  sent = next
  await app.tap('支付')
  expect(app.has('再次提交')).toBe(isAsked)
})

it('asks before a prize is drawn again whose dialog went with a former release', async () => {
  const DrawPage = defineComponent(() => {
    const { submit } = useSubmit(async () => {
      await api.pay()
      const payload = new Error('Failed to fetch dynamically imported module')
      dispatchEvent(Object.assign(new Event('vite:preloadError'), { payload }))
      throw payload
    })
    return () => h('button', { onClick: submit }, '抽奖')
  })
  const app = await openApp('/test/draw', { pages: { '/test/draw': async () => ({ default: DrawPage }) } })
  await app.tap('抽奖')
  expect(app.text).toContain('可能已经成功')
  await app.tap('抽奖')
  expect([app.has('再次提交'), app.mall.callsOf(api.pay).length]).toEqual([true, 1])
})

it.each([
  ['nobody else', demoPeople.promoter.mobile, false],
  ['the same person, once they have logged in anew,', demoPeople.shopper.mobile, true],
])('asks %s about what was sent before a session ended', async (_, mobile, isAsked) => {
  const app = await openOrder({ as: 'shopper' })
  app.mall.loseReply(api.pay)
  await app.tap('催单')
  signOut()
  await app.open('/pages/public/login')
  await logIn(app, mobile)
  await app.open('/test/order')
  await app.tap('催单')
  expect([app.has('再次提交'), app.mall.callsOf(api.pay).length]).toEqual([isAsked, isAsked ? 1 : 2])
})

it('asks also while a page below waits, which has looked whether its own has arrived', async () => {
  const app = await openOrder()
  const waiting = new Tap()
  hasLooked()
  app.mall.loseReply(api.pay)
  await app.tap('催单')
  await app.tap('催单')
  expect(app.text).toContain('确定要再次提交吗')
  waiting.end()
})

it('shows the newest answer, and keeps it when another try fails', async () => {
  const app = await openOrder()
  expect(app.text).toContain('订单1')
  const release = app.mall.hold(api.detail)
  await app.tap('刷新')
  await app.tap('刷新')
  expect(app.text).toContain('订单2')
  release()
  await app.settle()
  expect(app.text).toContain('订单2')
  app.mall.lose(api.detail)
  await app.tap('刷新')
  expect(app.text).toMatch(/订单2.*网络不给力/)
})

it('says nothing of a lost reply on the next page, and asks again on the way back', async () => {
  const app = await openOrder()
  app.mall.lose(api.detail)
  app.find('刷新').click()
  await app.tap('别处')
  expect(app.text).not.toContain('网络不给力')
  await app.back()
  expect(app.text).toContain('订单2')
})

it('loads what failed once the phone is connected again', async () => {
  const app = await openOrder()
  app.mall.lose(api.detail)
  await app.open('/test/order')
  expect(app.text).toContain('重新加载')
  window.dispatchEvent(new Event('online'))
  await app.settle()
  expect(app.text).toMatch(/订单\d/)
})

it('loads what failed once one comes back to the page', async () => {
  const app = await openApp('/pages/index/index', {
    pages: { '/test/order': async () => ({ default: OrderPage }) },
  })
  app.mall.refuseNext(api.detail, '请先登录')
  await app.open('/test/order')
  expect(app.text).toContain('请先登录')
  await app.tap('别处')
  await app.back()
  expect(app.text).toMatch(/订单\d/)
  expect(takeLoggedErrors()).toEqual([])
})
