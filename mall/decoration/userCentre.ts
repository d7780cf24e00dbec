import { serviceAddress } from '../stock/customerService'
import type { Visit } from '../engine'
import { block, card, entries, link, nav, open } from './block'

const tools = (visit: Visit) => [
  { name: '收货地址', icon: 'address', route: '/plugins/pages/settings/address' },
  { name: '我的收藏', icon: 'heart', route: '/plugins/pages/center/keep' },
  { name: '领券中心', icon: 'coupon', route: '/plugins4/newCoupon/index' },
  { name: '推广中心', icon: 'share', route: '/plugins/public/promotion/index' },
  {
    name: '联系客服',
    icon: 'service',
    route: `/plugins/pages/customerService/index?link=${encodeURIComponent(serviceAddress(visit))}`,
  },
  { name: '我的课程', icon: 'course', route: '/plugins/course/order/myCourse' },
  { name: '设置', icon: 'setting', route: '/plugins/pages/settings/setting' },
  { name: '全部应用', icon: 'all', route: '/dev/apps' },
  { name: '充值有礼', icon: 'recharge_balance', route: '/plugins/recharge_balance/index' },
]

const assets = [
  { key: 'balance', route: '/plugins/pages/assets/balance/index' },
  { key: 'score', route: '/plugins/pages/assets/currency/index' },
  { key: 'coupon', route: '/plugins/pages/coupon/index' },
  { key: 'favourite', route: '/plugins/pages/center/keep' },
]

export function userCentre(visit: Visit) {
  return [
    nav({
      name: '我的',
      mainPage: { defColor: '#f5f6f8', imgUrl: 'diy/ground/user.svg', paddingBottom: '12px' },
    }),
    block('member-info', {
      typeIndex: 1,
      contentList2: entries(3, assets).map(({ key }) => key),
      levelSel: {},
    }),
    block('order-icon-group', { title: '我的订单' }, card),
    block(
      'img-ad',
      { imgAdArr: [{ imgUrl: 'banner/member.svg', url: link('/plugins/pages/center/vipCenter') }] },
      { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block(
      'button-group',
      {
        title: '常用服务',
        iconList: entries(8, tools(visit)).map(({ name, icon, route }) => ({
          btnText: name,
          imgUrl: `icon/${icon}.svg`,
          link_params: link(route),
        })),
        buttonData: { shape: 'round', single_line: 4 },
      },
      card,
    ),
    block('auxiliary-blank', {}, { height: '6px', ...open }),
  ]
}
