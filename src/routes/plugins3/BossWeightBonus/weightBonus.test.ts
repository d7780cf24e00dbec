import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { openApp } from '@tests/kit'
import { bossWeightBonusApi } from './api'

const folder = '/plugins3/BossWeightBonus'

it('gives a part of the stock index to another member, without a pay password', async () => {
  const { shopper } = demoPeople
  const app = await openApp(`${folder}/bonus`, { as: 'promoter' })
  await app.tap('股指')
  await app.tap('股指转送')
  await app.type('请输入会员ID', String(shopper.user_id))
  await app.type('请输入数量', '5.5')
  const before = app.mall.of(sideWallet).holds(shopper.user_id, 'stockIndex')
  await app.doubleTap('确认转送')
  await app.tap('确定')
  expect(app.mall.of(sideWallet).holds(shopper.user_id, 'stockIndex')).toBe(before + 550)
  await app.back()
  expect(app.text).toMatch(/当前总数 350.00 股指转送 转出 .* -5.50 说明：股指转送/)
  await app.back()
  expect(app.text).toContain('股指 350.00')
})

it('chooses by a figure which dividends are listed, and names an amount once it is paid', async () => {
  answer(bossWeightBonusApi.settlements, ({ type }) => ({
    list: [
      {
        start_time: '2026-12-01',
        end_time: '2026-12-08',
        type_desc: '加权分红',
        amounts: 3,
        commission: Number(type) === 1 ? '7.00' : '0.00',
      },
    ],
  }))
  const app = await openApp(`${folder}/bonus`, { as: 'promoter' })
  expect(app.text).toMatch(/周启航 ID：77 分红池金额 开始日期 2026-12-01 .* 到账金额 7.00/)
  await app.tap('待结算')
  expect(app.text).toContain('分红类型 加权分红')
  expect(app.has('到账金额')).toBe(false)
})
