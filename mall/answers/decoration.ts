import { mallApi } from '@/utils/api'
import { userCentreApi } from '@/routes/pages/user/api'
import { decoratedPages } from '../decoration'
import { RefundStatus } from '@/utils/api/records/refund'
import { answer, usualAddress } from '../engine'
import { giftCount } from '../stock/goods/gifts'
import { catalogue } from '../stock/goods/goods'
import { goodsRow } from '../stock/goods/goodsReplies'
import { answerLive, liveReply } from '../stock/liveData'
import { orders } from '../stock/orders/orders'
import { refunds } from '../stock/orders/refunds'
import { serviceOrders } from '../stock/orders/serviceOrders'
import { sample } from '../engine/samples'

const { index } = mallApi

answer(index.diyIndex, ({ template, id = 1 }, visit) => {
  const pages = visit.of(decoratedPages)
  const page = pages[`${template}/${id}`] ?? pages[template]
  return { id: Number(id), content: JSON.stringify(page?.(visit) ?? []) }
})

answerLive('goods', ({ id = '[]' }, visit) => {
  const goods = (JSON.parse(id) as number[]).map((one) => visit.of(catalogue).find(one))
  return Object.fromEntries(
    goods
      .filter(({ state }) => state !== 'off sale')
      .map((one) => {
        const gift_num = giftCount(one, visit)
        return [one.id, { ...goodsRow(one, visit), ...(gift_num && { ProductGift: { gift_num } }) }]
      }),
  )
})

answer(index.getComponentsData, ({ form }, visit) => liveReply(form, visit))

answer(userCentreApi.withdrawReminder, () => ({ is_wechat_withdraw: false }))

answer(userCentreApi.orderCounts, (_, visit) => {
  const counts: Record<string, number> = {}
  for (const order of visit.of(orders).listedFor(visit.user.user_id)) {
    const status = visit.of(refunds).statusOf(order)
    counts[status] = (counts[status] ?? 0) + 1
  }
  const cases = visit.of(refunds).ofUser(visit.user.user_id)
  counts.refund = cases.filter(({ status }) => status !== RefundStatus.completed).length
  return counts
})

answer(userCentreApi.serviceOrderCounts, (_, visit) => visit.of(serviceOrders).counts(visit))

sample('/plugins/pages/diy_page/detail', { id: 3 }, { title: '装修模块' })
sample('/pages/index/webView', { url: `${usualAddress}/static/service.html`, title: '客服' })
