import { expect, it } from 'vitest'
import { payFromBalance, payUnheard } from '@tests/accountSteps'
import { answer, refuse } from '@mall/engine'
import { clinic } from '@mall/stock/clinic/clinic'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { clinicOrderApi, clinicSetting, clinicSettingApi, medicalRecordApi } from '../api'
import type { ClinicOrder } from '../records/orders'
import { visitButtons, visitLines } from './visitOrders'

const folder = '/customDesigns/Tovimar/clientSide'
/** Two medicines, herbs and a treatment, which nobody has paid. */
const unpaid = { id: 740040 }

it('sends what was ticked to an address, and keeps the rest at the clinic', async () => {
  const app = await openApp(`${folder}/visitOrderList?tabIndex=1`, { as: 'shopper' })
  await app.tap('林建国')
  expect([app.route, app.query]).toEqual([`${folder}/visitOrderDetail`, { id: '740040', isPay: '1' }])
  expect(app.text).toContain('风热感冒')
  await app.tap('立即支付')
  await app.tap('四君子汤')
  await app.tap('川贝枇杷膏 150ml')
  await app.tap('川贝枇杷膏 150ml')
  await app.tap('确认')
  expect(app.text).toMatch(/线下服务 川贝枇杷膏.*快递 四君子汤.*共5剂/)
  await app.tap('立即支付')
  expect(app.mall.callsOf(medicalRecordApi.getPay)).toEqual([])
  await app.tap('请先添加地址', 1)
  await app.tap('浙江省杭州市西湖区文三路 478 号青禾公寓 2 幢 1203 室')
  await app.tap('立即支付')
  await payFromBalance(app, '236.90')
  expect([app.route, app.query]).toEqual([`${folder}/visitOrderList`, { tabIndex: '0' }])

  await app.tap('待发货', 0)
  expect(app.text).toContain('类型：四君子汤')
  await app.tap('药房自提')
  expect(app.text).toMatch(/类型：成药处方1 药品数量：2.*取货码/)
  await app.tap('治疗服务')
  await app.tap('报到核销码')
  expect(app.text).toMatch(/报到核销码：\d+/)
  await app.browserBack()
  // The order's own page would ask for the money again.
  await app.back()
  expect([app.route, app.query]).toEqual([`${folder}/visitOrderList`, { tabIndex: '1' }])
})

it('needs no address when nothing is sent, and leads who leaves the cashier to the unpaid orders', async () => {
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  await app.tap('确认')
  await app.tap('立即支付')
  expect(app.mall.callsOf(medicalRecordApi.getPay)[0]?.query).toMatchObject({ address_id: 0 })
  await app.tap('关闭')
  expect([app.route, app.query]).toEqual([`${folder}/visitOrderList`, { tabIndex: '1' }])
})

it('asks before it takes money for a visit again whose payment nobody has heard of', async () => {
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  for (const words of ['确认', '立即支付']) await app.tap(words)
  await payUnheard(app)
  for (const words of ['重新支付', '关闭', '立即支付', '确认', '立即支付']) await app.tap(words)
  await payFromBalance(app)
  expect(app.text).toContain('这笔订单还没有支付结果')
})

it('sends a prescription back as it came, though its price reads as people write it', async () => {
  const line = { goods_name: '川贝枇杷膏', price: 59.699999999999996, num: '2', unit: null, is_cold: true }
  const content = [{ type: 'western', medicine_list: [line] }]
  answer(medicalRecordApi.unpaid, () => ({ order_no: '1', pay_money: '119.40', content }))
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  expect(app.text).toContain('￥59.7 * 2')
  await app.tap('确认')
  expect(app.mall.callsOf(medicalRecordApi.setExpress)[0]?.query.content).toEqual([
    { ...content[0], medicine_list: [{ ...line, shipping_type: '2' }] },
  ])
})

it('keeps what is to be sent where the mall writes the prescription another way once it has been kept', async () => {
  const written = { goods_name: '川贝枇杷膏', price: 38, num: 1, unit: null, frequency_unit: '' }
  const content = (line: object) => [{ type: 'western', medicine_list: [line] }]
  const reply = { order_no: '1', pay_money: '38.00' }
  answer(medicalRecordApi.unpaid, () => ({ ...reply, content: content(written) }))
  answer(medicalRecordApi.setExpress, () => null)
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  await app.tap('川贝枇杷膏')
  await app.tap('确认')
  const { unit: _, ...kept } = { ...written, num: '1', frequency_unit: null }
  answer(medicalRecordApi.unpaid, () => ({ ...reply, content: content(kept) }))
  await app.tap('立即支付')
  expect([app.has('如需配送请在药品前勾选'), app.text.includes('请先添加地址')]).toEqual([false, true])
})

it.each([
  ['gone', () => null as never, '请先添加地址'],
  ['not told', () => refuse('系统繁忙'), '系统繁忙'],
])('sends no medicine while the chosen address is %s', async (_, reply, words) => {
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  await app.tap('四君子汤')
  await app.tap('确认')
  await app.tap('请先添加地址')
  await app.tap('浙江省杭州市西湖区文三路 478 号青禾公寓 2 幢 1203 室')
  answer(mallApi.user.addressDetail, reply)
  await app.tap('立即支付')
  expect(app.text).toContain(words)
  expect(app.has('请先添加地址')).toBe(words === '请先添加地址')
  expect(app.mall.callsOf(medicalRecordApi.getPay)).toEqual([])
})

it('begins with the choice again once the record is loaded anew', async () => {
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  await app.tap('四君子汤')
  await app.tap('确认')
  await app.tap('重选配送')
  await app.tap('确认')
  const herbsBy = (shipping_type: string) => ({ query: { content: [{}, { shipping_type }, {}] } })
  expect(app.mall.callsOf(medicalRecordApi.setExpress)[1]).toMatchObject(herbsBy('1'))
  await app.pullDown()
  expect([app.has('立即支付'), app.has('如需配送请在药品前勾选')]).toEqual([false, true])
  await app.tap('确认')
  expect(app.mall.callsOf(medicalRecordApi.setExpress)[2]).toMatchObject(herbsBy('2'))
})

it('shows what the doctor has changed before it is sent back or paid', async () => {
  const app = await openApp(`${folder}/submit?id=${unpaid.id}`, { as: 'shopper' })
  const book = app.mall.of(clinic)
  const record = book.record(74004)
  const leaveOut = (index: number) =>
    book.prescribe(record.visit, { ...record, content: record.content.toSpliced(index, 1) }, record.id)

  leaveOut(2)
  await app.tap('确认')
  expect(app.mall.callsOf(medicalRecordApi.setExpress)).toEqual([])
  expect(app.text).toMatch(/请核对后再继续/)
  await app.tap('确认')
  leaveOut(1)
  await app.tap('立即支付')
  expect(app.mall.callsOf(medicalRecordApi.getPay)).toEqual([])
  await app.tap('确认')
  await app.tap('立即支付')
  await payFromBalance(app, '103.00')
  expect(app.route).toBe(`${folder}/visitOrderList`)
})

const order: ClinicOrder = {
  id: 1,
  order_no: 'QH1',
  order_status: 0,
  order_source: 'TovimarMedicine',
  is_comment: 0,
  pay_money: '1.00',
  created_at: 0,
}
const treatment = { order_source: 'ReserveTovimarRe' }

it.each<[Partial<ClinicOrder>, string[]]>([
  [{ order_status: 0 }, ['立即支付']],
  [{ order_status: 1 }, []],
  [{ order_status: 2 }, ['确认收货']],
  [{ order_status: 3 }, ['去评价']],
  [{ order_status: 6 }, ['取货码']],
  [{ order_status: 6, ...treatment }, ['报到核销码', '取消订单']],
  [{ order_status: 7 }, ['去评价']],
  [{ order_status: 7, is_comment: 1 }, []],
  [{ order_status: -4 }, []],
])('an order with %j offers %j', (given, names) => {
  expect(visitButtons({ ...order, ...given }).map(({ name }) => name)).toEqual(names)
})

it.each<[Partial<ClinicOrder>, object]>([
  [
    { shipping_type: '1', region_name: '杭州', address: '文三路' },
    { 配送方式: '快递', 收货地址: '杭州文三路' },
  ],
  [{ shipping_type: 7 }, { 配送方式: '', 收货地址: undefined }],
  [{ extra_data: { type: 'project', address: '文三路' } }, { 服务地点: '文三路', 治疗房间: '-' }],
])('an order with %j tells where it goes', (given, lines) => {
  expect(visitLines({ ...order, ...given }, { 1: '快递' })).toMatchObject(lines)
})

it('keeps the clinic’s last good setting, and shows the order without it', async () => {
  const app = await openApp(`${folder}/visitOrderDetail?id=740070&isPay=0`, { as: 'shopper' })
  expect(app.text).toContain('配送方式 快递配送')
  const kept = clinicSetting.get()
  expect(kept.goods_store?.express_title_arr).toContain('快递配送')
  app.mall.refuseNext(clinicSettingApi.config, '设置暂不可用')
  await app.open(`${folder}/visitOrderDetail`, { id: 740070 })
  expect([app.has('设置暂不可用'), app.has('确认收货'), clinicSetting.get()]).toEqual([true, true, kept])
  await app.tap('查看物流')
  expect([app.route, app.text]).toEqual([
    '/customDesigns/Tovimar/ViewLogistics',
    expect.stringMatching(/包裹-1.*物流单号：/),
  ])
})

it('shows an order anew whose rating may have arrived', async () => {
  const app = await openApp(`${folder}/visitOrderDetail?id=740080&isPay=0`, { as: 'shopper' })
  await app.tap('去评价')
  app.mall.loseReply(clinicOrderApi.comment)
  await app.tap('确认发布')
  await app.back()
  expect([app.route, app.has('去评价')]).toEqual([`${folder}/visitOrderDetail`, false])
})

it('lets a patient rate what a visit has led to, once', async () => {
  const app = await openApp(`${folder}/visitOrderDetail?id=740080&isPay=0`, { as: 'shopper' })
  await app.tap('去评价')
  await app.type('请输入...', '手法很好')
  await app.tap('确认发布')
  expect([app.route, app.has('评价成功')]).toEqual([`${folder}/comment/success`, true])
  await app.tap('返回')
  expect([app.route, app.has('去评价')]).toEqual([`${folder}/visitOrderDetail`, false])
})
