/*
 * Holds the order lists a mall may offer and picks those whose addon is installed. The check runs
 * on each call, so the result follows the addons installed at that moment.
 */
import { isInstallAddons, type AddonKey } from '@/utils/mall/addons'

interface OrderList {
  name: string
  /** As the list's own page calls itself. */
  type: string
  url: string
  addon?: AddonKey
}

const orderLists: OrderList[] = [
  { name: '商城订单', type: 'default', url: '/plugins/pages/order/list' },
  {
    name: '服务订单',
    type: 'HomeMaking',
    url: '/plugins4/Housekeeping/service_order/list',
    addon: 'HomeMaking',
  },
  {
    name: '权益商品订单',
    type: 'equityGoods',
    url: '/plugins5/VostraneSupplyChain/orderList',
    addon: 'VostraneSupplyChain',
  },
  { name: '电影票订单', type: 'CordwynMovie', url: '/customAddons1/Movie/order/list', addon: 'CordwynMovie' },
  {
    name: '实体店订单',
    type: 'ScoreGame',
    url: '/customAddons/ScoreGame/physicalStore/orderList',
    addon: 'ScoreGame',
  },
  { name: '蛋糕订单', type: 'Cake', url: '/plugins2/Cake/order/list', addon: 'Cake' },
]

/** The order lists between which a shopper of this mall can change. */
export function openOrderLists() {
  // An entry without an addon passes unchecked, so 商城订单 is always there and the result is never
  // empty. The order of the table is kept.
  return orderLists.filter(({ addon }) => !addon || isInstallAddons(addon))
}
