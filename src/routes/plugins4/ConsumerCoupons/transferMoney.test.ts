/*
 * Sends coupons from the shopper to the promoter and compares the wallets, then checks that a fee
 * of zero goes unmentioned. Wallets count in hundredths, hence the divisions by 100 for the texts
 * on the page.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { openApp } from '@tests/kit'
import { consumerCouponApi } from './api'

const { promoter } = demoPeople

it('sends an amount of the chosen kind after a look at the member', async () => {
  const app = await openApp('/plugins4/ConsumerCoupons/transferMoney', { as: 'shopper' })
  expect(app.text).toContain('转出手续费：2%')
  const before = app.mall.of(sideWallet).holds(promoter.user_id, 'redPacket')
  const own = app.mall.of(sideWallet).holds(demoPeople.shopper.user_id, 'redPacket')
  await app.tap('转出类型')
  await app.tap('红包消费券')
  expect(app.text).toContain(`可转消费券 ${(own / 100).toFixed(2)}`)

  await app.type('请输入转账数量', '10.5')
  await app.type('请输入会员id或手机号', promoter.mobile)
  // Leaves time for the receiver to be looked up before the transfer is tapped.
  await app.wait(500)
  await app.tap('转账')
  expect(app.text).toContain('确认转账 周启航 ID：77 138****0003')
  await app.tap('取消')
  // Cancelling the confirmation must not send anything.
  expect(app.mall.callsOf(consumerCouponApi.transfer)).toEqual([])
  await app.tap('转账')
  await app.tap('确认')
  // 10.5 is 1050 hundredths; the fee of 2% takes 21, so 1029 arrive, while the sender pays the
  // full 1050.
  expect(app.mall.of(sideWallet).holds(promoter.user_id, 'redPacket') - before).toBe(1029)
  expect(app.text).toContain(`可转消费券 ${((own - 1050) / 100).toFixed(2)}`)
})

it('says nothing of a fee where there is none', async () => {
  // Has to be set before the page opens and loads the account. The fee is the text '0', which is
  // truthy, so a mere test for a value would still show it.
  answer(consumerCouponApi.account, () => ({
    config: { custom_name: '茶豆', transfer_percentage: '0' },
    typeArr: [],
  }))
  const app = await openApp('/plugins4/ConsumerCoupons/transferMoney', { as: 'shopper' })
  expect(app.text).toContain('可转茶豆')
  expect(app.text).not.toContain('手续费')
})
