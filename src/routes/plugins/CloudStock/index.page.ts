import { cloudStockApi } from '@/editions/cloudStock/api'
import { defineAgentHome } from '@/editions/cloudStock/defineAgentHome'
import { static_img_url } from '@/utils/mall/mall'

const tile = (name: string, picture: string, opens = `./${picture}`) => ({
  name,
  icon: static_img_url(`addons/CloudStock/${picture}.png`),
  opens,
})

export default defineAgentHome({
  load: cloudStockApi.index,
  figures: ({ tiles = [] }) => tiles.map(({ title, value, route }) => ({ title, value, opens: route })),
  onCards: (figures) => figures.length > 3,
  parent: ({ is_show_parent, parent_title, parent_user_nickname = '' }) =>
    is_show_parent === 1 && parent_title ? `${parent_title}：${parent_user_nickname}` : undefined,
  services: ({ is_show_my_service, is_show_agent_service }) => [
    ...(is_show_my_service === 0
      ? []
      : [
          {
            title: '我的服务',
            tiles: [
              tile('云仓货款', 'loanAmount'),
              tile('我的收益', 'balance'),
              tile('资金明细', 'capitalDetails'),
              tile('积分明细', 'scoreDetails'),
              tile('业绩明细', 'shippingDetails'),
              tile('代理库存', 'agentStock'),
              tile(
                '差价礼包',
                'price_difference_gift_package',
                '/customAddons/PriceDifferenceGiftPackage/index',
              ),
            ],
          },
        ]),
    ...(is_show_agent_service === 0
      ? []
      : [
          {
            title: '代理服务',
            tiles: [
              tile('我的库存', 'myInventory'),
              tile('我的提货单', 'extractGoods'),
              tile('我的供货商', 'mySuppliers'),
              tile('批发商管理', 'wholesalerManage'),
              tile('设定代理身份', 'setIdentity'),
            ],
          },
        ]),
  ],
})
