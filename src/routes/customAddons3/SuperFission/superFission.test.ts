import { expect, it } from 'vitest'
import { blockApi } from '@/decorate/blocks/api'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { superFissionApi } from './api'

const detail = '/customAddons3/SuperFission/goodDetail?proId=30&marketing_type=SuperFission'
const noGo = '您暂未获得活动参与资格'

it('sells at the add-on’s price, and leads to the order that was left unpaid', async () => {
  const app = await openApp(detail, { as: 'shopper' })
  await app.tap('立即购买')
  await app.tap('立即购买')
  expect([app.route, app.query?.key]).toEqual(['/customAddons3/SuperFission/submit', 'SuperFission'])
  await app.tap('提交订单')
  await app.tap('关闭')
  await app.tap('离开')
  expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '1' }])
  expect(app.mall.callsOf(superFissionApi.order.create)).toHaveLength(1)
  expect(app.mall.callsOf(mallApi.order.preview)).toHaveLength(0)

  await app.open(detail)
  expect(app.text).toContain(noGo)
  await app.tap('立即购买')
  expect(app.has('数量')).toBe(false)
  await app.tap('分享')
  await app.tap('复制链接')
  expect(app.mall.callsOf(blockApi.countFissionShare)).toHaveLength(1)
  await app.tap('立即购买')
  expect(app.has('数量')).toBe(true)
})

it('asks for the login before it says that somebody may not take part', async () => {
  const { detail: call } = superFissionApi
  const app = await openApp('/pages/menu/index')
  const goods = await app.mall.handle({ method: 'GET', url: `${call.url}?goods_id=30`, headers: {} })
  answer(call, () => ({ ...JSON.parse(goods).data, activity_num: 0 }))
  await app.open(detail)
  await app.wait(4000)
  await app.tap('立即购买')
  expect(app.text).not.toContain(noGo)
  await logIn(app, '13800000002')
  expect(app.text).toContain(noGo)
})

it('shares a card’s goods although the share can’t be counted, and itself without counting', async () => {
  const app = await openApp('/customAddons3/SuperFission/index', { as: 'shopper' })
  await app.tap('分享')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain('/customAddons3/SuperFission/index?')
  expect(app.mall.callsOf(blockApi.countFissionShare)).toHaveLength(0)

  app.mall.lose(blockApi.countFissionShare)
  await app.tap('立即分享')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain('/customAddons3/SuperFission/goodDetail?')
})

it('keeps what a shared link was about', async () => {
  await openApp(`${detail}&pid=77&mtaShareFlag=1`)
  expect([localStorage.getItem('source'), localStorage.getItem('item_id')]).toEqual(['70', '30'])
})
