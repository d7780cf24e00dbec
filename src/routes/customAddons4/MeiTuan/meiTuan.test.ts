import { describe, expect, it } from 'vitest'
import { leave } from '@/modules/account/useSignOut'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { meiTuanApi } from './api'

const folder = '/customAddons4/MeiTuan'
const cashier = `${folder}/cashier?third_trade_no=MT20270101001`
const frame = () => document.querySelector('iframe')?.src
const signedIn = 'https://takeaway.example.com/?user=101&from=mall'

describe('the way into the takeaway', () => {
  it('asks for consent, once', async () => {
    answer(meiTuanApi.login, () => ({ login_url: signedIn }))
    const app = await openApp(`${folder}/index`, { as: 'shopper' })
    await app.tap('确认授权')
    expect(app.text).toContain('请先同意协议')
    await app.tap('《授权登录协议》')
    expect(app.text).toContain('昵称、头像和手机号')
    await app.back()
    await app.tap('我已阅读并同意')
    await app.tap('确认授权')
    expect([app.route, frame()]).toEqual(['/pages/index/webView', signedIn])
    await app.open(`${folder}/index`)
    expect(frame()).toBe(signedIn)
  })

  it('is closed to whoever goes forward in the browser after its person has signed out', async () => {
    answer(meiTuanApi.authorisation, () => ({ agreement: '', logo: '', is_open_auth_page: 0, is_auth: 0 }))
    answer(meiTuanApi.login, () => ({ login_url: signedIn }))
    const app = await openApp('/pages/index/index', { as: 'shopper' })
    await app.open(`${folder}/index`)
    expect(frame()).toBe(signedIn)
    leave()
    await app.settle()
    await app.browserBack(1)
    expect([app.route, frame()]).toEqual(['/pages/index/webView', undefined])
  })

  it('can be tried again', async () => {
    const settings = { agreement: '', logo: '', is_open_auth_page: 0, is_auth: 0 }
    answer(meiTuanApi.authorisation, () => settings)
    answer(meiTuanApi.login, () => ({}))
    const app = await openApp(`${folder}/index`, { as: 'shopper' })
    expect(app.text).toContain('暂无跳转链接')
    answer(meiTuanApi.login, () => ({ login_url: signedIn }))
    await app.tap('重新进入')
    expect(app.route).toBe('/pages/index/webView')
  })
})

describe('a takeaway order', () => {
  const balance = (app: OpenApp) => app.mall.of(wallet).holds(demoPeople.shopper.user_id, 'balance')

  it('is priced anew when its card is put away, and paid from the balance', async () => {
    const app = await openApp(cashier, { as: 'shopper' })
    const before = balance(app)
    expect(app.text).toContain('¥30.80')
    await app.tap('购物卡')
    expect(app.text).toContain('¥34.00')
    await app.tap('去支付')
    await payFromBalance(app, '34.00')
    expect(app.text).toContain('支付成功')
    expect([app.route, before - balance(app)]).toEqual([`${folder}/paySuccess`, 3400])
    await app.open(cashier)
    await app.tap('已支付')
    expect(app.text).toContain('该订单已支付')
  })

  it('rests at the last choice, though the replies come late', async () => {
    const app = await openApp(cashier, { as: 'shopper' })
    const replies = Array.from({ length: 6 }, () => app.mall.hold(meiTuanApi.order))
    await app.tap('购物卡')
    await app.tap('购物卡')
    for (const reply of replies) {
      reply()
      await app.settle()
    }
    expect(app.mall.callsOf(meiTuanApi.order)).toHaveLength(3)
    expect(app.text).toContain('¥30.80')
  })

  it('that is left unpaid can still be paid', async () => {
    const app = await openApp(cashier, { as: 'shopper' })
    await app.tap('去支付')
    await app.tap('关闭')
    await app.tap('离开')
    await app.tap('去支付')
    expect(app.has('确认支付 ￥30.80')).toBe(true)
  })

  async function leaveUnheard() {
    const app = await openApp(cashier, { as: 'shopper' })
    await app.tap('去支付')
    await payUnheard(app, '30.80')
    for (const words of ['重新支付', '关闭', '离开']) await app.tap(words)
    return app
  }

  it('is paid again after a single question while its money may still come', async () => {
    const app = await leaveUnheard()
    await app.tap('去支付')
    await app.tap('继续购买')
    // Of two trades.
    await payUnheard(app, '30.80')
    for (const words of ['重新支付', '关闭', '离开', '去支付']) await app.tap(words)
    await app.tap('继续购买')
    await payFromBalance(app, '30.80')
    expect(app.query).toEqual({ status: '1' })
  })

  it('is paid once, though its money comes when another price has been chosen', async () => {
    const app = await leaveUnheard()
    const before = balance(app)
    document.querySelector<HTMLElement>('.van-checkbox')?.click()
    await app.settle()
    await app.tap('去支付')
    await app.tap('继续购买')
    payLate(app, 0)
    await app.tap('余额支付')
    await app.tap('确认支付 ￥34.00')
    expect([app.query, balance(app)]).toEqual([{ status: '1' }, before])
  })

  it('follows the mall when it takes the card away', async () => {
    const order = {
      trade_amount: '32.00',
      service_fee_amount: '2.00',
      final_pay_amount: '34.00',
      can_pay: 0,
      pay_status: 0,
    }
    const buying_card = { name: '购物卡', extra: ['不可用'], is_show_radio: 1, is_use: 0 }
    answer(meiTuanApi.order, () => ({ ...order, deduct: { buying_card } }))
    const app = await openApp(cashier, { as: 'shopper' })
    expect(app.mall.callsOf(meiTuanApi.order).map(({ query }) => query.is_use_buying_card)).toEqual([
      '1',
      '0',
    ])
    expect(app.find('不可支付').closest('button')?.disabled).toBe(true)
  })
})
