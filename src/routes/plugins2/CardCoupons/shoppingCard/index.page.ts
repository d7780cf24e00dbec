import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { cardCouponsApi, type CardZone, type ShoppingCardData } from '../api'

const zones: Record<CardZone, string> = { self_zone: '自营区', consume_zone: '大众消费区' }
const nameOf = (card: ShoppingCardData, zone: CardZone) => card[`${zone}_name`] || zones[zone]
const filterOf = ({ type }: ShoppingCardData, zone: CardZone) => ({
  name: type?.[zone] || zones[zone],
  query: { type: zone },
})

export default defineLedger({
  title: ({ buying_card_name }) => buying_card_name || '购物卡',
  info: cardCouponsApi.getUserInfo,
  infoFirst: true,
  reload: 'show',
  head: (card) => ({
    buttons: [
      { name: '前往兑换', opens: '/plugins6/CardCouponsOptimization/exchangeEntrance' },
      { name: '我的卡券', opens: '/plugins6/CardCouponsOptimization/integralCard' },
    ],
    figures: [
      { title: nameOf(card, 'self_zone'), value: card.self_zone || 0 },
      { title: nameOf(card, 'consume_zone'), value: card.consume_zone || 0 },
    ],
    lines: [
      `累计${nameOf(card, 'self_zone')}：${card.total_self_zone || 0}`,
      `累计${nameOf(card, 'consume_zone')}：${card.total_consume_zone || 0}`,
    ],
  }),
  filters: (card) => [
    {
      kind: 'choice',
      title: '资产明细',
      options: [
        { name: '全部', query: { type: '' as const } },
        filterOf(card, 'self_zone'),
        filterOf(card, 'consume_zone'),
      ],
    },
  ],
  caption: '资产明细',
  list: cardCouponsApi.getCapitalList,
  limit: 10,
  row: (change, _, card) => {
    const zone = change.type === 'consume_zone' ? 'consume_zone' : 'self_zone'
    return {
      title: `${nameOf(card, zone)}：${change.capital_type_name || '--'}`,
      time: handleTime(change.created_at),
      amount: signed(change.change_type, change.change_num || 0),
      note: `备注：${change.desc || '--'}`,
    }
  },
})
