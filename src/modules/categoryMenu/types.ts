import type { GoodsCart } from '@/components/goodsAttr/krGoodsAttr.vue'
import type { CategoryGoodsQuery, GoodsRow } from '@/utils/api/records/goods'
import type { PageList } from '@/utils/api/records/page'

export interface MenuCategory {
  id: number
  name: string
  pic?: string
  child?: MenuCategory[]
}

/** As malls tell it: what lies below a category has either name. */
export interface ToldCategory extends Omit<MenuCategory, 'child'> {
  child?: ToldCategory[]
  sonArr?: ToldCategory[]
}

/** Whose goods the menu shows: the mall's, or those of one store. */
export interface MenuSource<Row = GoodsRow> {
  tree: () => Promise<ToldCategory[]>
  goods: (query: CategoryGoodsQuery) => Promise<PageList<Row>>
  open: (goods: Row) => void
  /** The page that looks for goods by a word. */
  search: string
  /** The cart that a goods joins; the mall's unless named. */
  cart?: (goods: Row) => GoodsCart
  /** A link to a category that isn't listed shows the goods of that category; without this it shows all goods. */
  showsUnlisted?: true
  /** Makes a goods a favourite (1), or no longer one (0), where that is possible. */
  collect?: (query: { goods_id: number; type: 0 | 1 }) => Promise<unknown>
}

/** The mall's settings for its category page. */
export interface MenuConfig {
  cats_third_style?: {
    /** 0: the first level begins with "全部". */
    is_hidden_first_all_type?: number
    /** 0: the second level begins with "全部". */
    is_hidden_second_all_type?: number
    /** 1: goods have larger pictures, in the layout with folding categories. */
    goods_show_style?: number
    /** 1: those pictures have a line around them. */
    second_type_border?: number
  }
}
