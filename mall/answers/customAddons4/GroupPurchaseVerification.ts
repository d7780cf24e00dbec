/*
 * Lets a pickup-point leader look up group orders and sign them off once they are collected. The
 * orders are a slice made from the first goods of the catalogue, and signing stamps the order in
 * place, which moves it from the waiting ones into the list of signed ones. That list is filtered,
 * sorted by time of signing and then paged.
 */
import { groupPurchaseVerificationApi as signApi } from '@/routes/customAddons4/GroupPurchaseVerification/api'
import { answer, refuse, slice } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods'

sample('/customAddons4/GroupPurchaseVerification/index', {}, { title: '团购核销' })
sample('/customAddons4/GroupPurchaseVerification/list', {}, { title: '团购核销记录' })

/** What a neighbourhood has ordered together, newest first; the last three still wait to be collected. */
const groupOrders = slice((mall) =>
  mall
    .of(catalogue)
    .search({})
    .slice(0, 18)
    .map((goods, index) => ({
      no: `TG20270101${String(18 - index).padStart(4, '0')}`,
      goods,
      num: (index % 3) + 1,
      signedAt: index < 3 ? 0 : mall.now() - index * 0.7 * dayMs,
    })),
)

answer(signApi.checkPermission, (_, { user }) =>
  user.level > 1 ? { has_permission: 1 } : { has_permission: 0, message: '您还不是自提点团长，暂无核销权限' },
)

answer(signApi.signReceive, ({ order_no }, visit) => {
  const order = visit.of(groupOrders).find(({ no }) => no === order_no) ?? refuse('订单不存在')
  // A signedAt of 0 means still waiting. Any other value is a time of signing, which a second
  // attempt must not overwrite.
  if (order.signedAt) refuse('该订单已核销')
  order.signedAt = visit.now
  visit.msg = '核销成功'
  return null
})

answer(signApi.getSignList, ({ order_no, start_date, end_date, ...page }, visit) => {
  const found = visit
    .of(groupOrders)
    .filter(({ no, signedAt }) => {
      // The day is compared as text, which works because year, month and day stand in that order;
      // both bounds are included. An unsigned order gets a day from its 0 as well, but the
      // signedAt test drops it.
      const day = timeText(signedAt).slice(0, 10)
      return (
        signedAt &&
        no.includes(order_no) &&
        (!start_date || day >= start_date) &&
        (!end_date || day <= end_date)
      )
    })
    .sort((a, b) => b.signedAt - a.signedAt)
  return paged(
    found.map(({ no, goods, num, signedAt }) => ({
      order_no: no,
      goods_list: [{ pic_url: goods.gallery[0], goods_name: goods.name, goods_attr_name: '标准装', num }],
      sign_time: timeText(signedAt),
      head_name: '青禾社区自提点',
    })),
    page,
  )
})
