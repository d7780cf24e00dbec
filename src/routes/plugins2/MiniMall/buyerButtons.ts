import { orderButtons, type OrderButton } from '@/modules/orders/orderButtons'
import { openPage } from '@/platform/pages'
import type { OrderRecord } from '@/utils/api/records/order'
import { isInstallAddons } from '@/utils/mall/addons'

const comment: OrderButton = {
  key: 'comment',
  name: '去评论',
  look: 'main',
  act: ({ id: order_id }, { changed }) =>
    openPage('/plugins2/MiniMall/goods/comment', { order_id }, { on: { update: changed } }),
}

/** What can be done with goods that were bought of a member: they don't go into the mall's cart. */
export const buyerButtons = (order: OrderRecord, inList: boolean) =>
  orderButtons(order, { has: isInstallAddons, inList })
    .filter(({ key }) => key !== 'buy_again')
    .map((button) => (button.key === 'comment' ? comment : button))
