import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { filled, personOf, withUnit } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import type { Figure, RecordContent, RecordLines } from '@/modules/records/types'
import { ambrelApi, type MarketHead, type Markets } from './api'

interface Named {
  /** Both markets together, and each of them. */
  names: readonly [string, string, string]
  /** The pages behind what both have brought. */
  opens?: { orders: string; achievement: string }
}

/** What both markets have ordered, and what that comes to. */
export function marketPanel({ market12, market1, market2 }: Markets, { names, opens }: Named) {
  const [both, first, second] = names
  return h(RecordPanel, {
    record: {
      figures: [
        { title: `${both}总订单`, value: `${market12?.order_num ?? 0}件`, opens: opens?.orders },
        { title: first, value: `${market1?.order_num ?? 0}件` },
        { title: second, value: `${market2?.order_num ?? 0}件` },
        { title: `${both}总业绩`, value: market12?.achievement ?? 0, opens: opens?.achievement },
        { title: first, value: market1?.achievement ?? 0 },
        { title: second, value: market2?.achievement ?? 0 },
      ],
    },
  })
}

/** The lines of an order; an amount or a name that is missing leaves its line out. */
export const orderLines = (order: { goods_name?: string; money?: string | number; order_no?: string }) =>
  filled({
    商品名称: { text: order.goods_name, isBrief: true },
    商品金额: withUnit(order.money),
    订单编号: order.order_no,
  } satisfies RecordLines)

type ClientOf = Awaited<ReturnType<typeof ambrelApi.clients>>['list'][number]

interface MarketClients {
  title: string
  /** What all of them have brought together. */
  total: Omit<Figure, 'value'>
  row(client: ClientOf, member: Partial<MarketHead>): RecordContent
}

/** Whom a member has brought into either market. */
export const defineMarketClients = ({ title, total, row }: MarketClients) =>
  defineLedger({
    title,
    info: ambrelApi.market,
    infoFirst: true,
    head: ({ achievement, ...member }) => ({
      person: personOf({ ...member, nickname: `推荐人：${member.nickname ?? ''}` }, member.level_name),
      figures: [
        { ...total, value: achievement?.total },
        { title: '1号市场业绩', value: achievement?.market1 },
        { title: '2号市场业绩', value: achievement?.market2 },
      ],
    }),
    tabs: [
      { name: '1号市场', query: { market: 1 } },
      { name: '2号市场', query: { market: 2 } },
    ],
    list: ambrelApi.clients,
    limit: 10,
    row: (client, _, member) => row(client, member),
  })
