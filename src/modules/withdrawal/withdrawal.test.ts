import { describe, expect, it, vi } from 'vitest'
import { playsWeChat } from '@/platform/weChatBrowser'
import { cloudStockAccountApi, incomeManagerApi, withdrawalApi } from '@/routes/plugins/pages/assets/api'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { withdrawals } from '@mall/stock/money/withdrawals'
import { openApp, type OpenApp } from '@tests/kit'
import { playWeChat } from '@tests/weChat'
import { confirmReceipt } from './confirmReceipt'
import { defineWithdrawal } from './defineWithdrawal'
import type { Withdrawal } from './types'

const { user_id: shopper } = demoPeople.shopper
const edit = '/plugins/pages/assets/withdraw/edit'
const balanceOf = ({ mall }: OpenApp) => mall.of(wallet).holds(shopper, 'balance')

async function withdrawToAlipay(app: OpenApp, price = '100.5') {
  await app.tap('提现到支付宝')
  await app.type('支付宝用户名', '林小满')
  await app.type('支付宝账号', 'lin@example.com')
  await app.type('最高可提现1688.00元', price)
  await app.doubleTap('确认提现')
  await app.press('123456')
}

it('takes an amount out of the balance once, shows how far it is, and gives it back when it is refused', async () => {
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper' })
  await app.tap('提现')
  await withdrawToAlipay(app)
  expect(app.mall.callsOf(withdrawalApi.submit).map(({ query }) => query)).toEqual([
    {
      from: 2,
      price: '100.5',
      type: 'alipay',
      name: '林小满',
      mobile: 'lin@example.com',
      transaction_password: '123456',
    },
  ])
  expect(balanceOf(app)).toBe(158_750)
  expect(app.text).toMatch(/提交申请 .* 提现金额 ￥100\.50 提现至 支付宝 林小满/)

  await app.tap('完成')
  expect(app.route).toBe('/plugins/pages/assets/balance/list')
  expect(app.text).toMatch(/余额提现 .*￥100\.50 待审核 预计到账 99\.49 手续费 1\.01/)
  const [made] = app.mall.of(withdrawals).of(shopper, 'balance')
  if (made) app.mall.of(withdrawals).refuse(made, '账号不存在')
  await app.pullDown()
  expect(app.text).toMatch(/￥100\.50 已驳回 .* 账号不存在/)
  await app.back()
  await app.pullDown()
  expect(app.text).toContain('当前余额(元) 1688.00')
})

describe('the form', () => {
  it.each([
    ['微信', '', '请上传您的微信收款码'],
    ['支付宝', '', '请输入您的支付宝用户名'],
    ['支付宝', '支付宝用户名', '请输入您的支付宝账号'],
    ['银行卡', '', '请选择你要提现的银行卡'],
    ['汇付账号', '', '请选择汇付账号'],
    ['银行卡（汇聚代付）', '', '请选择账户类型'],
    ['数字账户', '', '请选择到账类型'],
  ])('asks who withdraws to %s, with "%s" given, for what is missing', async (way, given, words) => {
    const app = await openApp(`${edit}?from=2`, { as: 'shopper' })
    await app.tap(`提现到${way}`)
    if (given) await app.type(given, '林')
    await app.tap('确认提现')
    expect(app.text).toContain(words)
    expect(app.mall.callsOf(withdrawalApi.submit)).toEqual([])
  })

  it.each([
    ['', '请先填写金额'],
    ['9.99', '最少提现10.00元'],
    ['1688.01', '您的可提现金额不足以提现'],
  ])('takes no amount of "%s"', async (price, words) => {
    const app = await openApp(`${edit}?from=2`, { as: 'shopper' })
    await withdrawToAlipay(app, price)
    expect(app.text).toContain(words)
    expect(app.mall.callsOf(withdrawalApi.submit)).toEqual([])
  })

  it('takes the card that is picked, with what the mall has to know of it', async () => {
    const app = await openApp(`${edit}?from=2`, { as: 'shopper' })
    await app.tap('提现到银行卡')
    await app.tap('添加银行卡')
    await app.tap('云岭银行（0018）')
    await app.tap('全部提现')
    await app.tap('确认提现')
    expect(app.text).toContain('请输入支付密码 1688.00元')
    await app.press('123456')
    expect(app.mall.callsOf(withdrawalApi.submit)[0]?.query).toMatchObject({
      price: '1688.00',
      bank_account: '6228480402564890018',
      name: '林小满',
    })
    expect(balanceOf(app)).toBe(0)
  })

  it('loads the holding anew when no reply comes, and keeps what was typed', async () => {
    const app = await openApp(`${edit}?from=2`, { as: 'shopper' })
    app.mall.loseReply(withdrawalApi.submit)
    await withdrawToAlipay(app)
    expect(app.text).toContain('操作可能已经成功')
    expect(app.text).toContain('可提现金额 1587.50元')
    expect(app.text).toContain('手续费 1.01元')
    expect(app.text).toContain('林小满 支付宝账号 lin@example.com')
  })

  it('ends well too when the mall accepts without naming the record', async () => {
    answer(withdrawalApi.submit, () => null)
    const app = await openApp(`${edit}?from=2`, { as: 'shopper' })
    await withdrawToAlipay(app)
    expect([app.route, app.query]).toEqual(['/plugins/pages/assets/balance/list', { type: '2' }])
  })

  it.each([
    [1, withdrawalApi.setting, { type: 'income' }],
    [2, withdrawalApi.setting, { type: 'balance' }],
    [3, cloudStockAccountApi.payoutSetting, {}],
    [4, incomeManagerApi.payoutSetting, {}],
  ])('asks for the terms of account %i', async (from, call, query) => {
    const app = await openApp(`${edit}?from=${from}`, { as: 'shopper' })
    expect(app.mall.callsOf(call)[0]?.query).toEqual(query)
    expect(app.text).toMatch(/可提现金额 [1-9]/)
  })
})

describe("an add-on's own form", () => {
  const ways = [
    { type: 'balance', name: '转入余额' },
    { type: 'bank', name: '打款', fields: [{ name: 'content', kind: 'text', label: '备注' }] },
  ] as const
  const open = (own: Partial<Withdrawal<object>>) => {
    const page = defineWithdrawal({
      load: async () => ({}),
      terms: (_, type) => ({ holding: '300', ways, ratio: 10, fee: type === 'balance' ? 0 : 5 }),
      words: () => ({ unit: '福豆', submit: '立即提现' }),
      send: async () => ({ code: 0, msg: '提现成功', data: null }),
      ...own,
    })
    return openApp('/test/withdraw', {
      as: 'shopper',
      pages: { '/test/withdraw': async () => ({ default: page }) },
    })
  }

  it('tells what arrives by each way, and is there for another withdrawal', async () => {
    const send = vi.fn<Withdrawal<object>['send']>(async () => ({ code: 0, msg: '提现成功', data: null }))
    const app = await open({ send })
    await app.tap('立即提现')
    expect(app.text).toContain('请先填写金额')
    await app.type('最高可提现300福豆', '100')
    expect(app.text).toContain('手续费 0.00元 到账 10.00元')
    await app.tap('打款')
    await app.type('备注', '十二月')
    expect(app.text).toContain('手续费 0.50元 到账 9.50元')
    await app.tap('立即提现')
    expect(send).toHaveBeenCalledWith({ price: '100', type: 'bank', content: '十二月' })
    expect(app.text).toContain('提现成功')
    expect(app.text).toContain('到账 0.00元')
  })

  it('leaves an amount to the mall that has not told what can be taken out', async () => {
    const terms = () => ({ holding: undefined, ways: [ways[0]], tooMuch: '余额不足' })
    const app = await open({ terms })
    await app.type('最高可提现--福豆', '100')
    await app.tap('立即提现')
    expect(app.text).toContain('提现成功')
  })

  it('asks for pictures first where the add-on wants proof', async () => {
    const send = vi.fn()
    const app = await open({ proof: () => '请上传服务协议', send })
    await app.type('最高可提现300福豆', '100')
    await app.tap('立即提现')
    expect(app.text).toContain('请上传服务协议')
    await app.tap('去认证')
    expect(app.text).toContain('请上传图片')
    expect(send).not.toHaveBeenCalled()
  })

  it('leads who must prove first who they are to that', async () => {
    const app = await open({ send: async () => ({ code: -201, msg: '未实名', data: null }) })
    await app.type('最高可提现300福豆', '100')
    await app.tap('立即提现')
    expect(app.text).toContain('请先完成实名认证')
  })
})

it('accepts a payment that waits in WeChat, and only there', async () => {
  const records = '/plugins/pages/assets/balance/list?type=2'
  const app = await openApp(records, { as: 'shopper' })
  expect(app.has('确认收款')).toBe(false)
  expect(app.text).toContain('请在微信中打开商城确认收款')
  await app.back()
  playsWeChat.set('1')
  await app.open(records)
  await app.tap('确认收款')
  await app.tap('确认收款')
  expect(app.text).toContain('零钱到账稍有延迟')
})

it.each([
  ['of-the-record', ['ok'], '零钱到账稍有延迟'],
  [undefined, ['permission denied', 'ok'], '零钱到账稍有延迟'],
  [undefined, ['cancel'], '已取消收款'],
  [undefined, ['fail'], '收款失败'],
  [undefined, ['nothing'], '零钱到账稍有延迟'],
])('has WeChat hand over what %s pays, and takes its answers %j as "%s"', async (appId, answers, words) => {
  const app = await openApp('/nowhere')
  const weChat = playWeChat('android', { requestMerchantTransfer: [...answers] })
  void confirmReceipt({ state: 'WAIT_USER_CONFIRM', mchId: 19, appId, package_info: 'P' })
  await app.wait(answers.includes('nothing') ? 60_000 : 1000)
  expect(app.text).toContain(words)
  const sent = { mchId: '19', appId: appId ?? 'demo', package: 'P' }
  expect(weChat.given('requestMerchantTransfer')).toEqual(answers.map(() => sent))
})

it.each([
  [{ result: 'success' }, '零钱到账稍有延迟'],
  [{ result: 'fail' }, '已取消收款'],
  [{ result: 'error' }, '收款失败'],
  [{ err_msg: 'requestMerchantTransfer:fail', result: 'error', err_desc: '收款单已过期' }, '收款单已过期'],
])('tells at once what has become of a transfer that WeChat answers with %j', async (given, words) => {
  playWeChat('android')
  const app = await openApp('/plugins/pages/assets/balance/list?type=2', { as: 'shopper' })
  vi.stubGlobal('WeixinJSBridge', {
    invoke: (_: string, __: object, tell: (answer: object) => void) => tell(given),
  })
  await app.tap('确认收款')
  expect(app.text).toContain(words)
})
