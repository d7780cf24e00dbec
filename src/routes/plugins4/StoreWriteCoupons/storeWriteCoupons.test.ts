import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { storeWriteCouponApi } from './api'

it('shows the code for the counter, gives uses to a friend and remembers whom', async () => {
  const app = await openApp('/plugins4/StoreWriteCoupons/use_coupons?id=1', { as: 'shopper' })
  expect(app.text).toContain('8800001 有效期：')
  await app.tap('赠送好友')
  expect(app.text).toContain('此核销券6张')
  await app.type('请输入好友ID', String(demoPeople.newcomer.user_id))
  await app.wait(500)
  await app.type('请输入数量', '6')
  await app.tap('确认')
  expect(app.text).toContain('6张 将转给 新朋友（ID：102）')
  await app.tap('确定')
  expect(app.text).toContain('此核销券0张')
  await app.back()
  await app.tap('查看详情')
  expect(app.text).toMatch(/数量： 10 已使用： 10 .* 新朋友 ID：102 6 赠送数 0 使用数/)
})

it('has no code to show where the coupon has none', async () => {
  answer(storeWriteCouponApi.poster, () => ({
    id: 1,
    name: '护理券',
    store_name: '护理馆',
    num: 1,
    used_num: 0,
    start_at: '2027-01-01',
    end_at: '2027-02-01',
    style_pic_url: '',
  }))
  const app = await openApp('/plugins4/StoreWriteCoupons/use_coupons?id=1', { as: 'shopper' })
  expect(app.text).toContain('护理馆 有效期：2027-01-01至2027-02-01')
})
