import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { walletApi } from './api'

const currencyPage = '/plugins/pages/assets/currency/index'

it.each([
  ['score', '可用积分 3620.00', '积分转赠', 'score'],
  ['score', '待结算积分 0.00', '积分转余额', 'score_balance'],
  ['currency', '可用爱心豆 156.00', '转赠', 'currency_user'],
  ['currency', '说明：', '转爱心豆', 'currency_balance'],
  ['coin', '可用瓶盖币', '瓶盖币转赠', 'coin'],
  ['bottle_coupon', '瓶券', '瓶券转赠', 'bottle_coupon'],
  ['bottle_coupon', '可用到账额度 0.00', '瓶券额度兑换', 'bottle_coupon_quota'],
])('the %s account shows "%s" and moves by "%s"', async (home_type, shown, button, modal_type) => {
  const app = await openApp(`${currencyPage}?home_type=${home_type}&code=${home_type}`, { as: 'shopper' })
  expect(app.text).toContain(shown)
  expect(app.has('提现记录 >')).toBe(true)
  await app.tap(button)
  expect(app.query).toMatchObject({ modal_type })
  expect(app.text).not.toContain('暂不支持')
})

it('shows nothing of a log that the mall hides', async () => {
  answer(mallApi.assets.currency.totalData, () => ({ score: 5, is_hide_score_details: 1 }))
  const app = await openApp(currencyPage, { as: 'shopper' })
  expect(app.text).toContain('可用积分 5.00')
  expect(app.text).not.toContain('暂无')
})

it('shows withdrawals though the mall’s words for them don’t come', async () => {
  const mall = new Mall()
  mall.refuseNext(mallApi.assets.currency.totalData, '插件暂未开启', { code: -4 })
  const app = await openApp('/plugins/pages/assets/balance/list?type=2', { as: 'shopper', mall })
  expect(app.text).toContain('预计到账')
  expect(app.text).not.toContain('插件暂未开启')
})

it('tells a daily notice once a day, whichever account is looked at', async () => {
  answer(mallApi.assets.currency.totalData, () => ({
    score: 5,
    dialog_title: '积分新规',
    dialog_rule: '<p>积分一年内有效</p><img src="x" onerror="alert(1)">',
    dialog_type: '0',
  }))
  const app = await openApp(currencyPage, { as: 'shopper' })
  expect(app.text).toContain('积分一年内有效')
  expect(document.querySelector('[onerror]')).toBeNull()
  await app.tap('我已知晓')
  await app.open(`${currencyPage}?home_type=currency&code=love`)
  expect(app.text).not.toContain('积分一年内有效')
  await app.wait(24 * 3_600_000)
  await app.pullDown()
  expect(app.text).toContain('积分一年内有效')
})

it('tells a notice for each time where the account is seen, not over the transfer that changes it', async () => {
  const notice = { dialog_title: '积分新规', dialog_rule: '积分一年内有效', dialog_type: 1 }
  answer(mallApi.assets.currency.totalData, () => ({ score: 5, is_score_balance: 1, ...notice }))
  const app = await openApp(currencyPage, { as: 'shopper' })
  await app.tap('我已知晓')
  await app.tap('积分转余额')
  await app.type('请输入积分', '10')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.press('123456')
  expect([app.text.includes('当前积分 3610'), app.has('我已知晓')]).toEqual([true, false])
  await app.back()
  expect(app.has('我已知晓')).toBe(true)
})

it('does not open the withdrawal of a balance that may not be withdrawn', async () => {
  const amounts = {
    now_balance: '10.00',
    today_income: '0',
    top_up_num: '0',
    use_num: '0',
    withdraw_num: '0',
  }
  answer(walletApi.detail, () => ({ ...amounts, is_prohibit_withdraw: 1 }))
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper' })
  await app.tap('提现')
  expect(app.text).toContain('您的余额提现功能已被禁用！')
  expect(app.route).toBe('/plugins/pages/assets/balance/index')
})

it('shows the balance by month, one month alone and one source alone', async () => {
  const app = await openApp('/plugins/pages/assets/balance/myWallet', { as: 'shopper' })
  expect(app.text).toMatch(/2026年12月 .*提现：支出 .*账户余额 ￥1688\.00 说明 余额提现 .*2026年11月/)
  await app.tap('2026年12月')
  await app.tap('确认')
  expect(app.text).not.toContain('2026年11月')
  await app.tap('类型')
  await app.tap('退款')
  await app.tap('确认')
  expect(app.text).toContain('暂无数据')
  await app.tap('全部月份')
  expect(app.text).toMatch(/退款：收入/)
  expect(app.text).not.toContain('购物：支出')
  app.mall.lose(walletApi.months)
  await app.tap('退款')
  await app.tap('全部')
  await app.tap('确认')
  expect(app.text).toContain('收入：--元')
})
