import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'
import { realProofApi } from './api'

async function addPicture(app: OpenApp) {
  document.querySelector<HTMLElement>('.page:not([hidden]) .tile.add')?.click()
  await app.settle()
  chooseFiles(new File(['card'], 'card.png', { type: 'image/png' }))
  await app.settle()
}

it('proves a person, then their company, and shows how far each has come', async () => {
  const app = await openApp('/', { as: 'shopper' })
  await app.open('/plugins/pages/settings/setting')
  await app.wait(500)
  await app.tap('实名认证')
  await app.type('真实姓名', '林小满')
  await app.type('身份证号', '33010619920514002')
  await app.tap('提交')
  expect(app.text).toContain('请输入正确的身份证号')
  await app.type('身份证号', '330106199205140028')
  await addPicture(app)
  await addPicture(app)
  await app.tap('提交')
  expect(app.text).toContain('已认证 真实姓名 林小满 身份证号 3301**********0028')
  await app.tap('返回')
  expect(app.route).toBe('/plugins/pages/settings/setting')

  await app.open('/plugins2/RealProof/enterprise_authentication')
  expect(app.text).toContain('已认证')
  await app.open('/plugins2/RealProof/enterprise_authentication', { enterprise_upgrade: 1 })
  await app.type('企业名称', '杭州小满食品有限公司')
  await app.type('统一社会信用代码', '91330106ma2h00000x')
  await app.type('法人姓名', '林小满')
  await app.type('法人身份证号', '330106199205140028')
  await addPicture(app)
  await app.tap('提交')
  expect([app.route, app.text]).toEqual([
    '/plugins2/RealProof/authentication_details',
    expect.stringContaining('审核中'),
  ])
  const [company] = app.mall.callsOf(realProofApi.proveCompany)
  expect(company?.query.credit_code).toBe('91330106MA2H00000X')
})
