import { blockApi } from '@/decorate/blocks/api'
import { platformOrderApi } from '@/routes/customAddons4/MemberReward/api'
import { mallApi } from '@/utils/api'
import type { WelfareMovement } from '@/utils/api/records/decoration'
import { answer, type Visit } from '../engine'
import { dayMs, priceText, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { goodsOfCampaign } from '../stock/campaigns/campaignIds'
import { fissionGoods } from '../stock/campaigns/fission'
import { catalogue } from '../stock/goods/goods'
import { salePrice } from '../stock/goods/goodsReplies'
import { answerLive } from '../stock/liveData'
import { drawProgress, luckDraw } from '../stock/campaigns/luckDraws'
import { latestPurchases, type Purchase } from '../stock/orders/purchases'

function purchasesOfDays(visit: Visit, days?: unknown) {
  const since = visit.now - (Number(days) || 30) * dayMs
  return latestPurchases(visit).filter(({ at }) => at > since)
}

answerLive('order_broadcast', ({ limit, params }, visit) => {
  const shown = purchasesOfDays(visit, params?.daysNumber)
  return [
    shown.slice(0, Number(limit)).map(({ buyer, mobile, goods, at }) => ({
      username: buyer.nickname,
      avatar: buyer.avatar_url,
      mobile,
      goods_name: goods[0]?.goods_name,
      time: Math.floor((visit.now - at) / 1000),
    })),
  ]
})

answer(platformOrderApi.orders, ({ daysNumber, ...page }, visit) =>
  paged(
    purchasesOfDays(visit, daysNumber).map(({ no, buyer, mobile, goods: [first], at }) => ({
      order_no: no,
      goods_id: first?.goods_id ?? 0,
      goods_name: first?.goods_name ?? '',
      pic_url: first?.pic_url ?? '',
      spec_info: '默认规格',
      num: first?.num ?? 0,
      nickname: buyer.nickname,
      user_mobile: mobile.replace(/^(\d{3})\d{4}/, '$1****'),
      shipping_type_text: '快递配送',
      receiver_address: '浙江省杭州市西湖区***',
      created_at: Math.floor(at / 1000),
    })),
    page,
  ),
)

answerLive('seckill', ({ activity_id = '[]' }, visit) =>
  (JSON.parse(activity_id) as number[]).map((sale) => {
    const { id, name, gallery, price } = visit.of(catalogue).find(goodsOfCampaign(sale))
    return {
      id: sale,
      goods_id: id,
      activity_id: sale,
      goods_name: name,
      cover_pic: gallery[0],
      seckill_price: priceText(salePrice(price, visit.guest, 'Seckill')),
    }
  }),
)

answerLive('super-fission', ({ id = '[]' }, visit) => ({
  list: (JSON.parse(id) as number[]).map((goodsId) => fissionGoods(visit.of(catalogue).find(goodsId), visit)),
}))

/** One per cent of each purchase goes to the fund; some of it has been given away. */
const raised = ({ cents }: Pick<Purchase, 'cents'>) => Math.round(cents / 100)
const givenAway = 2600

answer(mallApi.index.getWelfareProjectData, ({ type, status, limit }, visit) => {
  // What was won costs nothing.
  const purchases = latestPurchases(visit).filter(raised)
  const total = purchases.reduce((sum, purchase) => sum + raised(purchase), 0)
  const counts = purchases.filter(({ at }) => visit.now - at > 2 * dayMs === (status === 1))
  const movements: WelfareMovement[] = [
    {
      desc: '为云和县梅源小学图书角购置少儿读物与书架，感谢每一位下单的伙伴，书单与签收照片已在公告中公示',
      time_date: timeText(visit.now - 5 * dayMs),
      change_type: 'sub',
      total_finance: priceText(givenAway),
    },
    ...purchases.map((purchase) => ({
      desc: `订单 ${purchase.no} 捐出 1%`,
      time_date: timeText(purchase.at),
      change_type: 'add',
      total_finance: priceText(raised(purchase)),
    })),
  ]
  const orders = counts.map(({ buyer: { nickname, avatar_url }, mobile, ...purchase }) => ({
    order_no: purchase.no,
    user: { nickname, avatar_url, mobile },
    goods: purchase.goods.map(({ goods_name, pic_url }) => ({ goods_name, pic_url })),
    time_date: timeText(purchase.at),
    total_finance: priceText(raised(purchase)),
  }))
  return {
    list: (type === 'order' ? orders : movements).slice(0, limit),
    topData: { total_finance: priceText(total), finance: priceText(total - givenAway) },
  }
})

answer(mallApi.index.luckDraw, ({ draw_id }, visit) => {
  const draw = luckDraw(draw_id)
  const progress = drawProgress(draw, visit)
  return { ...progress, sales_num: draw.target, join_num: progress.finnish_list.length }
})

answer(blockApi.quillonToken, (_, visit) => ({ token: `partner-${visit.user.user_id}` }))
answer(blockApi.announceCarCare, () => null)
