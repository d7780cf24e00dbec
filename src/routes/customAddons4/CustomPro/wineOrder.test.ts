import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { pageStack, parseAddress } from '@/platform/pages'
import { customProApi } from './api'
import { asGoods } from './bottles'
import { boxChoice } from './boxChoice'

const folder = '/customAddons4/CustomPro'

it('sells a wine alone, without the box of an earlier order', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('品鉴美酒')
  await app.tap('选择香型')
  await app.tap('浓香型')
  await app.tap('确认')
  expect(app.text).not.toContain('大曲酱香')
  await app.tap('立即购买')
  await app.tap('500ml')
  await app.tap('立即购买', 1)
  expect(app.mall.callsOf(customProApi.toSaveConfig)[0]?.query).toEqual({
    wine_config: { goods_id: 823, attr_id: 82_302, num: 1, attrValue: 500 },
    wine_box_config: {},
  })
  expect(app.route).toBe(`${folder}/orderSubmit`)
  expect(app.text).not.toContain('定制信息')
  await app.type('订单备注', '轻拿轻放')
  await app.tap('去支付')
  await payFromBalance(app, '168.00')
  expect(app.route).toBe('/plugins/pages/order/list')
  expect(app.text).toContain('稻香泉 五粮浓香')
  expect(app.mall.callsOf(customProApi.toCreateOrder)[0]?.query).toMatchObject({
    type: 'cart',
    remark: { 0: '轻拿轻放' },
  })
})

it.each(['wineBody/index', 'wineBody/detail', 'wineBox/index', 'wineBox/detail'])(
  'shares %s without the sharer’s own design',
  async (name) => {
    await openApp(`${folder}/${name}?id=3&is_new=0&capacity=1000&num=2`, { as: 'shopper' })
    const [shared] = await Promise.all(pageStack().top?.call('share') ?? [])
    const { id, ...query } = parseAddress(shared?.route ?? '').query
    expect([id, query]).toEqual([name.endsWith('detail') ? '3' : undefined, { is_new: '1' }])
  },
)

it.each(['wineBody/index', 'wineBody/detail'])(
  'sells the wine alone to who opens %s for a box that they haven’t designed',
  async (name) => {
    const app = await openApp(`${folder}/${name}?id=3&is_new=0&capacity=1000&num=2`, { as: 'newcomer' })
    expect([app.route, app.query?.is_new, app.query?.capacity]).toEqual([`${folder}/${name}`, '1', undefined])
  },
)

it('takes as many bottles as the designed box holds, in their size', async () => {
  const app = await openApp(`${folder}/wineBody/index?is_new=0&capacity=1000&num=2`, { as: 'shopper' })
  await app.tap('稻香泉 五粮浓香')
  expect(app.text).toContain('松木礼盒')
  await app.tap('立即订制')
  await app.tap('750ml')
  await app.tap('500ml')
  await app.tap('立即订制')
  expect(app.mall.callsOf(customProApi.toSaveConfig)[0]?.query).toMatchObject({
    wine_config: { goods_id: 823, num: 2, attrValue: 1000 },
    wine_box_config: { goods_id: 841, num: 2, attrValue: 1000 },
  })
  expect(app.text).toContain('定制信息')
  expect(app.text).toMatch(/合计： ￥ 512/)
})

it('designs the labels of the box that was chosen', async () => {
  const app = await openApp(`${folder}/wineBox/index?is_new=1`, { as: 'shopper' })
  await app.tap('选择价格')
  await app.tap('100元-200元')
  await app.tap('确认')
  await app.tap('立即订制')
  await app.tap('750ml')
  document.querySelector<HTMLElement>('.goods-attr .van-stepper__plus')?.click()
  await app.settle()
  await app.tap('立即订制', 1)
  expect(boxChoice.get()).toMatchObject({
    id: 2,
    goods_id: 842,
    num: 2,
    attrValue: 1500,
    goods: { price: '237.00' },
  })
  expect([app.route, app.query]).toEqual([`${folder}/toCustom`, { id: '2', is_new: '1' }])
})

it('switches what the shopping card pays in price and order, and orders once though the reply got lost', async () => {
  const app = await openApp(`${folder}/orderSubmit?type=buy_now`, { as: 'shopper' })
  const nobody = { address_id: '', contact_name: '', contact_phone: '' }
  expect(app.mall.callsOf(customProApi.toPreview)[0]?.query.data).toMatchObject(nobody)
  await app.tap('青禾购物卡')
  expect(app.text).toMatch(/合计： ￥ 386/)
  app.mall.loseReply(customProApi.toCreateOrder)
  await app.tap('去支付')
  await app.tap('去支付')
  await payFromBalance(app, '386.00')
  const [made, ...others] = app.mall.callsOf(customProApi.toCreateOrder)
  expect(made?.query.data).toMatchObject({ is_use_income_manager_voucher: true, shipping_type: 1 })
  expect(others).toEqual([])
})

it('lets a deduction be switched that comes without a name', async () => {
  answer(customProApi.toPreview, ({ data }) => ({
    total_pay_money: '88.00',
    marketing: {
      deduct: { voucher: { money: 5, is_show_radio: 1, is_use: data.is_use_income_manager_voucher } },
    },
  }))
  const app = await openApp(`${folder}/orderSubmit?type=buy_now`, { as: 'shopper' })
  await app.tap('可抵扣5元')
  expect(app.mall.callsOf(customProApi.toPreview).at(-1)?.query.data).toMatchObject({
    is_use_income_manager_voucher: true,
  })
})

it('is of no use while the add-on is off', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  answer(customProApi.getUserInfo, () => ({ is_enable: 0 }))
  await app.open(`${folder}/index`)
  expect(app.text).toContain('插件未启用')
  await app.wait(1500)
  expect(app.route).toBe('/pages/index/index')
})

const sizes = [375, 500, 750].map((attr_value, id) => ({ id, sign_id: id, attr_value, price: 1, stock: 5 }))
it.each([
  ['', '1', [375, 500, 750]],
  ['1500', '3', [500]],
  ['1500', '2', [750]],
  ['1000', '3', []],
])('a capacity of "%s" for %s bottles leaves %j', (capacity, num, left) => {
  const goods = { id: 1, goods_name: '酒', cover_pic: '', price: 1 }
  const wine = { id: 1, goods, attr_config: { attr_groups: '[]', attr: sizes } }
  expect(asGoods(wine, { is_new: '0', capacity, num }).attr.map(({ attr_value }) => attr_value)).toEqual(left)
})
