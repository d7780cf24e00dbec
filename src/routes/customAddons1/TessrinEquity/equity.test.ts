import { expect, it } from 'vitest'
import { equityApi } from '@/routes/plugins/pages/assets/api'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { openApp } from '@tests/kit'
import { equityAccountApi } from './api'

const { shopper, promoter } = demoPeople

it('turns balance into equity and gives some of it to a friend', async () => {
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper' })
  const holds = ({ user_id }: { user_id: number }) => app.mall.of(sideWallet).holds(user_id, 'equity')
  const before = [holds(shopper), holds(promoter)] as const

  await app.tap('余额转青禾权益')
  await app.type('请输入余额', '2.5')
  expect(app.text).toContain('可兑换： 25.00')
  expect(app.text).toContain('1元兑换10个青禾权益，转送手续费：2%')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.press('123456')
  await app.back()
  expect(app.text).toContain('当前余额(元) 1685.50')

  await app.open('/customAddons1/TessrinEquity/EquityList')
  await app.tap('青禾权益转送')
  expect(app.text).not.toContain('手续费')
  await app.type('请输入会员ID', String(promoter.user_id))
  await app.type('请输入数量', '5')
  await app.doubleTap('确认转送')
  expect(app.text).toContain('5青禾权益 将转给 周启航（ID：77）')
  await app.tap('确定')
  await app.press('123456')
  expect(app.mall.callsOf(equityAccountApi.transfer)).toHaveLength(1)
  await app.back()
  expect(app.text).toMatch(/青禾权益转送 [-\d]+ [:\d]+ -5\.00 说明：余额转入 [-\d]+ [:\d]+ \+24\.50/)
  expect([holds(shopper), holds(promoter)]).toEqual([before[0] + 2450 - 500, before[1] + 500])
})

it('has no way from the balance into accounts that the mall has closed', async () => {
  answer(equityApi.switches, () => ({
    setting: { text: '权益', blance_transfer_equity: 0, blance_convert_ce: 1 },
  }))
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper' })
  expect(app.has('余额转权益')).toBe(false)
  expect(app.has('权益转CE')).toBe(true)
})
