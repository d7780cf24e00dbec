import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { shopEntryApi } from './applicationApi'

it('lets a shop apply that has agreed, and once more after a refusal', async () => {
  const app = await openApp('/customDesigns/Pelindor/shopEnter', { as: 'promoter' })
  await app.tap('申请入驻', 1)
  expect(app.text).toContain('请勾选服务协议')
  await app.tap('我已阅读并同意')
  await app.tap('申请入驻', 1)
  expect(app.text).toContain('营业执照照片不清晰')

  await app.tap('重新提交')
  await app.type('小店名称', '')
  await app.tap('提交')
  expect(app.text).toContain('请输入小店名称')
  await app.type('小店名称', '启航小店')
  await app.tap('提交')
  await app.wait(1000)
  expect(app.text).toContain('审核中')
  expect(app.mall.callsOf(shopEntryApi.apply).map(({ query }) => query)).toMatchObject([
    { store_name: '启航小店', district_id: '10101', longitude: '120.1302', address: '文二路218号' },
  ])
})

it('offers no other try for an application in a state that it doesn’t know', async () => {
  answer(shopEntryApi.state, () => ({ store: { check_status: 7 } }))
  const app = await openApp('/customDesigns/Pelindor/shopApply', { as: 'shopper' })
  expect([app.has('暂无审核结果'), app.has('小店名称')]).toEqual([true, false])
})
