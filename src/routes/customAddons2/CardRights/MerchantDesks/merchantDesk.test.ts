import { describe, expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance, typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { cardRightsApi } from '../api'

const folder = '/customAddons2/CardRights/MerchantDesks'
const reviewMs = 60_000

describe('who opens the desk', () => {
  it.each([
    [
      { apply_step: 0, settings: { is_can_enter: 1, enter_model: 2, is_need_license: 0 } },
      'merchantEntry?isLicense=0',
    ],
    [{ apply_step: 0, settings: { is_can_enter: 0, enter_model: 2 } }, 'goods/goodsList'],
    [{ apply_step: 0, settings: { is_can_enter: 0, enter_model: 1 } }, undefined],
    [{ apply_step: 0 }, undefined],
  ])('and is no merchant, with %j, is asked to join on %s', async (status, page) => {
    answer(cardRightsApi.getMerchantStatus, () => status)
    const app = await openApp('/plugins7/AboutUs/index', { as: 'newcomer' })
    await app.open(`${folder}/index`)
    expect(app.has('您还不是商家，去入驻')).toBe(page !== undefined)
    if (!page) return expect(app.text).toContain('暂未开放商家入驻')
    await app.tap('去入驻')
    expect(`${folder}/${page}`).toBe(location.pathname + location.search)
    await app.back()
    expect(app.route).toBe('/plugins7/AboutUs/index')
  })

  it('and doesn’t want to join, goes back', async () => {
    const app = await openApp('/plugins7/AboutUs/index', { as: 'newcomer' })
    await app.open(`${folder}/index`)
    await app.tap('取消')
    expect(app.route).toBe('/plugins7/AboutUs/index')
  })
})

it('makes a merchant of who applies, is refused and mends the application', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'newcomer' })
  await app.open(`${folder}/index`)
  await app.tap('去入驻')
  await app.type('店铺名称', '小满养护馆')
  await addPicture(app, 'logo.png')
  await addPicture(app, 'licence.png')
  await app.tap('请选择位置')
  await app.tap('西溪湿地')
  await app.tap('营业时间')
  await app.tap('下一步')
  await app.tap('确认')
  await app.tap('下一步')
  expect(app.text).toContain('请输入联系电话')
  await app.type('联系电话1', '0571-86002100')
  await app.tap('添加电话')
  await app.type('联系电话2', '13900000009')
  await app.tap('添加电话')
  await app.tap('下一步')

  await app.type('店长姓名', '林小满')
  await app.type('手机号', '13900000009')
  await typeCode(app)
  app.mall.loseReply(cardRightsApi.enterApply)
  await app.doubleTap('确认提交')
  expect(app.mall.callsOf(cardRightsApi.enterApply).map(({ query }) => query)).toEqual([
    expect.objectContaining({
      id: 0,
      isLicense: '1',
      merchant_name: '小满养护馆',
      merchant_phone: ['0571-86002100', '13900000009'],
      merchant_mobile: '13900000009',
      latitude: expect.stringMatching(/^30\./),
      business_time_start: expect.stringMatching(/^\d\d:\d\d$/),
    }),
  ])
  expect([app.route, app.has('申请成功')]).toEqual([`${folder}/applyPending`, true])

  await app.back()
  expect(app.route).toBe('/plugins7/AboutUs/index')
  await app.wait(reviewMs)
  await app.open(`${folder}/index`)
  expect([app.route, app.query?.desc]).toEqual([`${folder}/applyPending`, '请补充店铺照片'])
  expect(app.text).toContain('驳回原因：请补充店铺照片')
  await app.tap('重新提交')
  expect(app.text).toContain('小满养护馆')
  await addPicture(app, 'store.png')
  await app.tap('下一步')
  await typeCode(app)
  await app.tap('确认提交')
  await app.wait(reviewMs)
  await app.open(`${folder}/applyPending`)
  await app.tap('进入商家前台')
  expect([app.route, app.has('小满养护馆'), app.has('数据概况')]).toEqual([`${folder}/index`, true, true])
})

it('tells why an application was refused also where its page was opened without the reason', async () => {
  answer(cardRightsApi.getMerchantStatus, () => ({ apply_step: 3, check_remark: '照片不清晰' }))
  const app = await openApp(`${folder}/applyPending`, { as: 'newcomer' })
  expect(app.text).toContain('驳回原因：照片不清晰')
})

it('makes a merchant of who buys one of the entry goods', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open(`${folder}/index`)
  await app.tap('去入驻')
  await app.tap('购买')
  await app.tap('草木绿')
  await app.tap('购买', 3)
  expect([app.route, app.query?.pageSource]).toEqual(['/plugins/pages/order/submit', 'CardRights'])
  await app.tap('提交订单')
  await payFromBalance(app)
  await app.wait(3000)
  expect([app.route, app.has('数据概况')]).toEqual([`${folder}/index`, true])
})

describe('the figures of a store', () => {
  const askedFor = (app: Awaited<ReturnType<typeof openApp>>, call: Parameters<typeof app.mall.callsOf>[0]) =>
    app.mall.callsOf(call).map(({ query }) => query)

  it('are those of the chosen period, and never those of another', async () => {
    const app = await openApp(`${folder}/index`, { as: 'promoter' })
    expect(app.text).toContain('5 总订单数')
    const release = app.mall.hold(cardRightsApi.getMerchantStatistics)
    await app.tap('今日')
    await app.tap('确认')
    expect(app.text).toContain('0 总订单数')
    release()
    await app.settle()
    expect(app.text).toContain('5 总订单数')
    app.mall.refuseNext(cardRightsApi.getMerchantStatistics, '统计中，请稍后再试')
    await app.tap('今日')
    await app.tap('确认')
    expect([app.has('统计中，请稍后再试'), app.has('总订单数')]).toEqual([true, false])
    expect(askedFor(app, cardRightsApi.getMerchantStatistics)).toHaveLength(3)
    expect(askedFor(app, cardRightsApi.getRankList)).toEqual([
      { merchant_id: '1', type: '1', data_type: '1', page: '1', limit: '10' },
    ])
  })
})

it('shows codes by which who scans them may buy', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  await app.tap('服务二维码')
  expect(document.querySelector('img[alt="服务二维码"]')).not.toBeNull()
  const { h5_service_url = '' } = await cardRightsApi.getMerchantInfo({ id: 1, latitude: '', longitude: '' })
  const visitor = await openApp(h5_service_url, { mall: app.mall })
  expect(visitor.text).toMatch(/肩颈舒缓 60 分钟.*立即购买/)
})
