import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { invitationBonusApi as api } from '../api'

const typePrice = (app: OpenApp, price: string) =>
  app.type(/最高可提现[\d.]+元/.exec(app.text)?.[0] ?? '', price)

it('withdraws a centre’s rewards once, to a card that was just added, with the proof that the mall wants', async () => {
  const app = await openApp('/customAddons3/InvitationBonus/rewardAssets', { as: 'promoter' })
  const held = () => Number(/当前奖励资产 ([\d.]+)/.exec(app.text)?.[1])
  const before = held()
  await app.tap('提现')
  await typePrice(app, '100')
  await app.tap('添加银行卡')
  await app.tap('添加银行卡', 1)
  await app.type('持卡人姓名', '周启航')
  await app.type('开户行名称', '青禾银行')
  await app.type('开户行地址', '杭州西湖支行')
  await app.type('银行卡号', '6222021202041234567')
  await app.type('身份证', '330106199001010018')
  await app.tap('确认')
  await app.wait(1500)
  expect(app.text).toContain('青禾银行（4567）')

  await app.tap('确认提现')
  await app.tap('去认证')
  expect(app.text).toContain('请上传图片')
  await addPicture(app, 'proof.png')
  await app.doubleTap('去认证')
  expect(app.mall.callsOf(api.toWithdraw).map(({ query }) => query)).toEqual([
    {
      from: '13',
      price: '100',
      type: 'bank',
      pic_list: [expect.any(String)],
      name: '周启航',
      bank_name: '青禾银行',
      bank_account: '6222021202041234567',
      idcard: '330106199001010018',
      bank_address: '杭州西湖支行',
    },
  ])
  await app.wait(1000)
  expect(app.route).toBe('/customAddons3/InvitationBonus/rewardAssets')
  expect(held()).toBeCloseTo(before - 100)
})

it.each([
  ['', '请先填写金额'],
  ['0', '请先填写金额'],
  ['99999', '您的可提现金额不足以提现'],
  ['100', '请添加银行卡'],
])('says of an amount of "%s" before anything else: %s', async (price, words) => {
  const app = await openApp('/customAddons3/InvitationBonus/withdraw/edit', { as: 'promoter' })
  await typePrice(app, price)
  await app.tap('确认提现')
  expect(app.text).toContain(words)
})
