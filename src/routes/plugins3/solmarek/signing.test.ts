/*
 * Takes a person through the login and the signing form up to the notice about the contract. The
 * first application that is sent comes back for want of the company's fields; the attempts after
 * it are stopped on the page until those fields are right.
 */
import { expect, it } from 'vitest'
import { typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { wageEarner } from '@/utils/session/backOffices'
import { solmarekApi } from './api'

const signingPage = '/plugins3/solmarek/signingProcess'

it('asks for a login, then for what the company has to tell, and shows that the contract is on its way', async () => {
  const app = await openApp('/', { as: 'shopper' })
  await app.open(signingPage)
  expect(app.route).toBe('/pages/userWages/login')
  await typeCode(app)
  // The code has counted, whoever the mall says it is.
  app.mall.lose(wageEarner.session.load)
  await app.tap('登录')
  expect([app.route, app.text]).toEqual([signingPage, expect.stringContaining('青禾合伙人服务合同')])

  await app.type('真实姓名', '林小满')
  await app.type('手机号', '13800000001')
  await typeCode(app)
  await app.tap('确认提交')
  expect(app.text).toContain('请同意协议后提交')
  await app.tap('阅读并同意')
  await app.tap('确认提交')
  expect(app.text).toContain('请补充企业信息')

  // 21 characters are one too many. The code below is wrong as well, but the name's message comes
  // up first.
  await app.type('企业名称', '满'.repeat(21))
  // Has the required 18 characters, but lower-case letters fail the check too.
  await app.type('企业信用代码', '91330106ma2h00000x')
  await app.type('企业法人', '林小满')
  // Exactly at the limit of 30, so it passes.
  await app.type('法人联系方式', '1'.repeat(30))
  await app.tap('确认提交')
  expect(app.text).toContain('企业名称不能超过20个字符')
  await app.type('企业名称', '满'.repeat(20))
  await app.tap('确认提交')
  expect(app.text).toContain('企业信用代码必须为18位')
  await app.type('企业信用代码', '91330106MA2H00000X')
  await app.tap('确认提交')
  expect(app.text).toContain('请上传营业执照')
  await addPicture(app, 'licence.png')
  await app.tap('确认提交')
  expect(app.text).toContain('合同将发送到您的手机 138****0001 请注意查收！')

  await app.open(signingPage, { sign_status: '2' })
  expect(app.has('确认提交')).toBe(true)
  // Only two attempts reached the mall: the one without company fields and the complete one.
  expect(app.mall.callsOf(solmarekApi.apply)).toHaveLength(2)
})
