import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { answer, refuse } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { leaderApplications } from '@mall/stock/shops/communityPoint'
import { typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { leaderApi, type LeaderRecord } from './api'

const landing = '/plugins2/CommunityPurchase/index'
const form = '/plugins2/CommunityPurchase/storeRecruit'
const question = '检测到您的申请提交记录，确认跳转？'
const reviewMs = 60_000

const applied = {
  id: 0,
  store_name: '桂香里自提点',
  c_id: 1,
  storetype: '茶馆',
  logo_img: '/a.png',
  license_img: '',
  address: '平江路88号',
  longitude: '120.6',
  latitude: '31.3',
  detail_address: '',
  store_desc: '',
  shop_owner: '林小满',
  shop_mobile: '13900000009',
  vcode: '1',
  store_background: '',
}

it('takes applications of who has agreed, and asks later whether to see what became of them', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open(landing)
  await app.tap('申请成为团长')
  expect([app.route, app.has('请勾选服务协议')]).toEqual([landing, true])
  await app.tap('《服务协议》')
  expect(app.text).toContain('佣金在订单核销后结算')
  await app.back()
  await app.tap('我已阅读并同意')
  await app.tap('申请成为团长')
  expect([app.route, app.has('自提点名称')]).toEqual([form, true])

  const { user_id } = demoPeople.shopper
  const applications = app.mall.of(leaderApplications)
  applications.apply(user_id, applied)
  applications.refuse(user_id, '照片不清晰')
  await app.back()
  expect([app.route, app.has(question)]).toEqual([landing, true])
  await app.tap('确定')
  expect(app.text).toContain('驳回原因：照片不清晰')
  await app.tap('重新提交')
  await app.tap('下一步')
  await typeCode(app)
  await app.tap('提交')
  expect(app.mall.callsOf(leaderApi.submit)[0]?.query).toMatchObject({
    store_name: '桂香里自提点',
    latitude: '31.3',
  })
  expect(app.text).toContain('审核中')
  await app.wait(reviewMs)
  await app.open(form)
  await app.tap('进入团长中心')
  expect(app.text).toMatch(/待自提订单 0 .*桂香里自提点 13900000009/)
  await app.open('/plugins2/CommunityUser/goodsManage', { tabIndex: 2 })
  await app.tap('参与团购')
  await app.tap('100g 罐装')
  await app.tap('参与团购')
  await app.open('/plugins2/CommunityUser/comList', { tabIndex: 2 })
  expect(app.has('待发货 1')).toBe(true)

  await app.open(landing)
  await app.tap('取消')
  expect(app.route).toBe('/pages/user/index')
})

it('asks nobody to buy something first whose mall doesn’t', async () => {
  answer(leaderApi.offer, () => ({ recruit_content: '把自提点开在您家门口' }))
  const app = await openApp(landing, { as: 'shopper' })
  expect([app.has('把自提点开在您家门口'), app.has('入驻条件')]).toEqual([true, false])
})

it('asks for the category of stores, and takes applications also where the mall has none', async () => {
  let app = await openApp(form, { as: 'shopper' })
  expect([app.has('自提点名称'), app.has('自提点分类')]).toEqual([true, true])
  answer(addonCalls.Store.storeRecruit, () => refuse('未开通门店'))
  app = await openApp(form, { as: 'shopper' })
  expect([app.has('自提点名称'), app.has('自提点分类')]).toEqual([true, false])
})

it.each<[LeaderRecord | null, boolean]>([
  [null, false],
  [{ apply_status: 0 }, false],
  [{ apply_status: 1 }, true],
  [{}, false],
  [[] as LeaderRecord, false],
  [{ apply_status: '0' }, true],
])('knows from %j whether somebody has applied: %s', async (record, hasApplied) => {
  answer(leaderApi.detail, () => record)
  let app = await openApp(landing, { as: 'shopper' })
  expect([app.has(question), app.has('申请成为团长')]).toEqual([hasApplied, !hasApplied])
  app = await openApp(form, { as: 'shopper' })
  expect(app.has('审核中')).toBe(record?.apply_status === 1)
})
