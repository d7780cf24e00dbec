/*
 * Answers the calls of the points mall: its home page, the goods on offer, one item's detail and
 * the member's exchange log. The goods come from the ordinary catalogue, with their price restated
 * in points by `inPoints`. The log reads the ordinary orders too, through `purchases`, which adds
 * two past exchanges for the demo shopper and is then filtered by marketing type.
 */
import { scoreMallApi } from '@/routes/plugins/score_mall/api'
import { addonCalls } from '@/utils/api/addons'
import { scoreHome } from '../../decoration/scoreHome'
import { answer, slice } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { addresses } from '../../stock/people/addresses'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { campaignGoods, goodsRow } from '../../stock/goods/goodsReplies'
import { orders } from '../../stock/orders/orders'
import { demoPeople, people } from '../../stock/people/people'
import { pointsFor } from '../../stock/money/wallet'

sample('/plugins/score_mall/index', {}, { title: '积分商城' })
sample('/plugins/score_mall/cateList', { cate_id: 7, title: '文具好物' })
sample('/plugins/score_mall/buyList')
sample('/plugins/pages/goods/detail', { proId: 38, marketing_type: 'ScoreMall' })

const kind = 'ScoreMall'
/**
 * The highest price that goods may have to be listed here, itself included; it is compared with
 * the catalogue's own `price`. Detail does not apply it.
 */
const dearest = 20_000

const inPoints = ({ price }: Pick<Goods, 'price'>) => `${pointsFor(price)}积分`

answer(scoreMallApi.home, () => ({ content: JSON.stringify(scoreHome()) }))

// A missing category, or one that is not a number, becomes 0. The price filter runs before paging,
// so the dear goods leave no gaps in a page.
answer(addonCalls.scoreMall.list, ({ cate_id, ...page }, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({ categoryId: Number(cate_id) || 0 })
      .filter(({ price }) => price <= dearest)
      .map((goods) => ({ ...goodsRow(goods, visit), exchange_price: inPoints(goods) })),
    page,
  ),
)

answer(addonCalls.scoreMall.goodsDetail, ({ goods_id }, visit) => {
  const goods = visit.of(catalogue).find(goods_id)
  const record = campaignGoods(goods, visit, kind)
  // Each variant is matched with the catalogue's by position, so `record.attr` has to keep the
  // order of `goods.skus`. A position without a variant there takes the price of the goods. These
  // fields follow the spread to replace what `campaignGoods` gives.
  return {
    ...record,
    exchange_price: inPoints(goods),
    attr: record.attr.map((sku, index) => ({ ...sku, exchange_price: inPoints(goods.skus[index] ?? goods) })),
    coupon_list: [],
  }
})

/** The mall's orders, with what the shopper has had for points that are gone long ago. */
const purchases = slice((mall) => {
  // `purchases` is this same book, not a copy, so the examples are added to the orders themselves.
  // Without the demo shopper nothing is added.
  const book = mall.of(orders)
  const buyer = mall.of(people).byId(demoPeople.shopper.user_id)
  if (!buyer) return book
  const past = [
    { id: 871, goods_id: 50, days: 58 },
    { id: 872, goods_id: 44, days: 17 },
  ]
  const [address] = mall.of(addresses).of(buyer.user_id)
  for (const { id, goods_id, days } of past) {
    // Priced with this marketing type because the log later shows the `scoreUsed` of the stored
    // price.
    const price = book.price(buyer, { goods_id, num: 1, marketing_type: kind }, 'buy_now')
    // Order 871 was made and paid 58 days ago, received 55 days ago and commented on 54 days ago;
    // for 872 the days are 17, 14 and 13.
    const createdAt = mall.now() - days * dayMs
    book.add({
      id,
      isExample: true,
      userId: buyer.user_id,
      price,
      address,
      isPickup: false,
      remark: '',
      marketingType: kind,
      marketingId: 0,
      storeId: 0,
      mchId: price.lines[0]?.mchId ?? 0,
      userCouponIds: [],
      createdAt,
      paidAt: createdAt,
      receivedAt: createdAt + 3 * dayMs,
      commentedAt: createdAt + 4 * dayMs,
    })
  }
  return book
})

// `filter` has already made a new array, so the sort, newest first, does not reorder the book. An
// order gives one row per line, each with the points of the whole order. `goods` is sent as JSON
// text.
answer(scoreMallApi.exchangeLog, (page, visit) =>
  paged(
    visit
      .of(purchases)
      .ofUser(visit.user.user_id)
      .filter(({ marketingType }) => marketingType === kind)
      .sort((one, other) => other.createdAt - one.createdAt)
      .flatMap(({ id, price, createdAt }) =>
        price.lines.map((line) => ({
          order_id: id,
          goods: JSON.stringify({
            cover_pic: line.picture,
            goods_name: line.name,
            price: priceText(line.price),
          }),
          exchange_price: `${price.scoreUsed}积分`,
          num: line.count,
          created_at: timeText(createdAt),
        })),
      ),
    page,
  ),
)
