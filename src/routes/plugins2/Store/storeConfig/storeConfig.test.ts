import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { storeConfigApi } from './api'

it('leads to the tab on which something is missing, and shows the store as it was saved', async () => {
  const app = await openApp('/plugins2/Store/admin/store', { as: 'shopper', staff: 'store' })
  await app.tap('商家配置')
  await app.type('店铺名称', '')
  await app.tap('营业信息')
  await app.tap('保存')
  expect([app.has('请输入店铺名称'), app.has('联系人')]).toEqual([true, true])
  await app.type('店铺名称', '文三路茶馆')
  await app.tap('营业信息')
  const [regions] = app.mall.callsOf(mallApi.user.addressInfo)
  expect(regions?.headers).toHaveProperty('x-access-store-token')
  await app.tap('隐藏联系电话', 1)
  await app.tap('保存')
  expect(app.mall.callsOf(storeConfigApi.save)[0]?.query).toMatchObject({
    store_name: '文三路茶馆',
    business_time_start: '09:00',
    business_time_end: '21:00',
    address: '浙江省杭州市西湖区文三路478号',
    is_hide_phone: 1,
  })
  await app.wait(1500)
  expect(app.route).toBe('/plugins2/Store/admin/store')
  await app.reload()
  expect(app.text).toContain('文三路茶馆')
})

it('leaves as they are the settings that the mall has left out, or a colleague has changed', async () => {
  let shop_owner = '林小满'
  answer(storeConfigApi.load, () => ({
    config: {
      logo_img: '/static/store/1.svg',
      store_name: '文三路茶馆',
      shop_owner,
      business_time_start: '09:00',
      business_time_end: '21:00',
      region: {
        province: '浙江省',
        province_id: 1,
        city: '杭州市',
        city_id: 2,
        district: '西湖区',
        district_id: 3,
        detail: '',
      },
      address: '文三路478号',
      latitude: 30.27,
      longitude: 120.12,
    },
  }))
  const app = await openApp('/plugins2/Store/storeConfig/storeConfig', { as: 'shopper', staff: 'store' })
  await app.type('店铺名称', '文三路茶室')
  shop_owner = '周启航'
  await app.tap('保存')
  const [call] = app.mall.callsOf(storeConfigApi.save)
  expect(call?.query).toMatchObject({ store_name: '文三路茶室', shop_owner })
  for (const unknown of ['is_hide_phone', 'store_desc', 'bannar_pic', 'store_style'])
    expect(call?.query).not.toHaveProperty(unknown)
})

it('takes no share that the mall doesn’t allow', async () => {
  const app = await openApp('/plugins2/Store/admin/surrenderSetting', { as: 'shopper', staff: 'store' })
  await app.type('编辑让利比例', '2')
  await app.tap('提交')
  expect(app.text).toContain('让利比例应在3%至20%之间')
  await app.type('编辑让利比例', '8.5')
  await app.tap('提交')
  await app.wait(1500)
  await app.open('/plugins2/Store/admin/surrenderSetting')
  expect(app.text).toMatch(/当前让利比例 8.5/)
})
