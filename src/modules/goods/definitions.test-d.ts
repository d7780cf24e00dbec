import type { GoodsRecord, GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { defineEndpoints, get, type Sender } from '@/utils/server/contract'
import { defineGoodsList } from './defineGoodsList'
import { defineGoodsPage } from './defineGoodsPage'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

interface Rush extends GoodsRecord {
  left: number
}
declare const send: Sender
const api = defineEndpoints(
  '',
  {
    rush: get<{ id: number }, Rush>('rush'),
    prizes: get<PageQuery, PageList<{ prize: string }>>('prizes'),
    goods: get<PageQuery & { cate_id?: number }, PageList<GoodsRow | null> & { coin: string }>('goods'),
  },
  send,
)

const load = () => api.rush({ id: 1 })
defineGoodsPage({
  load,
  sales: ({ left }) => (left ? [{ name: '购买', opens: './buy' }, { name: '抢购' }] : '已抢光'),
})
// @ts-expect-error: the goods has no such field
defineGoodsPage({ load, sales: ({ rest }) => [{ name: rest }] })
// @ts-expect-error: a sale has no such part
defineGoodsPage({ load, sales: () => [{ name: '购买' }, { name: '抢购', skipUrl: './submit' }] })
// @ts-expect-error: a page without ways to buy
defineGoodsPage({ load })

const [title, list] = ['商品', api.goods]
const card = ({ goods_name }: GoodsRow) => ({ title: goods_name })
defineGoodsList({
  title,
  list,
  query: { cate_id: 1 },
  card: (goods, { coin }) => ({ title: goods.goods_name, symbol: coin }),
  button: ({ id }) => ({ name: '购买', goods: { id }, take: 'cart' }),
})
defineGoodsList({ title, list })
// @ts-expect-error: what is shown of goods that aren't the mall's own?
defineGoodsList({ title, list: api.prizes })
// @ts-expect-error: the call knows no such name
defineGoodsList({ title, list, card, query: { category: 1 } })
// @ts-expect-error: a card has no such part
defineGoodsList({ title, list, card: (goods) => ({ title: goods.goods_name, text: '热卖' }) })
// @ts-expect-error: nor has a sale
defineGoodsList({ title, list, card, button: ({ id }) => ({ name: '购买', goods: { id }, url: './buy' }) })
// @ts-expect-error: which goods is bought?
defineGoodsList({ title, list, card, button: () => ({ name: '购买' }) })
