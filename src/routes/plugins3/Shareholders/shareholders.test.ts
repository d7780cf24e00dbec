import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { shareholderRecruitApi } from '../ShareholderRecruit/api'

it('takes applications of who holds no share, and opens the centre to the new shareholder', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open('/plugins3/Shareholders/index')
  await app.tap('去申请')
  await app.type('姓名', '新朋友')
  await app.type('手机号', '123')
  await app.tap('提交')
  expect(app.text).toContain('请输入正确的手机号')
  await app.type('手机号', '13800000002')
  await app.doubleTap('提交')
  expect(app.mall.callsOf(shareholderRecruitApi.apply)).toHaveLength(1)
  expect(app.text).toContain('审核中')
  await app.wait(60_000)
  await app.open('/plugins3/ShareholderRecruit/index')
  await app.tap('进入股东中心')
  expect(app.text).toContain('累计奖励 0.00元')
})
