import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { digitalApi, releaseApi } from '../api'

it('lists what a friend has brought also where the mall writes "no order" as an empty list', async () => {
  const user = { id: 204, nickname: '橘子汽水', avatar_url: '' }
  const release = { created_at: 0, status: 1, status_msg: '释放中', frozen_num: '5', frozen_num_name: '冻结' }
  const list = [{ ...release, order: [], user, desc: '首次购物' }]
  answer(releaseApi.records, () => ({ list }) as never)
  const app = await openApp('/plugins3/ContributionRelease/currency/digitalList', { as: 'shopper' })
  expect(app.text).toMatch(/释放中 橘子汽水 ID：204 5 冻结 .*说明：首次购物/)
})

it('shows an account without coins as 0.00', async () => {
  answer(digitalApi.account, () => ({ name: '数字币', digital: '0', forwarding_charge: '' }))
  const app = await openApp('/plugins3/ContributionRelease/currency/transmit', { as: 'shopper' })
  expect(app.text).toContain('当前数字币 0.00')
})
