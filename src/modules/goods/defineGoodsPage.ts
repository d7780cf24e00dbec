import { defineComponent, h, type VNode } from 'vue'
import type { CommentSource } from '@/decorate/goodsDetail/commentSource'
import type { CartGroup } from '@/utils/api/records/cart'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { ShareData } from '@/utils/sharing/share'
import type { KnownFields } from '@/modules/records/types'
import type { GoodsEntry } from '../orderKinds'
import type { goodsDecoration } from './blocks'
import GoodsPage from './GoodsPage.vue'
import type { Sale } from './sale'

/** A way that the foot offers beside its buttons: `url` is a route, or "kefu" for the customer service. */
interface FootEntry {
  name: string
  icons: string
  url: string
}

interface GoodsPageOptions<Goods extends GoodsRecord, OneSale = Sale> {
  /** The goods with what its sale adds to it; asked for each time the page shows, as one may have bought it meanwhile. */
  load(): Promise<Goods>
  /** How the page is composed, where that takes more than to ask the mall: `goodsDecoration` is what it says. */
  decoration?: typeof goodsDecoration
  /** The foot's buttons, the main one last; or why nothing can be bought. */
  sales(goods: Goods): readonly (OneSale & KnownFields<Sale, OneSale>)[] | string
  /**
   * What the sale has to say, below the goods' name: open groups, a count-down, rules. It may start a sale of its own
   * with `sale`, and have the goods loaded again with `changed`.
   */
  panel?(goods: Goods): VNode | undefined
  /** Stands for the specification until one is chosen; the mall's own request to choose when left out. */
  unchosen?: string
  /** The mall's home and customer service when left out. */
  entries?: readonly (GoodsEntry | FootEntry)[]
  /** The cart that the foot leads to, too. */
  cart?: { page: string; list: () => Promise<CartGroup[]> }
  /** Who keeps what buyers say of it, when not the mall. */
  comments?: CommentSource
  /** What a share says of it, where that isn't its name and picture. */
  share?(goods: Goods, forMenu?: boolean): Promise<ShareData>
  /** Further pages, in a menu of the page's bar. */
  menu?: { icon: string; text: string; url: string }[]
}

/** A definition whose own types have been checked. */
export type AnyGoodsPage = GoodsPageOptions<GoodsRecord>

/**
 * The page of a goods in a campaign: the mall's own page of it with the campaign's prices, panel and ways to buy. Its
 * types come from its call.
 */
export function defineGoodsPage<Goods extends GoodsRecord, OneSale extends Sale = Sale>(
  page: GoodsPageOptions<Goods, OneSale>,
) {
  const checked = page as GoodsPageOptions<never> as AnyGoodsPage
  return defineComponent({ name: 'GoodsPage', render: () => h(GoodsPage, { page: checked }) })
}
