import { expect, it } from 'vitest'
import { openPhone, type Phone } from './kit'

/** Types by a keyboard that composes words, and takes the last of these. */
async function compose({ page }: Phone, ...texts: string[]) {
  const keyboard = await page.context().newCDPSession(page)
  for (const text of texts)
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: 0, selectionEnd: text.length })
  await keyboard.send('Input.insertText', { text: texts.at(-1) ?? '' })
}

it('takes the letters of a waybill once, though they are composed', async () => {
  const phone = await openPhone('/plugins/pages/refund/logistics-num?id=1', { as: 'shopper' })
  const field = phone.find('请填写物流单号')
  await field.click()
  await compose(phone, 's', "s'f", 'SF')
  await phone.page.keyboard.type('12 34')
  expect(await field.inputValue()).toBe('SF1234')
})

it('asks for a bank once its name is composed', async () => {
  const phone = await openPhone('/plugins/pages/remittance/bankCard?type=2', { as: 'shopper' })
  const asked: string[] = []
  phone.page.on('request', (request) => {
    const name = new URL(request.url()).searchParams.get('bank_name')
    if (name !== null) asked.push(name)
  })
  await phone.tap('请输入开户行名称')
  await compose(phone, 'yun', 'yunling', '云岭')
  await expect.poll(() => asked).toEqual(['', '云岭'])
})

it.each([
  ['1,234.5', '1234.5'],
  ['12,5', '12.5'],
])('reads an amount of %s that is typed key by key', async (keys, amount) => {
  const phone = await openPhone('/plugins4/ConsumerCoupons/transferMoney', { as: 'shopper' })
  const field = phone.find('请输入转账数量')
  await field.click()
  await phone.page.keyboard.type(keys)
  expect(await field.inputValue()).toBe(amount)
})
