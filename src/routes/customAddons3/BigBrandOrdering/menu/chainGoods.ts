import type { Amount } from '@/utils/values/money'

/** The server's ids come as numbers or texts, and go back as they came. */
type Id = number | string

interface Names {
  name: string
}
interface Choices extends Names {
  /** So many at most; absent: one, which can only be replaced. */
  maxCount?: number
}

/** The place of a specification's value among those of its attribute; some come in a list. */
export type Positions = Record<string, number | string | (number | string)[]>

/**
 * What a goods is chosen by and what it is then ordered as. The mall passes on what the chain says: each has fields of
 * its own, and a goods has only those of its chain.
 */
export interface ChainGoods {
  goods_price?: Amount
  skuCode?: string
  /** HTML */
  desc?: string

  /** `lk`: names and values of each attribute. */
  saleAttrGroupNames?: Record<string, string>
  saleAttrGroupValues?: Record<string, string[]>
  skuList?: { skuCode: string; goods_price?: Amount; skuSaleAttrSeq?: Positions }[]

  /** `nx`, `mcd`, `cot`: only what has an `attrCode` decides the specification. */
  comboItems?: (Choices & { choicesCode: Id; attrCode?: Id; items: (Names & { code: Id })[] })[]
  naixue_sku_infos?: {
    skuCode: string
    goods_price?: Amount
    amount?: Amount
    price?: Amount
    realPrice?: Amount
    sellPrice?: Amount
    specs?: { attrCode: Id; code: Id }[]
  }[]

  /** `chagee`; other chains' goods may have specifications of this shape, too. */
  goodsSpecList?: (Names & { specId: Id; items: (Names & { specValueId: Id })[] })[]
  goodsSkuList?: { skuId: Id; goods_price?: Amount; price?: Amount; skuItemList?: { specValueId: Id }[] }[]

  /** `sbk`: "Cupsize" and "Temperature" decide the specification. */
  attributeList?: (Names & { attributeName: string; items: (Names & { code: Id })[] })[]
  coffee_sku_mapping?: Record<string, { sku_id: Id; goods_price?: Amount }>
  code_to_attribute_map?: Record<string, string>

  /** `kfc`, where the id has two parts, and `pzh`. */
  condimentList?: (Choices & { condimentLinkId: Id; items: (Names & { linkId: Id })[] })[]

  /** `tas` */
  packageGroupList?: (Choices & { packageGroupId: Id; items: (Names & { skuId: Id })[] })[]

  /** `dicos` */
  roundList?: (Choices & { round: Id; items: (Names & { systemId: Id })[] })[]
}
