/*
 * Checks for four kinds of sale that the checkout preview of ten pieces costs ten times the price
 * that `campaignGoods` shows for the same goods.
 */
import { expect, it } from 'vitest'
import { checkoutOf, kindOfSale } from '@/modules/orderKinds'
import { Visit } from '@mall/engine'
import { catalogue } from '@mall/stock/goods/goods'
import { campaignGoods } from '@mall/stock/goods/goodsReplies'
import { openApp } from '@tests/kit'
import { campaignId } from './campaignIds'

it.each(['Seckill', 'group_buy', 'group_rush', 'bargain'] as const)(
  'an order of the kind %s charges what the goods page says',
  async (key) => {
    const { mall } = await openApp('/pages/user/index', { as: 'promoter' })
    // The goods page goes by the marketing name, so the key is translated first; a key without one
    // stands for itself.
    const kind = kindOfSale(key)?.marketing ?? key
    const { price } = campaignGoods(mall.of(catalogue).find(3), new Visit(mall, { headers: {} }), kind)
    const data = { goods_id: 3, num: 10, activity_id: campaignId(3) }
    const { total_pay_money } = await checkoutOf(key).preview({ data, type: '' })
    expect(Number(total_pay_money)).toBe(Number(price) * 10)
  },
)
