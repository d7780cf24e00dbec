import { serviceAddress } from '../customerService'
import type { Visit } from '../engine'
import { block, card, link, nav, open } from './block'

const toolsFor = (visit: Visit): [text: string, icon: string, route: string][] => [
  ['收货地址', 'address', '/plugins/pages/settings/address'],
  ['我的收藏', 'heart', '/plugins/pages/center/keep'],
  ['领券中心', 'coupon', '/plugins/pages/coupon/index'],
  ['推广中心', 'share', '/plugins/distribution/index'],
  [
    '联系客服',
    'service',
    `/plugins/pages/customerService/index?link=${encodeURIComponent(serviceAddress(visit))}`,
  ],
  ['会员中心', 'vip', '/plugins/pages/center/vipCenter'],
  ['设置', 'setting', '/plugins/pages/settings/setting'],
  ['全部应用', 'all', '/plugins/pages/diy_page/detail?id=2'],
]

export function userCentre(visit: Visit) {
  return [
    nav({
      name: '我的',
      mainPage: { defColor: '#f5f6f8', imgUrl: 'diy/ground/user.svg', paddingBottom: '12px' },
    }),
    block('member-info', { typeIndex: 1, contentList2: ['balance', 'score', 'coupon'], levelSel: {} }),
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
        iconList: toolsFor(visit).map(([btnText, icon, route]) => ({
          btnText,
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
