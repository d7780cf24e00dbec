import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { EntryMode, type StoreRecruitment } from '@/utils/api/records/recruitment'
import { answer, refuse } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { storeApplications } from '@mall/stock/people/storeApplications'
import { typeCode } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { recruitApi, storeApplicationApi } from './recruitApi'

const reviewMs = 60_000

async function describeStore(app: OpenApp) {
  await app.type('门店名称', '小满茶铺')
  await app.tap('门店分类')
  await app.tap('确认')
  await addPicture(app, 'logo.png')
}

async function signApplication(app: OpenApp) {
  await app.type('联系人', '林小满')
  await app.type('手机号', '13900000009')
  await typeCode(app)
}

it('leads from the mall’s offer to a store with a back office of its own', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open('/plugins2/Store/index')
  await app.tap('申请入驻')
  expect(app.text).toContain('请勾选服务协议')
  await app.tap('《服务协议》')
  expect(app.text).toContain('平台按约定比例分账')
  await app.back()
  await app.tap('我已阅读并同意')
  await app.tap('申请入驻')

  await describeStore(app)
  // Who leaves the map without a place gives the one where they are.
  await app.tap('请在地图上选择')
  await app.tap('取消')
  expect(app.route).toBe('/plugins2/Store/store/location')
  await app.tap('在地图上选择')
  await app.tap('西溪湿地')
  await app.tap('下一步')
  expect(app.text).toContain('请输入让利比例')
  await app.type('让利比例', '0')
  await app.tap('下一步')
  expect(app.has('获取验证码')).toBe(false)
  await app.type('让利比例', '5')
  await app.tap('下一步')

  await signApplication(app)
  app.mall.refuseNext(storeApplicationApi.enterApply, '店名已被使用')
  await app.tap('提交')
  expect([app.has('店名已被使用'), app.text.includes('林小满')]).toEqual([true, true])
  await app.doubleTap('提交')
  expect(app.mall.callsOf(storeApplicationApi.enterApply)).toHaveLength(2)
  expect(app.mall.callsOf(storeApplicationApi.enterApply)[1]?.query).toMatchObject({
    id: 0,
    store_name: '小满茶铺',
    storetype: '茶馆',
    shop_mobile: '13900000009',
    latitude: expect.stringMatching(/^30\./),
    new_rate: '5',
    store_service_ratio: 10,
  })
  expect(app.text).toContain('审核中')

  // The way back doesn't end here again.
  await app.back()
  expect([app.route, app.has('我已阅读并同意')]).toEqual(['/plugins2/Store/index', false])
  await app.back()
  expect(app.route).toBe('/plugins7/AboutUs/index')

  await app.wait(reviewMs)
  await app.open('/plugins2/Store/index')
  expect([app.route, app.has('开通成功')]).toEqual(['/plugins2/Store/storeRecruit', true])
  expect(app.text).toContain('登录账号 13900000009')
  expect(app.text).not.toContain('密码')
  await app.back()
  expect(app.route).toBe('/plugins7/AboutUs/index')

  await app.open('/plugins2/Store/admin/store')
  await app.type('商家账号', '13900000009')
  await app.type('登录密码', 'demo1234')
  await app.tap('登录')
  expect([app.route, app.has('小满茶铺')]).toEqual(['/plugins2/Store/admin/store', true])
})

it('opens a refused application for another try, and tells the mall which one it is', async () => {
  const app = await openApp('/plugins2/Store/storeRecruit', { as: 'shopper' })
  const { user_id } = demoPeople.shopper
  const sent = {
    id: 7,
    store_name: '旧茶铺',
    c_id: 2,
    storetype: '生活馆',
    logo_img: '/a.png',
    new_rate: '5',
    address: '文三路478号',
    longitude: '120.1',
    latitude: '30.2',
    detail_address: '',
    store_desc: '',
    shop_owner: '林小满',
    shop_mobile: '13900000009',
    vcode: '1',
    store_service_ratio: 8,
    license_img: '',
    store_background: '',
  }
  app.mall.of(storeApplications).apply(user_id, sent)
  app.mall.of(storeApplications).refuse(user_id, '照片不清晰')
  await app.open('/plugins2/Store/storeRecruit')
  expect(app.text).toContain('驳回原因：照片不清晰')
  await app.tap('重新提交')
  expect(app.text).toContain('文三路478号')
  await app.tap('下一步')
  await signApplication(app)
  await app.tap('提交')
  expect(app.mall.callsOf(storeApplicationApi.enterApply)[0]?.query).toMatchObject({
    ...sent,
    vcode: expect.any(String),
  })
  expect(app.has('审核中')).toBe(true)
})

it('takes who has bought one of the goods that the mall names', async () => {
  const app = await openApp('/plugins2/Store/index', { as: 'newcomer' })
  await app.tap('我已阅读并同意')
  await app.tap('申请入驻')
  expect(app.text).toContain('您还未达到申请条件')
  await app.tap('去购买')
  await app.tap('购买')
  expect([app.route, app.query]).toEqual([
    '/plugins/pages/goods/detail',
    { proId: '3', marketing_type: 'Store', params: '{"marketing_type":"Store"}' },
  ])
})

const offer = (settings: Partial<StoreRecruitment['settings']>): StoreRecruitment => ({
  apply_step: 0,
  settings: { recruit_content: '开店', mode: EntryMode.described, is_can_enter: 0, ...settings },
  categorys: [],
  max_platform_ratio: 10,
})

it.each([
  ['asks for', [{ id: 1, name: '茶馆' }]],
  ['leaves out', undefined],
])(
  '%s the category, which the offer doesn’t list, as the stores’ own kinds are told or not',
  async (_, kinds) => {
    answer(addonCalls.Store.storeRecruit, () => offer({ is_can_enter: 1 }))
    answer(addonCalls.Store.storeType, () => kinds ?? refuse('未开启'))
    const app = await openApp('/plugins2/Store/storeRecruit', { as: 'newcomer' })
    expect([app.has('门店名称'), app.has('门店分类')]).toEqual([true, Boolean(kinds)])
  },
)

it.each([
  [1, '/plugins2/Store/store/storeindex'],
  [2, '/plugins7/StoreEntryLimit/index'],
  [3, undefined],
])('leads to where a condition of the mall’s own is met: %i', async (url_type, page) => {
  answer(addonCalls.Store.storeRecruit, () => offer({ mode_3: { text: '到店消费满100元', url_type } }))
  const app = await openApp('/plugins2/Store/index', { as: 'shopper' })
  expect([app.has('到店消费满100元'), app.has('去购买')]).toEqual([true, Boolean(page)])
  if (page) await app.tap('去购买')
  expect(app.route).toBe(page ?? '/plugins2/Store/index')
})

it('asks to agree to whom one will belong, and shows nothing of it before companies have proven themselves', async () => {
  let isBound = false
  answer(addonCalls.Store.storeRecruit, () =>
    offer({ mode_3: { text: '', is_agree: isBound ? 0 : 1, recommend_user: { text: '您将绑定周启航' } } }),
  )
  answer(recruitApi.bindRelation, () => {
    isBound = true
    return null
  })
  const app = await openApp('/plugins2/Store/index', { as: 'shopper' })
  app.mall.refuseNext(recruitApi.bindRelation, '推荐人不存在')
  await app.tap('同意')
  expect([app.has('推荐人不存在'), app.has('您将绑定周启航')]).toEqual([true, true])
  await app.tap('同意')
  expect(app.has('您将绑定周启航')).toBe(false)

  answer(addonCalls.Store.storeRecruit, () => refuse('请先认证', -201))
  await app.open('/plugins2/Store/index')
  expect([app.has('请进行企业认证'), app.has('申请入驻')]).toEqual([true, false])
})
