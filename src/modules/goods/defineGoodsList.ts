import { h, type CSSProperties, type VNode } from 'vue'
import { goodsCard, type GoodsCard, type GoodsLayout } from '@/components/goodsCard'
import type { GoodsRecord, GoodsRow } from '@/utils/api/records/goods'
import type { PagedData } from '@/utils/server/pagedReply'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { defineLedger } from '../ledger/defineLedger'
import type { LedgerFrame, ListCall, RowOf } from '@/modules/ledger/types'
import type { KnownFields } from '@/modules/records/types'
import GoodsShelf from './GoodsShelf.vue'
import type { Sale } from './sale'

/** A way to have a goods that lies in a list. */
export interface ShelfSale extends Sale {
  goods: { id: number }
  /** Asks for its specifications, where the mall's own call doesn't know the goods. */
  load?: (goods: { id: number }) => Promise<GoodsRecord>
}

/** What only one page's cards have. The list is loaded anew when a `head` or `strip` emits `end`: its clock has run out. */
export interface ShelfParts<Goods> {
  /** Above picture and text, as wide as the card. */
  head?(goods: Goods): VNode
  /** On the picture. */
  over?(goods: Goods): VNode
  /** In place of the button: `h(CartButton, { goods })`. */
  action?(goods: Goods): VNode
  /** Below the card's text. */
  strip?(goods: Goods): VNode
}

/** Servers leave gaps in their lists. */
type GoodsOf<Data> = NonNullable<RowOf<Data>>
const isThere = <Row>(row: Row): row is NonNullable<Row> => row !== null && row !== undefined

interface Draws<Data, Info, Card> {
  /** Names may come from the list's reply and from the page's summary. A record without goods shows nothing. */
  card(
    goods: GoodsOf<Data>,
    data: Data,
    info: Partial<Info>,
  ): (Card & KnownFields<GoodsCard, Card>) | null | undefined
}

/** The mall's own rows are drawn without being told how. */
type Drawn<Data, Info, Card> =
  GoodsOf<Data> extends GoodsRow ? Partial<Draws<Data, Info, Card>> : Draws<Data, Info, Card>

interface Shelf<Data, OneSale> {
  /** One below the other unless given. */
  layout?: GoodsLayout
  /** Stands above the goods. */
  heading?: string
  /** The page that a tap opens; the mall's own page of the goods where `card` is left out. */
  link?(goods: GoodsOf<Data>): string
  /** A text does what a tap does; else the way to have that goods. */
  button?: string | ((goods: GoodsOf<Data>) => (OneSale & KnownFields<ShelfSale, OneSale>) | undefined)
  buttonStyle?: CSSProperties
  parts?: ShelfParts<GoodsOf<Data>>
}

/**
 * A list of goods: a ledger whose records are cards, with its tabs, filters and panel. Its types come from its call: a
 * field or a filter that the call doesn't know doesn't compile.
 */
export function defineGoodsList<
  Query,
  Data extends PagedData<unknown>,
  Info extends object = object,
  InfoQuery = object,
  Card extends GoodsCard = GoodsCard,
  OneSale extends ShelfSale = ShelfSale,
>(
  list: Omit<LedgerFrame<Query, Data, Info, never, InfoQuery>, 'head'> &
    ListCall<Query, Data, Info, InfoQuery> &
    Shelf<Data, OneSale> &
    Drawn<Data, Info, Card>,
) {
  const { card, layout = 'row', heading, link, button, buttonStyle, parts, ...ledger } = list
  type Goods = GoodsOf<Data>
  const usualLink = (goods: Goods) => mallGoodsPage((goods as Goods & GoodsRow).id)
  return defineLedger<Query, Data, Info, never, never, InfoQuery>({
    emptyText: '暂无商品',
    ...ledger,
    rows: (goods: RowOf<Data>[], data: Data, info: Partial<Info>) =>
      h(GoodsShelf<Goods>, {
        goods: goods.filter(isThere),
        card: (one) => (card ? card(one, data, info) : goodsCard(one as Goods & GoodsRow)),
        layout,
        heading,
        link: link ?? (card ? undefined : usualLink),
        button,
        buttonStyle,
        parts,
      }),
  })
}
