import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { AuditStatus, channelStoreApi, type ChannelStoreStanding } from './api'
import { applicationOf, fieldsOf, formOf } from './applicationForm'

const folder = '/customAddons1/ChannelStoreSupplement'

it('lists what is settled or not by the figures that stand for it, and by no other', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  const lists = () => app.mall.callsOf(channelStoreApi.subsidies).map(({ query }) => query.status)
  await app.tap('昨日收益(元)')
  await app.tap('总收益(元)')
  expect(lists()).toEqual(['1'])
  await app.tap('已结算(元)')
  expect(lists()).toEqual(['1', '2'])
})

it.each([
  [1, false],
  ['1', false],
  [0, true],
  [undefined, true],
])('with the state %j of the store offers to apply: %s', async (check_status, isOffered) => {
  const centre = { frozen_price: 0, total_price: 0, yesterday_price: 0, total_income: 0 }
  answer(channelStoreApi.centre, () => ({ ...centre, check_status: check_status as number }))
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  expect(app.has('渠道店补申请')).toBe(isOffered)
})

it('lets who was refused send the same papers again, and earns once they are approved', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  await app.tap('渠道店补申请')
  expect(app.text).toContain('营业执照照片不清晰')
  await app.tap('重新填写')
  await app.type('联系人', '周远')
  await app.doubleTap('提交')
  expect(app.mall.callsOf(channelStoreApi.apply).map(({ query }) => query)).toEqual([
    expect.objectContaining({
      contact: '周远',
      hours: '09:00~21:00',
      regionAddress: '浙江省杭州市西湖区文三路478号',
      latitude: 30.2797,
      id_card_back: '/static/addons/RealAuth/reverse_crad.png',
    }),
  ])
  expect(app.text).toContain('资料已提交')
  await app.tap('确认')
  expect([app.route, app.has('渠道店补申请')]).toEqual([`${folder}/index`, true])
  await app.wait(60_000)
  await app.pullDown()
  expect(app.has('渠道店补申请')).toBe(false)
})

const standing: ChannelStoreStanding = {
  auditStatus: AuditStatus.none,
  is_manual_address: 0,
  formItems: [
    { key: 'regionAddress', label: '经营地区', placeholder: '请选择', type: 'text' },
    { key: 'floor', label: '楼层', placeholder: '请输入', type: 'number' },
    { key: 'shop_no', label: '店铺编号', placeholder: '', type: 'text', disabled: true },
  ],
}
const place = { name: '', address: '西湖区', latitude: 1, longitude: 2 }

it.each([
  [0, null, ['regionAddress']],
  [0, place, ['regionAddress', 'floor', 'shop_no']],
  [1, null, ['region', 'detail']],
])('with is_manual_address %i and the place %j asks for %j', (is_manual_address, regionAddress, names) => {
  const asked = { ...standing, is_manual_address }
  const fields = fieldsOf({ ...formOf(asked), regionAddress }, asked).map(({ name }) => name)
  expect(fields).toEqual(['idCard', ...names, 'business_license', 'door_photo'])
})

it('asks for the papers where the mall has put no rows on the form', async () => {
  answer(channelStoreApi.standing, () => ({ auditStatus: AuditStatus.none, is_manual_address: 1 }))
  const app = await openApp(`${folder}/apply`, { as: 'shopper' })
  expect(app.has('经营详细地址')).toBe(true)
})

it.each([
  ['nobody', 3, false],
  ['whoever may apply anew', AuditStatus.none, true],
])('asks %s for papers that were sent before, in state %i', async (_, auditStatus, isAsked) => {
  const application = { id_card_front: '1.png', id_card_back: '', business_license: '', door_photo: '' }
  answer(channelStoreApi.standing, () => ({ ...standing, auditStatus, application }))
  const app = await openApp(`${folder}/apply`, { as: 'shopper' })
  expect([app.has('暂无审核结果'), app.has('提交')]).toEqual([!isAsked, isAsked])
})

it('sends a picked region by its names, and begins another try with them', () => {
  const region = { province: '浙江省', city: '杭州市', district: '西湖区' }
  const ids = { province_id: 1, city_id: 2, district_id: 3, detail: '' }
  const sent = applicationOf({ ...formOf(standing), region: { ...region, ...ids }, detail: '1 层' }, standing)
  expect(sent).toMatchObject({ ...region, detail: '1 层' })
  expect(formOf({ ...standing, application: sent })).toMatchObject({ region, detail: '1 层' })
})

it('sends no coordinates for a place that was stored without them', () => {
  const application = { ...applicationOf(formOf(standing), standing), regionAddress: '文三路478号' }
  const sent = applicationOf(formOf({ ...standing, application }), standing)
  expect([sent.regionAddress, sent.latitude, sent.longitude]).toEqual(['文三路478号', undefined, undefined])
})

it('says that nobody can apply where the mall hides its special pages', async () => {
  const mall = new Mall()
  mall.of(mallConfig).is_hidden_special_info = 1
  const app = await openApp(`${folder}/apply`, { as: 'shopper', mall })
  expect(app.has('营业执照')).toBe(false)
  await app.tap('提交')
  expect(app.text).toContain('当前暂不支持在线申请')
  expect(mall.callsOf(channelStoreApi.apply)).toEqual([])
})
