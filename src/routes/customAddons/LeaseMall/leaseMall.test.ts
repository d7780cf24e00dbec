import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { leaseApi } from '@/editions/lease/leaseApi'
import { leaseMallApi } from './api'

const folder = '/customAddons/LeaseMall'

it('gives a right to take part with one order and takes it with the next; whoever invited the buyer earns', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('购买')
  await app.tap('去支付')
  await app.tap('参与')
  await payFromBalance(app)
  expect(app.route).toBe(`${folder}/activity`)
  expect(app.text).toContain('当前购买次数： 2 次')

  await app.tap('购买', 1)
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.route).toBe(`${folder}/my`)
  expect(app.text).toContain('当前次数 1')
  await app.tap('未结算', 1)
  expect(app.text).toMatch(/未结算 订单编号 \S+ .*?扣减次数 1 订单编号 \S+ .*?赠送次数 1/)
  const [, takenBy] = /订单编号 (\S+)/.exec(app.text) ?? []
  await app.tap('使用明细')
  expect(app.text).toContain(`使用明细 订单编号 ${takenBy} `)
  expect(app.text).not.toContain('赠送次数')

  const inviter = await openApp('/customAddons/Lease/index?tabIndex=1', { as: 'promoter', mall: app.mall })
  expect(inviter.text).toMatch(new RegExp(`林小满 ID：101 下单时间 \\S+ \\S+ 订单编号 ${takenBy} `))
})

it.each([
  [{ num: 0 }, '0', true],
  [{ num: 3 }, '3', false],
  [{}, '0', false],
])(
  'a member whose account says %j holds %s rights, and is advised to get some: %s',
  async (account, shown, advised) => {
    answer(leaseApi.account, () => account)
    const app = await openApp(`${folder}/activity`, { as: 'shopper' })
    expect(app.text).toContain(`当前购买次数： ${shown} 次`)
    expect(app.has('暂无参与权益，请前往选购页购物参与')).toBe(advised)
  },
)

it('closes when the mall refuses its pictures', async () => {
  answer(leaseMallApi.carousel, () => refuse('租赁商城已关闭'))
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/index`)
  expect(app.text).toContain('租赁商城已关闭')
  await app.wait(2000)
  expect(app.route).toBe('/pages/user/index')
})
