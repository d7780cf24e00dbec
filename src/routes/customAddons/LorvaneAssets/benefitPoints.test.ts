import { expect, it } from 'vitest'
import { playsWeChat } from '@/platform/weChatBrowser'
import { answer } from '@mall/engine'
import { priceText } from '@mall/engine/format'
import { demoPeople } from '@mall/stock/people/people'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { openApp, type OpenApp } from '@tests/kit'
import { given } from '@/utils/server/failure'
import { lorvaneApi } from './api'

const folder = '/customAddons/LorvaneAssets'
/** What can be withdrawn, and what could be after some of it is taken. */
const left = ({ mall }: OpenApp, taken = 0) =>
  priceText(mall.of(sideWallet).holds(demoPeople.shopper.user_id, 'lorvane') - taken)

it('pays points out to a card once, and shows what is left and how far it is', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  const [held, after] = [left(app), left(app, 10_000)]
  expect(app.text).toContain(`可提现 ${held}`)
  await app.tap('立即提现')
  await app.tap('提现到银行卡')
  await app.tap('添加银行卡')
  await app.tap('云岭银行（0018）')
  await app.type(`最高可提现${held}福气值`, '100')
  expect(app.text).toContain('手续费率 5% 手续费 0.50元 到账 9.50元')
  await app.doubleTap('确认提现')
  expect(app.mall.callsOf(lorvaneApi.withdraw).map(({ query }) => query)).toEqual([
    expect.objectContaining({ price: '100', type: 'bank', bank_account: '6228480402564890018' }),
  ])
  expect(app.text).toContain('提现成功')
  // The next one begins with the first way, which has a fee of its own.
  expect(app.text).toContain('手续费率 0%')

  await app.back()
  expect(app.text).toContain(`可提现 ${after}`)
  await app.tap('提现记录')
  expect(app.text).toContain(`可提现福气值 ${after} 累计提现 200.00`)
  await app.tap('待审核')
  expect(app.text).toContain('提现福气值：100.00 待审核 手续费 0.50元 (5%) 实际到账 9.50元')
})

it.each([
  [10, '9', '最少提现10福气值', 0],
  [0, '0', '提现成功', 1],
  [0, '9999', '账户余额不足', 1],
])('with a least amount of %i, %s points give "%s"', async (least, price, words, calls) => {
  const app = await openApp(`${folder}/withdraw`, { as: 'shopper' })
  const { user_info, setting } = await given(lorvaneApi.payoutSetting())
  answer(lorvaneApi.payoutSetting, () => ({
    user_info,
    setting: { ...setting, withdraw_min_number: least },
  }))
  if (price === '0') answer(lorvaneApi.withdraw, () => null)
  await app.pullDown()
  expect(app.has('最低提现数量')).toBe(least > 0)
  await app.type(`最高可提现${left(app)}福气值`, price)
  await app.tap('确认提现')
  expect(app.text).toContain(words)
  expect(app.mall.callsOf(lorvaneApi.withdraw)).toHaveLength(calls)
})

it('sends one form for all ways, without the number of a public account that is no longer meant', async () => {
  const app = await openApp(`${folder}/withdraw`, { as: 'shopper' })
  const switchAccount = async (type: string) => {
    await app.tap('账户类型')
    await app.tap(type)
    await app.tap('确认')
  }
  await app.tap('提现到银行卡（汇聚代付）')
  await switchAccount('对公账户')
  await app.type('收款行联行号', '102100099996')
  await switchAccount('对私账户')
  await switchAccount('对公账户')
  expect(app.text).not.toContain('102100099996')
  await switchAccount('对私账户')
  await app.tap('添加银行卡')
  await app.tap('云岭银行（0018）')
  await app.tap('全部提现')
  await app.tap('确认提现')
  expect(app.mall.callsOf(lorvaneApi.withdraw)).toMatchObject([
    { query: { type: 'joinpay', bank_account_type: 1, receive_bank_chanel_no: '', wechat_qrcode: '' } },
  ])
})

it('opens the form also where the mall has set no terms', async () => {
  answer(lorvaneApi.payoutSetting, () => ({ user_info: { amount: '5.00' } }))
  const app = await openApp(`${folder}/withdraw`, { as: 'shopper' })
  expect(app.text).toContain('提现比例 1Lorvane=1元')
  expect([app.has('暂无可用的提现方式'), app.has('确认提现')]).toEqual([true, false])
})

it('lets a payment that waits in WeChat be accepted there', async () => {
  const records = `${folder}/withdrawList`
  const app = await openApp(records, { as: 'shopper' })
  expect(app.has('确认收款')).toBe(false)
  await app.back()
  playsWeChat.set('1')
  await app.open(records)
  await app.tap('确认收款')
  await app.tap('确认收款')
  expect(app.text).toContain('零钱到账稍有延迟')
  expect(app.mall.callsOf(lorvaneApi.withdrawals)).toHaveLength(3)
})
