import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { operationCenterApi } from './api'

const folder = '/plugins3/OperationCenter'

it('names the amounts of a centre as the mall does', async () => {
  answer(operationCenterApi.info, () => ({
    avatar_url: '',
    nickname: '周启航',
    user_id: 77,
    level_name: '一级中心',
    income: { total_income: '总收益', today_income: '今日' },
    total_income: '8.00',
  }))
  answer(operationCenterApi.incomes, () => ({ list: [] }))
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  expect(app.text).toMatch(/一级中心 总收益 8.00元 今日 元 暂无数据/)
})

it('leads from the closed centre to an application, which opens it', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/index`)
  await app.tap('去申请')
  expect(app.text).toContain('驳回原因：请上传清晰的营业执照')
  // A mall whose stores answer nothing asks for no licence.
  app.mall.lose(addonCalls.Store.storeRecruit)
  await app.tap('重新提交')
  await app.type('中心名称', '文三路运营中心')
  await app.doubleTap('提交')
  const calls = app.mall.callsOf(operationCenterApi.apply)
  expect(calls).toHaveLength(1)
  expect(calls[0]?.query).toMatchObject({
    id: expect.any(Number),
    center_name: '文三路运营中心',
    place: { latitude: 30.2797 },
  })
  expect(app.text).toContain('审核中')
  await app.wait(60_000)
  await app.open(`${folder}/apply`)
  await app.tap('进入运营中心')
  expect([app.route, app.has('累计收益')]).toEqual([`${folder}/index`, true])
})

it.each([[null], [{}]])('asks who has never applied, of whom the mall says %j', async (standing) => {
  answer(operationCenterApi.standing, () => standing as never)
  const app = await openApp(`${folder}/apply`, { as: 'newcomer' })
  expect([app.has('审核中'), app.has('提交')]).toEqual([false, true])
})

it('lets who belongs to no centre choose one on the way to an order', async () => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('OperationCenter')
  const app = await openApp('/plugins/pages/goods/detail?proId=3', { as: 'shopper', mall })
  await app.tap('立即购买')
  await app.tap('100g 罐装')
  await app.tap('立即购买')
  await app.tap('提交订单')
  expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(0)
  await app.tap('您还没有选择运营中心！ 去选择')
  await app.tap('选择')
  await app.wait(1000)
  expect([app.route, app.has('您还没有选择运营中心！ 去选择')]).toEqual([
    '/plugins/pages/order/submit',
    false,
  ])
  await app.tap('提交订单')
  expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(1)
})
