import type { SkuRecord } from '@/utils/api/records/goods'
import type { CreatedOrder, OrderData, PricePreview } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface Named {
  id: number
  name: string
}

interface CustomProSetting {
  /** 0: switched off. */
  is_enable: number
  background_pic?: string
  wine_name?: string
  wine_box_name?: string
  smell_list?: Named[]
  /** Kinds of wine. */
  wine_list?: Named[]
  box_list?: Named[]
}

export interface WineGoods {
  id: number
  goods_name: string
  cover_pic: string
  price: Amount
  /** JSON text of a list of pictures. */
  bannar_pic?: string
  /** HTML. */
  detail?: string
  video_url?: string
  video_cover_pic?: string
}

/** The sizes of bottle that a wine comes in, or that a box is made for. */
export interface WineSpecs {
  /** JSON text of `AttrGroup[]`. */
  attr_groups: string
  /** `attr_value`: millilitres of one bottle. */
  attr: (SkuRecord & { attr_value: Amount })[]
}

export interface WineBodyRow {
  id: number
  goods?: WineGoods
  smell_name?: string
  type_name?: string
  attr_text?: string
}

export interface WineBody extends Omit<WineBodyRow, 'attr_text'> {
  goods: WineGoods
  attr_config: WineSpecs
}

export interface WineBoxRow {
  id: number
  goods?: WineGoods
  attr_text?: string
}

export interface WineBox extends WineBoxRow {
  goods: WineGoods
  attr_config: WineSpecs
}

/** A blank label, and its place in the scene as fractions of the scene's width and height. */
export interface LabelPlace {
  previewUrl: string
  x: Amount
  y: Amount
  width: Amount
  height: Amount
}

export interface DesignSceneConfig {
  /** The picture in which finished box and bottle are placed. */
  url?: string
  wine_box_config?: LabelPlace
  wine_config?: LabelPlace
}

export const ResourceType = { systemPicture: 1, font: 2, ownPicture: 3 } as const

export interface CustomResource {
  id: number
  /** The picture or the font's file. */
  url: string
  name?: string
  /** 1: the font of new texts. */
  is_default?: number
}

/** What has been chosen of a wine or a box. */
export interface WineChoice {
  goods_id: number
  attr_id: number
  /** Bottles. */
  num: number
  /** Millilitres of all bottles together. */
  attrValue: number
}

/** How a saved choice comes back. */
interface ShownChoice extends WineChoice {
  goods?: Pick<WineGoods, 'goods_name' | 'cover_pic' | 'price'> & { smell_name?: string; type_name?: string }
}

/** The pictures of a design: the bottle's label, the box's, and both in the scene. */
export interface DesignPictures {
  wine_view: string
  box_view: string
  overview: string
}

/** What the next order is made of; each part is empty until it is chosen. */
export interface UserCustomConfig {
  wine_config: Partial<ShownChoice>
  wine_box_config: Partial<ShownChoice & { preview_pic: DesignPictures }>
}

interface CustomOrderGoods {
  goods_name?: string
  num?: number
  goods_price?: Amount
  goods_details?: { pic_url?: string; subtitle?: string }[]
}

/** What an order is made like. */
export interface CustomData {
  /** The pictures come as a list or by their names. */
  wine_box_config?: { goods?: { goods_name?: string }; preview_pic?: string[] | DesignPictures }
  wine_config?: { smell_name?: string; type_name?: string }
}

export interface CustomOrderPreview extends Omit<PricePreview, 'group_order_goods'> {
  group_order_goods?: { goods: CustomOrderGoods[] }[]
  custom_data?: CustomData
  wine_box_total_pay_money?: Amount
  wine_total_pay_money?: Amount
}

/** The goods are what was saved before. */
export interface WineOrder {
  type: string
  /** Without an address its fields are empty. */
  data: Omit<OrderData, 'address_id'> & {
    address_id: number | ''
    contact_name: string
    contact_phone: string
  }
}

/** `capacity`: what was chosen so far, in millilitres. */
type WineQuery = PageQuery & { capacity: Amount }
type DetailQuery = { id: number | string; capacity: Amount }

export const customProApi = addonApi('custom-pro/v1', {
  numbers: ['attrValue'],
  /** The add-on's setting. */
  getUserInfo: get<{}, CustomProSetting>('default/config'),
  getBodyList: get<WineQuery & { smell_id?: number; type_id?: number }, PageList<WineBodyRow>>('goods/wine'),
  getBoxList: get<
    WineQuery & { min_price?: Amount; max_price?: Amount; box_type_id?: number },
    PageList<WineBoxRow>
  >('goods/wine-box'),
  getBodyInfo: get<DetailQuery, WineBody>('goods/wine-detail'),
  getBoxInfo: get<DetailQuery, WineBox>('goods/wine-box-detail'),
  /** Where the labels of a box and its bottles lie. */
  getBoxConfig: get<{ id: number | string }, DesignSceneConfig | null>('goods/wine-box-config-detail'),
  getResourceList: get<PageQuery & { type: number }, PageList<CustomResource>>('default/resource'),
  toSaveImage: post<{ url: string }, null>('user/save-file'),
  toDeleteImage: post<{ id: number }, null>('user/delete-file'),
  /** Nothing for who has saved none. */
  getSaveConfig: get<{ is_new: number | string }, UserCustomConfig | null>('user/user-custom-config'),
  /** Replaces all that was saved. */
  toSaveConfig: post<UserCustomConfig, null>('user/save-user-custom-config'),
  /** The goods are what was saved with `toSaveConfig`; `is_use_income_manager_voucher` switches all deductions. */
  toPreview: post<WineOrder, CustomOrderPreview>('order/preview'),
  toCreateOrder: post<WineOrder & { remark: { 0: string } }, CreatedOrder>('order/create'),
})
