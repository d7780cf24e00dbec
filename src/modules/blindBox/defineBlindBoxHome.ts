import decorateCommodityGroup from '@/decorate/blocks/decorateCommodityGroup.vue'
import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import type { DiyPage } from '@/utils/api/records/decoration'

/** The home of a blind-box shop, whose goods go into the mall's cart. */
export function defineBlindBoxHome(load: () => Promise<DiyPage>) {
  return defineDecoratedHome({
    load,
    blocks: { 'carousel-img': { height: 300 }, 'button-group': {} },
    ownBlocks: { 'blindbox-goods': decorateCommodityGroup },
    buttons: [{ name: '购物车', icon: 'shopping-cart-o', opens: '/pages/cart/index' }],
  })
}
