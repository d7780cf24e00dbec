import { scoreMallApi } from '@/routes/plugins/score_mall/api'
import { mallApi } from '@/utils/api'
import { scoreHome } from '../../decoration/scoreHome'
import { answer } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods'
import type { Goods } from '../../stock/goods'
import { campaignGoods, goodsRow } from '../../stock/goodsReplies'
import { orders } from '../../stock/orders'
import { pointsFor } from '../../stock/wallet'

sample('/plugins/score_mall/index', {}, { title: '积分商城' })
sample('/plugins/score_mall/cateList', { cate_id: 7, title: '文具好物' })
sample('/plugins/score_mall/buyList')
sample('/plugins/pages/goods/detail', { proId: 38, marketing_type: 'ScoreMall' })

const dearest = 20_000

const inPoints = ({ price }: Goods) => `${pointsFor(price)}积分`

answer(scoreMallApi.home, () => ({ content: JSON.stringify(scoreHome()) }))

answer(mallApi.scoreMall.list, ({ cate_id, ...page }, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({ categoryId: Number(cate_id) || 0 })
      .filter(({ price }) => price <= dearest)
      .map((goods) => ({ ...goodsRow(goods, visit), exchange_price: inPoints(goods) })),
    page,
  ),
)

answer(mallApi.scoreMall.goodsDetail, ({ goods_id }, visit) => {
  const goods = visit.of(catalogue).find(goods_id)
  return {
    ...campaignGoods(goods, visit, 'ScoreMall'),
    subtitle: `兑换需${inPoints(goods)}`,
    coupon_list: [],
  }
})

answer(mallApi.scoreMall.exchangeLog, (page, visit) =>
  paged(
    visit
      .of(orders)
      .ofUser(visit.user.user_id)
      .filter(({ marketingType }) => marketingType === 'ScoreMall')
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
