import type { ActiveItem, Blocks } from '@/decorate/registry'
import type { DiyBlock, DiyGoodsLink, DiyPageSettings } from '@/decorate/types'
import type { goodsBlocks } from '@/modules/goods/blocks'
import type { userBlocks } from '@/routes/pages/user/blocks'
import type { DiyLink } from '@/utils/page/links'
import { priceText } from '../engine/format'
import { appRoutes } from '../engine/samples'
import type { Goods } from '../stock/goods/goods'

type Known = Blocks & typeof userBlocks & typeof goodsBlocks

/** A block as the page editor would save it. Settings that the block's component doesn't know don't compile. */
export function block<Type extends keyof Known>(
  type: Type,
  data: ActiveItem<Known[Type]>['data'],
  computedStyle: ActiveItem<Known[Type]>['computedStyle'] = {},
  permission: DiyBlock['permission'] = [],
) {
  return { funcListItem: { type }, isShow: true, permission, data, computedStyle }
}

/** The page's own settings; they come first. */
export function nav(data: DiyPageSettings) {
  return { funcListItem: { type: 'nav' }, isShow: true, data, computedStyle: {} }
}

/** Opens over its page while a red packet waits for whoever looks at it. */
export const invitationPopup = {
  funcListItem: { type: 'invitation-bonus' },
  isShow: true,
  data: { value: true, bgUrl: 'banner/packet-tall.svg', bgBtn: 'activity/claim_btn.svg' },
}

export function link(route: string): DiyLink {
  return { open_type: 'navigate', route }
}

/** The first `count` entries whose pages the app has: those at the end stand in for pages that are still to come. */
export function entries<Entry extends { route: string }>(count: number, wanted: Entry[]) {
  return wanted.filter(({ route }) => appRoutes.includes(route.split('?')[0] ?? '')).slice(0, count)
}

/** A goods as the editor copies it into a page when it is picked. */
export function goodsLink({
  id,
  name,
  subtitle,
  gallery,
  price,
  listPrice,
  sold,
  groups,
}: Goods): DiyGoodsLink {
  const route = `/plugins/pages/goods/detail?proId=${id}`
  return {
    title: name,
    route,
    navigate: 'navigateTo',
    params: {
      id,
      title: name,
      subtitle,
      img: gallery[0],
      price: priceText(price),
      original_price: priceText(listPrice),
      sales_num: sold,
      is_attr: groups.length ? 1 : 0,
      open_type: 'page',
      route,
    },
  }
}

/** The white card in which most blocks stand, as far from the page's edges as all others. */
export const card = { marginTop: '10px', aroundMargin: '12px', boxBg: '#fff' }
export const open = { marginTop: '10px', aroundMargin: '12px' }
export const corners = {
  'border-top-left-radius': '10px',
  'border-top-right-radius': '10px',
  'border-bottom-right-radius': '10px',
  'border-bottom-left-radius': '10px',
}
