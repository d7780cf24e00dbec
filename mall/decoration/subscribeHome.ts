import { priceText } from '../engine/format'
import type { Activity } from '../stock/campaigns/subscriptions'
import { block, card, link, nav, open } from './block'

/** What the editor keeps of an activity that is put on a page. */
export function pickedForReservation({ id, name, cover, price, goods, storeId }: Activity, from: string) {
  return {
    active_id: id,
    goods_id: goods?.id,
    store_id: storeId,
    type: goods ? 1 : 2,
    goods_type: storeId ? 2 : 1,
    title: name,
    img: cover,
    price: priceText(price),
    subscribe_time: from,
  }
}

/** The home of what is reserved ahead. */
export function subscribeHome(activities: readonly Activity[], from: string) {
  return [
    nav({
      name: '预约活动',
      mainPage: { defColor: '#f5f6f8', paddingBottom: '72px' },
      share: { title: '好东西，先约先得', desc: '新茶、课程和到店服务' },
    }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/workshop-low.svg', url: link('/plugins1/Subscribe/index') }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    block(
      'button-group',
      {
        iconList: [
          { btnText: '全部活动', imgUrl: 'icon/all.svg', link_params: link('/plugins1/Subscribe/index') },
          { btnText: '活动规则', imgUrl: 'icon/note.svg', link_params: link('/plugins1/Subscribe/rules') },
        ],
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    block(
      'subscribe-goods',
      { titleRadio: true, goods: activities.map((activity) => pickedForReservation(activity, from)) },
      card,
    ),
  ]
}
