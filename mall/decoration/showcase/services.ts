import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { catalogue } from '../../stock/goods/goods'
import { serviceCategory } from '../../stock/goods/services'
import { scoreCards } from '../../stock/money/scoreCards'
import { heldServiceCards } from '../../stock/money/serviceCards'
import { merchants } from '../../stock/shops/merchants'
import { stores } from '../../stock/shops/stores'
import { block, card, corners, goodsLink, link, open } from '../block'

/** Blocks of stores, services and the person's own affairs. */
export function serviceBlocks(visit: Visit) {
  const shop = visit.of(catalogue)
  const best = (categoryId: number, count: number) =>
    shop.search({ categoryId, sort: 'sales' }).slice(0, count).map(goodsLink)
  const [teahouse] = visit.of(stores)
  const ofStore = (count: number) =>
    (teahouse?.goods ?? []).slice(0, count).map((goods) => {
      const { params, ...picked } = goodsLink(goods)
      const route = `/plugins2/Store/mall/shopDetail?store_id=${teahouse?.id}&goods_id=${goods.id}`
      return { ...picked, route, params: { ...params, route, store_id: teahouse?.id } }
    })
  const coupons = [
    { id: 4, name: '门店无门槛抵扣券', sub_price: 10, store_id: 1 },
    { id: 2, name: '居家好物满减券', sub_price: 50, store_id: 0 },
    { id: 1, name: '新人见面礼', sub_price: 20, store_id: 0 },
  ]
  const [scoreCard] = visit.of(scoreCards).onSale
  const serviceCards = visit
    .of(heldServiceCards)
    .onSale.slice(0, 3)
    .map(({ id, name, days, cents, listCents }) => ({
      id,
      title: name,
      expire_type: 1,
      expire_day: days,
      total_sales: 36 + id,
      original_price: priceText(listCents),
      price: priceText(cents),
    }))
  return [
    block('title-block', { title: '门店与服务', typeIndex: 3 }),
    block('position', {}, card),
    block(
      'store-coupons',
      { titleRadio: true, goods: coupons.map((params) => ({ params })) },
      { ...card, spacing: '10px', searchIpts: corners },
    ),
    block(
      'store',
      {
        titleRadio: true,
        title: '逛逛门店',
        goods: visit
          .of(stores)
          .slice(0, 5)
          .map(({ id, name }) => ({ params: { id, store_name: name, img: `/static/store/${id}.svg` } })),
      },
      card,
    ),
    block('store-prioritizing', { titleRadio: true, title: '到店优选', goods: ofStore(5) }, card),
    block('mch', { titleRadio: true, goods: merchants.map(({ id }) => ({ params: { id } })) }, card),
    block('store-commodity-group', { title: '文三路店在售', goods: ofStore(2) }, { ...open, spacing: '8px' }),
    block(
      'store-commodity-classify-list',
      {
        goodList: [
          { data: { title: '茶叶', goods: ofStore(4) } },
          { data: { title: '茶具', goods: ofStore(8).slice(4) } },
        ],
      },
      card,
    ),
    block('store-excellent-list', { titleRadio: true, goods: ofStore(2) }, card),
    block('pelindor-store-goods', { titleRadio: true, title: '邻里小店' }, { ...open, spacing: '8px' }),
    block('store-best-sellers', { titleRadio: true }, { ...open, spacing: '8px' }),
    block('commodity-reserve-group', { title: '到店体验', goods: best(serviceCategory, 2) }, card),
    block(
      'secondary-card',
      { secondaryInfo: { title: '次卡专区', secondTitle: '多次更划算' }, goods: serviceCards },
      open,
    ),
    block(
      'score-secondary-card',
      {
        secondaryInfo: { title: '理疗次卡', card_type: 1 },
        cardInfo: scoreCard && {
          title: scoreCard.name,
          virtual_sales: scoreCard.sold,
          original_price: priceText(scoreCard.listCents),
          price: priceText(scoreCard.cents),
        },
      },
      open,
    ),
    block('tongue-diagnosis', { dailyLimit: 2 }, card),
    block('car-search', { title_text: '车型查询', mark_text: '配件', more_text: '按车型查' }),
    block('brand-food', {}, card),
    block(
      'commission-info',
      {
        info: {
          cardText: '我的佣金',
          isHiddenUnit: true,
          isHiddenMoney: true,
          isHiddenDetail: true,
          withdrawUrl: '/plugins/pages/assets/withdraw/edit?from=1',
          billUrl: '/plugins/public/promotion/income',
          reminderInfoText: '佣金在订单完成 14 天后可提现',
        },
      },
      card,
    ),
    block('cloud-shop', { imgUrl: 'icon/stock.svg' }, card),
    block('clock-in', { imgUrl: 'icon/calendar.svg' }, card),
    block('operation-center', { imgUrl: 'icon/team.svg' }, card),
    block('follow-official', { imgUrl: 'code/wx_code.svg' }, card),
    block('store-cate-recommend', {
      titleRadio: true,
      title: '附近门店',
      goodList: [
        { data: { title: '茶馆', cate_id: 1 }, computedStyle: card },
        { data: { title: '生活馆', cate_id: 2 } },
        { data: { title: '护理馆', cate_id: 3 } },
      ],
    }),
    block(
      'shop-cate-recomment',
      {
        iconList: [
          {
            btnText: '茶饮',
            imgUrl: 'icon/tin-sage.svg',
            link_params: { ...link('/pages/menu/index'), params: { id: 1 } },
          },
          {
            btnText: '厨房',
            imgUrl: 'icon/casserole-clay.svg',
            link_params: { ...link('/pages/menu/index'), params: { id: 2 } },
          },
          {
            btnText: '护肤',
            imgUrl: 'icon/serum-amber.svg',
            link_params: { ...link('/pages/menu/index'), params: { id: 5 } },
          },
        ],
      },
      { ...open, spacing: '8px' },
    ),
  ]
}
