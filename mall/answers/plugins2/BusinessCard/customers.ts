import { businessCardApi } from '@/editions/businessCards/api'
import { CustomerType } from '@/editions/businessCards/records'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { cardBook, ownCard } from '../../../stock/people/businessCards'

for (const folder of ['/plugins2/BusinessCard', '/plugins2/Card']) {
  sample(`${folder}/client`)
  sample(`${folder}/client/search`)
  sample(`${folder}/client/sell`, {}, { as: 'promoter' })
  sample(`${folder}/client/goods`)
}

const relations = { direct: 1, second: 2 }
/** Of three visitors one came through another. */
const relationOf = (userId: number) => (userId % 3 ? relations.direct : relations.second)

/** Whoever looked at the caller's card, and what they have become since. */
function customersOf(visit: Visit, keyword?: string) {
  const own = ownCard(visit)
  return visit
    .of(cardBook)
    .visitorsOf(own, { keyword })
    .map(({ user_id, nickname, avatar_url, mobile }) => {
      const customer_type = own?.customerTypes.get(user_id) ?? CustomerType.visitor
      return { user_id, nickname, avatar_url, mobile, customer_type }
    })
}

answer(businessCardApi.customerSummary, (_, visit) => {
  const all = customersOf(visit)
  const typed = (type: number) => all.filter(({ customer_type }) => customer_type === type).length
  const direct = all.filter(({ user_id }) => relationOf(user_id) === relations.direct).length
  const dealt = typed(CustomerType.dealt)
  return {
    deal_customer: all.length,
    follow_customer: String(typed(CustomerType.followed)),
    deal_count: dealt,
    count: all.length + 6,
    // Nobody has told yet how large the channel is.
    order_num: dealt * 2,
    order_money: priceText(dealt * 25_800),
    direct_count: direct,
    second_count: all.length - direct,
  }
})

answer(businessCardApi.customers, ({ customer_type, relation, keyword, ...page }, visit) => {
  const found = customersOf(visit, keyword).filter(
    (customer) =>
      (!customer_type || customer.customer_type === customer_type) &&
      (!relation || relationOf(customer.user_id) === relation),
  )
  return paged(found, page)
})

answer(businessCardApi.addCustomer, ({ user_id, customer_type }, visit) => {
  const own = ownCard(visit) ?? refuse('您还没有名片')
  if (!customersOf(visit).some((customer) => customer.user_id === user_id)) refuse('客户不存在')
  own.customerTypes.set(user_id, customer_type)
  return null
})

answer(businessCardApi.salespeople, ({ department_id }, visit) => {
  const book = visit.of(cardBook)
  const ranked = book
    .membersOf(Number(department_id))
    .map((card) => ({ card, views: book.viewsOf(card) }))
    .sort((one, other) => other.views - one.views || other.card.shares - one.card.shares)
  return {
    list: ranked.map(({ card, views }, place) => ({
      // One has left the organisation.
      user: place === 4 ? undefined : { avatar_url: card.record.avatar_url, nickname: card.record.nickname },
      share_num: card.shares,
      card: views ? { browse_num: String(views) } : {},
    })),
  }
})

answer(businessCardApi.goodsFigures, ({ department_id }, visit) => {
  const book = visit.of(cardBook)
  const looks = book
    .membersOf(Number(department_id))
    .flatMap((card) => book.visitsTo(card).filter(({ did }) => did === 'goods'))
  const ids = [...new Set(looks.map(({ goodsId = 0 }) => goodsId))]
  return {
    list: ids
      .map((id) => {
        const { name: goods_name, gallery } = visit.of(catalogue).find(id)
        const own = looks.filter(({ goodsId }) => goodsId === id)
        const total_visitors = new Set(own.map(({ userId }) => userId)).size
        return { goods: { goods_name, cover_pic: gallery[0] }, total_views: own.length, total_visitors }
      })
      .sort((one, other) => other.total_views - one.total_views),
  }
})
