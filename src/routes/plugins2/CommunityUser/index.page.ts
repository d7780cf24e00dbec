import { h } from 'vue'
import { membersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { static_img_url } from '@/utils/mall/mall'
import { handleTime } from '@/utils/values/dates'
import { communityApi } from './api'
import { scanWriteOff } from './scanWriteOff'

const tile = (name: string, picture: string, opens: string) => ({
  name,
  icon: static_img_url(`addons/Community/${picture}.png`),
  opens: `/plugins2/CommunityUser/${opens}`,
})

/** The point, and how many orders wait there, where that is told. */
async function office() {
  const point = await communityApi.point()
  const counts = await communityApi.counts().catch(() => undefined)
  return { ...point, waiting: counts?.tab_counts && (counts.tab_counts.pending_pickup ?? 0) }
}

export default defineLedger({
  title: '社区团购店主',
  info: office,
  infoFirst: true,
  gate: membersOnly,
  head: ({ logo_img, store_name, shop_mobile, business_time, waiting }) => ({
    person: { avatar_url: logo_img, nickname: store_name, marks: [shop_mobile, business_time] },
    main: { title: '待自提订单', value: waiting === undefined ? undefined : String(waiting) },
    buttons: [{ name: '扫码核销', run: scanWriteOff }],
    tiles: [
      tile('商品管理', '2', 'goodsManage'),
      tile('订单管理', '3', 'comList'),
      tile('财务对账', '1', 'financial'),
      tile('待核销订单', 'order-list', 'comList?tabIndex=3'),
    ],
  }),
  panel: () =>
    h(EntryList, {
      entries: [
        { name: '全部订单', opens: '/plugins2/CommunityUser/comList?tabIndex=0' },
        { name: '自提点设置', opens: '/plugins2/CommunityUser/settings' },
      ],
    }),
  caption: '最近待自提',
  list: communityApi.orders,
  query: { order_status: OrderStatus.shipped, shipping_type: ShippingType.pickup, keyword: '' },
  limit: 5,
  unpaged: true,
  row: ({ id, order_no, detail, created_at }) => ({
    title: order_no,
    time: handleTime(created_at),
    goods: detail.map(({ pic_url, goods_name, num }) => ({ pic_url, goods_name, num })),
    opens: `/plugins2/CommunityUser/comDetail?id=${id}`,
  }),
  emptyText: '暂无待自提订单',
  reload: 'show',
})
