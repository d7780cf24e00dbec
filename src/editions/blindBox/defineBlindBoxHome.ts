import decorateCommodityGroup from '@/decorate/blocks/decorateCommodityGroup.vue'
import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import type { BlindBoxEdition } from './editions'

/** The home of a blind-box shop, whose goods go into the mall's cart. */
export function defineBlindBoxHome({ api }: BlindBoxEdition) {
  return defineDecoratedHome({
    load: api.diyIndex,
    isPlaceless: true,
    blocks: { 'carousel-img': { height: 300 }, 'button-group': {} },
    ownBlocks: { 'blindbox-goods': decorateCommodityGroup },
    buttons: [{ name: '购物车', icon: 'shopping-cart-o', opens: '/pages/cart/index' }],
  })
}
