import type { CSSProperties } from 'vue'
import type { DiyLink } from '@/utils/page/links'
import type { GoodsType } from '@/utils/api/records/goods'
import type { Amount } from '@/utils/values/money'

/** Lengths come ready-made ("12px"); a bare number is px. */
export type Length = string | number

/** A ground is written as a colour or as a set of style entries, depending on the editor's age. */
export type Ground = string | CSSProperties

/** The styles that the mall's page editor has worked out for a block. Which of them count is up to the block. */
export interface BlockStyle {
  marginTop?: Length
  marginBottom?: Length
  /** Left and right. */
  aroundMargin?: Length
  /** Between the items. */
  spacing?: Length
  /** Margins of the inner box. */
  spaceStyle?: CSSProperties
  /** Ground of the whole block. */
  searchBox?: Ground
  bgColor?: string
  /** Ground of the inner box. */
  boxBg?: string
  goodsBg?: string
  btnBackground?: string
  btnTextColor?: string
  titleColor?: string
  /** Merged into every item: corners, borders. */
  searchIpts?: CSSProperties
  /** "shandow" is how the editor writes it. */
  tabItem?: { value?: string; color?: string }
}

/** One block of a decorated page, as its component gets it in `activeItem`. */
export interface DiyBlock<Data extends object = Record<string, unknown>, Style extends object = {}> {
  funcListItem: { type: string; title?: string; template_id?: number | string; [setting: string]: unknown }
  isShow: boolean
  /** Per member level, whether the block is shown. */
  permission?: { list?: { level: number | string; checked: boolean }[] }[]
  data: Data
  computedStyle: BlockStyle & Style
  /** Sent along when the block asks for live data. */
  site?: number
  id?: number
}

/** `data` of the navigation block: settings of the whole page. */
export interface DiyPageSettings {
  name?: string
  /** 1: no place; 2 and 3: the page follows the chosen place or pick-up point. */
  locationStyle?: number
  /** 2: the page begins under the navigation bar, which lies over it. */
  styleChoose?: number
  mainPage?: {
    imgUrl?: string
    defColor?: string
    paddingTop?: Length
    paddingBottom?: Length
    paddingLeft?: Length
    paddingRight?: Length
  }
  share?: { title?: string; desc?: string; appletImg?: string; officialAccountImg?: string }
}

/** A goods that the mall's staff picked for a block; also a link to it. */
export interface DiyGoodsLink extends DiyLink {
  title?: string
  params: DiyGoods
}

export interface DiyGoods {
  id: number | string
  title: string
  subtitle?: string
  img: string
  price: Amount
  original_price?: Amount
  sales_num?: Amount
  /** 0: goes into the cart without a choice. */
  is_attr?: number
  goods_type?: GoodsType
  member_price_is_show?: number
  member_price?: Amount
  open_type?: string
  route?: string
  goods_id?: number | string
  activity_id?: number | string
  /** Goods of a physical store. */
  store_id?: number | string
  show_type?: number
}
