import { expect, it } from 'vitest'
import { typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { entryApi } from '../../api'

const login = '/customDesigns/Tovimar/doctorSide/login'
const page = '/customDesigns/Tovimar/clientSide/enterApply/index'

it('tells an institution that it was refused, and sends what it had said once more', async () => {
  const app = await openApp(login, { as: 'promoter' })
  await app.tap('还不是机构？去入驻>')
  expect(app.text).toMatch(/基本信息 完成.*审核不通过 重新提交/)
  await app.tap('重新提交')
  expect(app.text).toContain('西湖区')
  await app.type('机构名称', '安和堂')
  await typeCode(app)
  await app.tap('提交')
  expect(app.mall.callsOf(entryApi.apply)[0]?.query).toMatchObject({
    id: 1,
    store_name: '安和堂',
    c_id: 1,
    district: '西湖区',
    district_id: 10_101,
    latitude: '30.2861',
    shop_mobile: '13800000003',
    medical_license_images: ['/static/certificate/medical.svg'],
  })
  expect(app.has('审核中')).toBe(true)
})

it('tells who may not apply why, and leads back', async () => {
  const app = await openApp(login, { as: 'shopper' })
  app.mall.refuseNext(entryApi.state, '暂未开放机构入驻')
  await app.tap('还不是机构？去入驻>')
  expect([app.route, app.has('暂未开放机构入驻')]).toEqual([page, true])
  await app.tap('确定')
  expect(app.route).toBe(login)
})
