import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { familyCardApi } from './api'

const mothers = '/plugins2/MembersCard/mother_card_list/index'
const daughters = '/plugins2/MembersCard/daughter_card_list/daughter_card_list'

it('gives a card by a link, and calls it back', async () => {
  const giver = await openApp(mothers, { as: 'shopper' })
  await giver.tap('赠送亲友')
  await giver.tap('可重复领取')
  await giver.tap('取消')
  await giver.tap('赠送亲友')
  await giver.doubleTap('我选好了')
  await giver.tap('复制链接')
  const { mall } = giver
  expect(mall.callsOf(familyCardApi.share)).toMatchObject([{ query: { card_give_id: 11, type: '2' } }])

  const receiver = await openApp(phone.clipboard.split('#')[1] ?? '', { as: 'newcomer', mall })
  mall.refuseNext(familyCardApi.claim, '系统繁忙')
  await receiver.tap('立即领取')
  expect(receiver.has('系统繁忙')).toBe(true)
  mall.loseReply(familyCardApi.claim)
  await receiver.tap('立即领取')
  expect(receiver.route).toBe(daughters)
  expect(receiver.text).toContain('黄金会员年卡 9 折 赠送人: 林小满 ID:101')
  expect(receiver.has('回收亲友卡')).toBe(false)

  const again = await openApp(daughters, { as: 'shopper', mall })
  await again.tap('回收亲友卡')
  await again.tap('确定')
  expect(again.text).not.toContain('黄金会员年卡')
  await again.open(mothers)
  expect(again.text).toContain('黄金会员年卡')
})

it('shares nothing when the mall refuses', async () => {
  const app = await openApp(mothers, { as: 'shopper' })
  app.mall.refuseNext(familyCardApi.share, '该卡暂不能赠送')
  await app.tap('赠送亲友')
  await app.tap('我选好了')
  expect(app.text).toContain('该卡暂不能赠送')
  expect(app.has('复制链接')).toBe(false)
})

it('shows what a card has saved, month by month', async () => {
  const app = await openApp('/plugins2/MembersCard/usage_list/usage_list?id=21', { as: 'shopper' })
  expect(app.text).toMatch(/规格：默认 折扣：￥20.85 .* 实付金额: ￥118.15/)
  await app.tap('全部月份')
  await app.tap('确认')
  expect(app.text).toContain('暂无使用记录')
})
