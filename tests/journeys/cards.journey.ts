import { expect, it } from 'vitest'
import { openPhone, type Phone } from './kit'

const number = '6230580000012345678'
const identity = '330106199205140028'

async function typeCode(phone: Phone) {
  const notice = await phone.page.getByText('演示验证码').first().textContent()
  await phone.type('请输入短信验证码', notice?.replace(/\D/g, '') ?? '')
}

it('signs a new card, with a look at its owner’s face, and pays with it', async () => {
  const phone = await openPhone('/plugins/pages/goods/detail?proId=3', { as: 'shopper' })
  const addresses: string[] = []
  phone.page.on('framenavigated', (frame) => addresses.push(frame.url()))
  await phone.tap('立即购买')
  await phone.tap('100g 罐装')
  await phone.page.locator('.goods-attr').getByText('立即购买').click()
  await phone.tap('提交订单')
  await phone.tap('银行卡快捷支付')
  await phone.tap('添加银行卡')
  await phone.tap('添加银行卡', 1)

  await phone.type('请输入银行卡号', number)
  await phone.tap('下一步')
  await phone.type('持卡人姓名', '林小满')
  await phone.type('持卡人身份证号', identity)
  await phone.type('银行预留手机号', '13800000001')
  await phone.tap('下一步')
  await phone.page.frameLocator('iframe').getByText('完成识别').click()
  await phone.sees('完善银行卡信息')
  await phone.tap('下一步')
  await typeCode(phone)
  await phone.tap('确认签约', 1)

  await phone.sees('（5678）')
  await phone.tap('确认支付 ￥101.10')
  await typeCode(phone)
  await phone.tap('确认支付', 1)
  await phone.sees('支付成功')
  await phone.tap('完成')
  await phone.sees('提醒发货')
  expect(await phone.page.getByText('提醒发货', { exact: true }).count()).toBe(1)
  expect(phone.route).toBe('/plugins/pages/order/list')
  expect(addresses.join()).toContain('faceCallback')
  expect(addresses.join()).not.toMatch(new RegExp(`${number}|${identity}`))
  // The demo mall plays the service of the face check on the app's own server, and browsers warn of that.
  phone.problems.push(...phone.problems.splice(0).filter((words) => !words.includes('sandboxing')))
})
