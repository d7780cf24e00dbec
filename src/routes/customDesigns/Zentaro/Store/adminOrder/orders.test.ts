import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { clinicOrderApi } from './api'

const folder = '/customDesigns/Zentaro/Store/adminOrder'
const openOffice = (page: string) => openApp(`${folder}/${page}`, { as: 'shopper', staff: 'zentaro' })

it('lists the orders of a state or with some words, and opens them to be read', async () => {
  const app = await openOffice('list?tabIndex=2&store_id=1')
  const sent = () => app.mall.callsOf(clinicOrderApi.list).at(-1)?.query
  expect(sent()).toMatchObject({ order_status: '1', store_id: '1', page: '1', limit: '20' })
  await app.tap('全部')
  await app.type('搜索订单', '二甲双胍')
  await app.tap('搜索')
  expect(sent()).toMatchObject({ order_status: '999', keyword: '二甲双胍' })
  await app.tap('二甲双胍缓释片 0.5g×30片')
  expect(app.text).toMatch(/待收货 .*买家备注 请放在前台，谢谢/)
  expect(['提醒发货', '确认收货', '查看物流', '退换'].filter((name) => app.has(name))).toEqual([])
})

it('names points beside the money, and no address of what is collected', async () => {
  answer(clinicOrderApi.detail, ({ id }) => ({
    id: Number(id),
    order_no: 'QH1',
    order_status: 6,
    created_at: '2027-01-01 10:00:00',
    detail: [],
    shipping_type: 2,
    receiver_name: '林小满',
    mobile: '13800000001',
    address: '1203 室',
    remark: '',
    score: 30,
    pay_money: '12.00',
    amount_received: '12.00',
  }))
  const app = await openOffice('detail?id=9503')
  expect(app.text).toMatch(/商品金额 ￥12.00\+30积分 .*商家实收 ￥12.00\+30积分/)
  expect([app.has('无备注'), app.text.includes('1203 室')]).toEqual([true, false])
})

it('answers what patients give back', async () => {
  const app = await openOffice('refundList')
  await app.tap('布洛芬缓释胶囊 0.3g×20粒')
  await app.tap('同意申请')
  await app.tap('确定')
  expect([app.has('售后完成'), app.has('同意申请')]).toEqual([true, false])
  await app.back()
  expect(app.has('待商家处理')).toBe(false)
})
