import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { merchantClerkApi, merchantOrderApi } from './api'

const office = '/customDesigns/DravikStore/merchant'
const openOffice = (page: string) => openApp(office + page, { as: 'shopper', staff: 'dravik' })

it('counts what waits, and confirms a delivery once it has been asked about', async () => {
  const app = await openOffice('/index')
  expect(app.text).toMatch(/1 待自提 1 待配送/)
  await app.tap('待配送')
  expect(app.mall.callsOf(merchantOrderApi.list).at(-1)?.query).toMatchObject({ order_status: '1' })
  await app.tap('碧螺春 花果香')
  expect(app.text).toMatch(/买家已付款 .*送达时间 - /)
  await app.tap('确认送达')
  await app.tap('取消')
  expect(app.mall.callsOf(merchantOrderApi.takeDelivery)).toHaveLength(0)
  await app.tap('确认送达')
  await app.tap('确定')
  expect([app.has('确认送达成功'), app.has('交易完成'), app.has('确认送达')]).toEqual([true, true, false])
})

it('takes a scanned code by the button alone, and ends in the log whatever the server says', async () => {
  const app = await openOffice('/WriteOff/index?type=admin')
  const sent = () => app.mall.callsOf(merchantClerkApi.writeOff).map(({ query }) => query.clerk_code)
  await app.tap('确认核销')
  expect([app.has('请输入预约码'), app.query?.tabIndex]).toEqual([true, '1'])

  await app.tap('核销', 0)
  await app.tap('点击扫描二维码核销')
  await app.type('输入二维码或条形码的内容', '21000010')
  await app.tap('确认')
  expect(sent()).toEqual([''])
  await app.tap('确认核销')
  expect(sent()).toEqual(['', '21000010'])
  expect(app.text).toMatch(/核销记录 凤凰单丛 蜜兰香 .*核销成功/)
})
