import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'

it('asks for who has invited to subsidised goods, and adds to what was paid for them', async () => {
  const app = await openApp('/plugins3/AgriculturalSubsidies/SubsidyCenter/index', { as: 'shopper' })
  expect(app.text).toContain('暂无补贴')
  await app.open('/plugins/pages/order/submit', {
    type: 'buy_now',
    params: JSON.stringify({ goods_id: 35, num: 2 }),
    goods_ids: '[35]',
  })
  await app.type('邀请人ID', '77')
  await app.type('邀请人手机号', '13800000003')
  await app.tap('提交订单')
  expect(app.mall.callsOf(mallApi.order.create)[0]?.query).toMatchObject({
    data: { subsidy_info: { model_id: '77', model_phone: '13800000003' } },
  })
  await payFromBalance(app, '132.82')
  await app.open('/plugins3/AgriculturalSubsidies/SubsidyCenter/index')
  expect(app.text).toMatch(/累计补贴 6\.64元 .*商品金额 132\.82元 补贴比例 5%/)
})

it('asks nobody else for that', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open('/plugins/pages/order/submit', {
    type: 'buy_now',
    params: JSON.stringify({ goods_id: 3, num: 1 }),
    goods_ids: '[3]',
  })
  expect([app.has('提交订单'), app.has('邀请人ID')]).toEqual([true, false])
})
