import type { Visit } from '../engine'
import { catalogue } from '../stock/goods/goods'
import { localShops } from '../stock/shops/localShops'
import { block, corners, goodsLink, link, nav, open } from './block'

const folder = '/customDesigns/Pelindor'

/** The home of the small shops of the neighbourhood. */
export function localShopsHome(visit: Visit) {
  const [shop] = visit.of(localShops)
  return [
    nav({
      name: '邻里小店',
      mainPage: { defColor: '#f6f3ee', paddingBottom: '12px' },
      share: { title: '在家门口的小店买，给自己攒养老金' },
    }),
    block(
      'carousel-img',
      { height: 150, imgAdArr: [{ imgUrl: 'banner/tea-low.svg', url: link(`${folder}/shopSelect`) }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    {
      funcListItem: { type: 'pelindor-member-card' },
      isShow: true,
      data: {},
      computedStyle: {
        background: '#fff',
        sizeObj: { marginTop: '10px', aroundMargin: '12px', marginBottom: '0px', posTop: '16px' },
        searchIpts: corners,
        nicknameColor: '#222',
        descColor: '#888',
        btnColor: '#e40030',
      },
    },
    block(
      'button-group',
      {
        iconList: [
          { btnText: '附近小店', imgUrl: 'icon/store.svg', link_params: link(`${folder}/shopSelect`) },
          {
            btnText: '到店付款',
            imgUrl: 'icon/scan.svg',
            link_params: link(`${folder}/pay/cashRegister?store_id=${shop?.id}`),
          },
          { btnText: '养老金', imgUrl: 'icon/wallet.svg', link_params: link(`${folder}/pension`) },
          { btnText: '实名认证', imgUrl: 'icon/shield.svg', link_params: link(`${folder}/real`) },
          {
            btnText: '代理收益',
            imgUrl: 'icon/chart.svg',
            link_params: link(`${folder}/earningsShare?type=agent`),
          },
          {
            btnText: '分享收益',
            imgUrl: 'icon/share.svg',
            link_params: link(`${folder}/earningsShare?type=share`),
          },
          {
            btnText: '推广收益',
            imgUrl: 'icon/team.svg',
            link_params: link(`${folder}/earningsShare?type=command`),
          },
          {
            btnText: '锁定收益',
            imgUrl: 'icon/lock.svg',
            link_params: link(`${folder}/earningsShare?type=lock`),
          },
          { btnText: '小店入驻', imgUrl: 'icon/shop.svg', link_params: link(`${folder}/shopEnter`) },
          { btnText: '购物车', imgUrl: 'icon/cart.svg', link_params: link(`${folder}/cart/index`) },
        ],
        buttonData: { shape: 'circle', single_line: 5 },
      },
      open,
    ),
    block('pelindor-store-goods', { titleRadio: true, title: '家门口的好货' }, { ...open, spacing: '8px' }),
    block(
      'commodity-group',
      {
        titleRadio: true,
        title: '商城热卖',
        goods: visit.of(catalogue).search({ sort: 'sales' }).slice(0, 4).map(goodsLink),
      },
      { ...open, spacing: '8px' },
    ),
  ]
}
