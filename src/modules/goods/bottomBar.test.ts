import { describe, expect, it } from 'vitest'
import type { AddonKey } from '@/utils/mall/addons'
import { bottomBar, orderKindOf } from './bottomBar'

type Goods = NonNullable<Parameters<typeof bottomBar>[0]>
type Visit = Partial<Parameters<typeof bottomBar>[1]>

const tea: Goods = { is_on_sale: 1, can_add_to_cart: true }
const forOthers = { is_valet_order: 1, addons_config: { ValetOrder: { is_show_valet_order_btn: true } } }

function bar(goods: Partial<Goods> | undefined, visit: Visit = {}, addons: AddonKey[] = []) {
  const shown = bottomBar(
    goods && { ...tea, ...goods },
    { marketingType: '', order: {}, ...visit },
    (addon) => addons.includes(addon),
  )
  return [shown.entries.map(({ name }) => name).join(' '), shown.buttons.map(({ name }) => name).join(' ')]
}

describe('the foot of a goods page', () => {
  it.each<[string, Partial<Goods> | undefined, Visit, AddonKey[], string, string]>([
    ['before the goods are there', undefined, {}, [], ' ', ''],
    ['of the mall', {}, {}, [], '首页 客服 购物车', '加入购物车 立即购买'],
    [
      'without a service',
      { customer_service: { hide_service_entry: true } },
      {},
      [],
      '首页 购物车',
      '加入购物车 立即购买',
    ],
    [
      'of a mall that calls its home otherwise',
      { home_text: '商城' },
      {},
      [],
      '商城 客服 购物车',
      '加入购物车 立即购买',
    ],
    ['of a flash sale', {}, { marketingType: 'Seckill' }, [], '首页 购物车', '加入购物车 立即购买'],
    [
      'of a supplier without a cart',
      { can_add_to_cart: false },
      { marketingType: 'KrJuhe' },
      [],
      '首页 客服 购物车',
      '立即下单',
    ],
    [
      'of the mall, where only suppliers say so',
      { can_add_to_cart: false },
      {},
      [],
      '首页 客服 购物车',
      '加入购物车 立即购买',
    ],
    ['of an add-on’s entrance', {}, { isEntrance: true }, [], '客服', '立即购买'],
    ['for buying only', {}, { onlyBuy: true }, [], '首页 客服 购物车', '立即购买'],
    ['of a gift', {}, { marketingType: 'ProductGift' }, [], '首页 客服', '立即购买'],
    ['of contribution goods', {}, { marketingType: 'Contribution' }, [], '首页 客服 购物车', '立即购买'],
    [
      'of goods on prescription',
      { goods_subtype: 1 },
      { onlyBuy: true },
      ['CloudPrescription'],
      '首页 客服 购物车',
      '问诊开方',
    ],
    ['of goods to buy for others', forOthers, {}, ['ValetOrder'], '首页 客服 购物车', '代购买 立即购买'],
    [
      'of an upgrade, which nobody buys for others',
      forOthers,
      { marketingType: 'UpgradeGift' },
      ['ValetOrder'],
      '首页 客服 购物车',
      '加入购物车 立即购买',
    ],
    [
      'of an ERP’s goods for others',
      { ...forOthers, can_add_to_cart: false },
      { marketingType: 'JsTanErp' },
      ['ValetOrder'],
      '首页 客服 购物车',
      '代购买 立即下单',
    ],
    [
      'of an ERP’s goods for others that may lie in the cart',
      forOthers,
      { marketingType: 'JsTanErp' },
      ['ValetOrder'],
      '首页 客服 购物车',
      '代购买 立即购买 立即下单',
    ],
    [
      'of a course venue',
      {},
      { marketingType: 'Kelmont', order: { meetingplace_id: 7 } },
      [],
      '客服 购物车',
      '加入购物车 立即购买',
    ],
  ])('%s', (_, goods, visit, addons, entries, buttons) => {
    expect(bar(goods, visit, addons)).toEqual([entries, buttons])
  })

  it.each<[Partial<Goods>, Visit, AddonKey[], string]>([
    [{}, {}, [], '已下架'],
    [{}, { onlyBuy: true }, [], '已下架'],
    [forOthers, {}, ['ValetOrder'], '已下架'],
    [{ goods_subtype: 1 }, {}, [], '已下架'],
    [{ goods_subtype: 1 }, {}, ['CloudPrescription'], '问诊开方'],
    [{}, { marketingType: 'ProductGift' }, [], '立即购买'],
    [{}, { marketingType: 'Contribution' }, [], '已下架'],
  ])('off public sale, with %j %j %j, says %s', (goods, visit, addons, buttons) => {
    expect(bar({ ...goods, is_on_sale: 0 }, visit, addons)[1]).toBe(buttons)
  })
})

it.each([
  ['', true, undefined],
  ['mall', true, undefined],
  ['Xhs', true, 'Xhs'],
  ['KrJuhe', true, undefined],
  ['KrJuhe', false, 'KrJuhe'],
  ['GroupBuy', true, 'group_buy'],
  ['group_buy', true, 'group_buy'],
  ['ProductGift', true, 'ProductGift'],
])('goods of kind "%s", in the cart %s, make an order of kind %s', (marketingType, can_add_to_cart, kind) => {
  expect(orderKindOf({ ...tea, can_add_to_cart }, marketingType, () => false)).toBe(kind)
})
