/*
 * Checks how product codes get from a scan into a shipped order. A table covers the reading of
 * scanned texts by `getUrlParams`; the other tests walk through the app against a simulated mall,
 * with `scan` standing in for the camera. They look both at what the page shows and at the
 * requests that reached `goodsCodingApi`, since a code that is bound twice or lost may not be
 * visible on the page.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { productCodes, shippedOrders } from '@mall/stock/goods/productCodes'
import { openApp, type OpenApp } from '@tests/kit'
import { goodsCodingApi, type CodingOrder } from './api'
import { getUrlParams } from './scannedCode'

const home = 'https://mall.example.com/#/pages/index/index'
const coded = { product_code_id: '9001', sign: 'a1b' }

// A `product_code_id` in the link wins over `gdc`, so `gdc=7,x` adds neither code nor sign.
// Without one, `gdc=9001,x` is split, and a separate `sign=a1b` then replaces the x. A bare text
// needs digits and, before a sign, a comma: "9001 a1b" yields nothing.
it.each([
  ['9001', { product_code_id: '9001' }],
  [' 9001, a1b ', coded],
  [`${home}?product_code_id=9001&sign=a1b#top`, coded],
  [`${home}?gdc=9001,a1b`, coded],
  [encodeURIComponent(`${home}?gdc=9001,a1b`), coded],
  [`${home}?product_code_id=9001&gdc=7,x`, { product_code_id: '9001' }],
  [`${home}?gdc=9001,x&sign=a1b`, coded],
  ['9001 a1b', {}],
  ['茶叶', {}],
  ['100%', {}],
])('reads %j', (text, params) => {
  // Only these two are compared, because a link's other parameters, such as `gdc`, stay in the
  // result.
  const { product_code_id, sign } = getUrlParams(text)
  expect(JSON.parse(JSON.stringify({ product_code_id, sign }))).toEqual(params)
})

/** Holds a code before the camera. */
async function scan(app: OpenApp, text: string, button = '点击扫码') {
  await app.tap(button)
  await app.type('输入二维码或条形码的内容', text)
  await app.tap('确认')
}

it('leads from a parcel to the order whose number its products then tell', async () => {
  const app = await openApp('/customAddons3/GoodsCoding/index', { as: 'shopper' })
  const order = shippedOrders(app.mall).find(({ id }) => id === 4)
  await app.tap('已录入')
  await scan(app, 'ZTO41001', '扫描快递单号')
  // The chosen tab still filters while a parcel is searched, and numbers reach the mall as text.
  expect(app.mall.callsOf(goodsCodingApi.getOrderList).at(-1)?.query).toMatchObject({
    enter_status: '1',
    tracking_number: 'ZTO41001',
  })
  await app.tap('未录入')
  await app.tap(`订单编号：${order?.no}`)
  expect([app.route, app.query]).toEqual(['/customAddons3/GoodsCoding/detail', { order_no: order?.no }])

  await scan(app, `${home}?gdc=9001,a1b`)
  await app.tap('确定')
  expect(app.text).toContain('赋码成功')
  await app.wait(1000)
  expect(app.text).toContain('全部录入数量：1件')
  await app.tap('确认提交')
  // One code for two products is enough to submit; the question names both numbers so that the gap
  // is noticed.
  expect(app.text).toMatch(/商品数量：2件\s赋码数量：1件/)
  await app.tap('确认')
  await app.wait(1000)
  expect([app.has('已录入'), app.has('确认提交')]).toEqual([true, false])

  await app.open('/pages/index/index', { gdc: '9001,a1b' })
  expect([app.route, app.has(order?.no ?? '')]).toEqual(['/customAddons3/GoodsCoding/productInfo', true])
})

it('binds also a product that is scanned while the orders are loaded anew', async () => {
  const app = await openApp('/customAddons3/GoodsCoding/index', { as: 'shopper' })
  await app.tap('未录入')
  await scan(app, '9001')
  await app.tap('确定')
  await scan(app, '9002')
  // The orders load anew while the question about 9002 is still open; the answer given afterwards
  // must bind it all the same.
  await app.wait(1000)
  await app.tap('确定')
  const bound = app.mall.callsOf(goodsCodingApi.toPostScan).map(({ query }) => query.product_code_ids)
  expect(bound).toEqual([['9001'], ['9002']])
})

it('asks before it takes a code from another order, and offers to submit again what has changed', async () => {
  const app = await openApp('/customAddons3/GoodsCoding/detail?order_no=4', { as: 'shopper' })
  const codes = app.mall.of(productCodes)
  const { no = '' } = shippedOrders(app.mall).find(({ id }) => id === 4) ?? {}
  codes.bind('QH1', ['7'])
  codes.bind(no, ['8'])
  codes.submit(no)
  // The codes were changed in the mall directly, so the page has to load again to know of them.
  await app.pullDown()
  expect(app.has('确认提交')).toBe(false)

  await scan(app, '7')
  expect(app.text).toContain('该产品码已赋码。 确认重新赋码？')
  await app.tap('取消')
  // Saying no to the first question takes 7 out of the list. Nothing is left to bind, so the
  // second question is not asked and the order keeps only code 8.
  expect([app.has('请确认是否赋码'), codes.of(no)]).toEqual([false, [expect.objectContaining({ id: '8' })]])
  await scan(app, '7')
  await app.tap('确定')
  app.mall.refuseNext(goodsCodingApi.toPostScan, '订单已锁定')
  await app.tap('确定')
  // A refused binding changes nothing, so there is nothing new to submit.
  expect([app.text.includes('订单已锁定'), app.has('确认提交')]).toEqual([true, false])
  await scan(app, '7')
  await app.tap('确定')
  await app.tap('确定')
  await app.wait(1000)
  // Code 7 has moved over from QH1 and joins 8; the order differs from what was submitted, so the
  // button is back.
  expect(codes.of(no)).toHaveLength(2)
  expect(app.has('确认提交')).toBe(true)
})

it('loses no code of a handheld scanner that is quicker than the answers', async () => {
  const app = await openApp('/customAddons3/GoodsCoding/detail?order_no=4', { as: 'shopper' })
  await app.tap('设备扫码')
  const field = app.find('请将光标保持在此处，使用扫码枪扫描')
  for (const code of ['11', '12']) {
    await app.type('请将光标保持在此处，使用扫码枪扫描', code)
    // A scanner types wherever the focus is: if the field lost it to the question, the next code
    // would be gone.
    expect(document.activeElement).toBe(field)
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
    await app.settle()
  }
  // Neither code is bound yet, so each brings a single question; both are answered only after the
  // second scan.
  await app.tap('确定')
  await app.tap('确定')
  expect(app.mall.callsOf(goodsCodingApi.toPostScan).map(({ query }) => query.product_code_ids)).toEqual([
    ['11'],
    ['12'],
  ])
  await app.tap('关闭')
  expect(app.has('请使用扫码设备的按键进行扫码')).toBe(false)
})

it('searches by one field at a time, and folds the numbers of many parcels', async () => {
  const order: Partial<CodingOrder> = { order_no: 'A1', enter_status: 0, tracking_number: ['S1', 'S2', 'S3'] }
  answer(goodsCodingApi.getOrderList, () => ({ list: [order as CodingOrder], page_count: 1 }))
  const app = await openApp('/customAddons3/GoodsCoding/index', { as: 'shopper' })
  expect([app.has('快递单号：S2'), app.has('快递单号：S3')]).toEqual([true, false])
  await app.tap('展开')
  // Unfolding must not count as a tap on the order, which would open its detail page.
  expect([app.route, app.has('快递单号：S3')]).toEqual(['/customAddons3/GoodsCoding/index', true])

  await app.type('请输入快递单号', 'S1')
  await app.tap('搜索')
  // The comparison is exact, so the search fields that were left empty must not be sent along.
  expect(app.mall.callsOf(goodsCodingApi.getOrderList).at(-1)?.query).toEqual({
    page: '1',
    limit: '10',
    tracking_number: 'S1',
  })
})
