import { expect, it } from 'vitest'
import { onAppEvent } from '@/utils/page/eventHub'
import { pastruneApi } from '@/routes/customAddons2/Pastrune/api'
import { signingResultApi } from '@/routes/customAddons2/Wrenfold/api'
import { openApp, type OpenApp } from '@tests/kit'
import { chooseFiles, phone } from '@tests/phone'
import { bankTaxApi } from './taxApi'

async function addPicture(app: OpenApp) {
  const tile = app.screen.flatMap((layer) => [...layer.querySelectorAll<HTMLElement>('.tile.add')])[0]
  tile?.click()
  await app.settle()
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
}

async function fillSigning(app: OpenApp, bankCard: string) {
  await app.type('请输入您的真实姓名', '林小满')
  await app.type('请输入您的手机号码', '13800000001')
  await app.type('请输入您的银行卡账号', bankCard)
  await app.type('请输入您的身份证号码', '11010519491231002x')
  for (let side = 0; side < 3; side += 1) await addPicture(app)
}

/** On the platform's page: tells the mall of the signature, and answers where the page leads back to. */
async function signOutside(address = '') {
  const asked = new URL(address).searchParams
  await fetch(asked.get('tell') ?? '', { method: 'POST' })
  return new URL(asked.get('back') || 'about:blank').hash
}

it('signs a further bank card on the platform’s page, shows it in the list and makes it the default', async () => {
  const app = await openApp('/plugins3/BankTax/signList', { as: 'shopper' })
  expect(app.text).toContain('林小满 13800000001 **** **** **** 567 默认提现')
  await app.tap('新增签约')
  await fillSigning(app, '')
  await app.tap('提 交')
  expect(app.text).toContain('请输入正确的银行卡号')
  await app.type('请输入您的银行卡账号', '6217000010001234888')
  await app.tap('提 交')

  const back = await signOutside(phone.opened[0])
  expect(back).toContain('/customAddons2/Wrenfold/contractStatus?type=bankTax&uid=101')
  const web = await openApp(`/${back}`, { as: 'shopper', mall: app.mall })
  expect(web.route).toBe('/plugins3/BankTax/signList')
  await web.tap('设为默认')
  expect(web.text).toContain('**** **** **** 888 默认提现')
  expect(web.text).toContain('**** **** **** 567 设为默认')
})

it('shows a further account when the person comes back from signing, and tells the page below', async () => {
  const app = await openApp('/customAddons2/Pastrune/contractList', { as: 'newcomer' })
  expect(app.text).toContain('暂无签约数据')
  await app.tap('新增签约')
  await app.type('请输入姓名', '新朋友')
  await app.type('请输入身份证号', '110105194912310021')
  await app.tap('提交')
  expect(app.text).toContain('尚未签约，签约后可提现！')
  await app.tap('去签约')
  await signOutside(document.querySelector('iframe')?.src)
  await app.back()
  await app.tap('提交')
  expect(app.route).toBe('/customAddons2/Pastrune/contractList')
  expect(app.text).toContain('新朋友 13800000002 **** **** **** 0021 默认提现')

  let told = 0
  const stop = onAppEvent('returnData', () => (told += 1))
  await app.back()
  stop()
  expect(told).toBe(1)
})

it('fills in who has begun to sign, and says why a default is refused', async () => {
  const app = await openApp('/customAddons2/Pastrune/userInfo', { as: 'shopper' })
  await app.type('请输入姓名', '林小满')
  await app.type('请输入身份证号', '110105194912310021')
  await app.tap('提交')
  await app.tap('取消')
  await app.back()
  await app.open('/customAddons2/Pastrune/userInfo')
  expect(app.text).toContain('110105194912310021')

  await app.tap('提交')
  await app.tap('去签约')
  await signOutside(document.querySelector('iframe')?.src)
  await app.open('/customAddons2/Pastrune/contractList')
  app.mall.refuseNext(pastruneApi.setDefault, '账户已停用')
  await app.tap('设为默认')
  expect(app.text).toContain('账户已停用')
})

it('asks for the signature until the time is up, and no more once the page is left', async () => {
  const address = '/customAddons2/Wrenfold/contractStatus?type=zfb&uid=101&mobile=1&id_card=2'
  const app = await openApp(address, { as: 'shopper' })
  const asked = () => app.mall.callsOf(signingResultApi.alipay).length
  await app.wait(3100)
  expect(asked()).toBe(3)
  await app.open('/plugins3/AvoidTax/signList')
  await app.wait(9000)
  expect(asked()).toBe(3)

  await app.back()
  await app.wait(10_000)
  expect(app.text).toContain('签约查询超时，请稍后再试')
  const before = asked()
  await app.wait(2000)
  expect(app.route).toBe('/plugins3/AvoidTax/signList')
  expect(asked()).toBe(before)
})

it.each([
  ['refused', '签约失败，请稍后再试'],
  ['lost', '网络异常，请稍后再试'],
])('stops asking when the call is %s, and still leads to the list', async (how, words) => {
  const app = await openApp('/', { as: 'shopper' })
  if (how === 'lost') app.mall.lose(signingResultApi.bank)
  else app.mall.refuseNext(signingResultApi.bank, '')
  await app.open('/customAddons2/Wrenfold/contractStatus')
  expect(app.text).toContain(words)
  await app.wait(12_000)
  expect(app.mall.callsOf(signingResultApi.bank)).toHaveLength(1)
  await app.tap('查看签约列表')
  expect(app.mall.callsOf(bankTaxApi.authList)).toHaveLength(1)
})
