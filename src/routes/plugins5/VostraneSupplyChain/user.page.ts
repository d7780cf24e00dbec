import { defineLedger } from '@/modules/ledger/defineLedger'
import { static_img_url } from '@/utils/mall/mall'
import { supplyApi } from './api'

const folder = '/plugins5/VostraneSupplyChain'
const tile = (name: string, picture: string, page: string) => ({
  name,
  icon: static_img_url(`addons/VostraneSupplyChain/${picture}.png`),
  opens: `${folder}/${page}`,
})

export default defineLedger({
  title: '权益中心',
  info: supplyApi.counts,
  head: ({ unpaid, delivering, completed }) => ({
    figures: [
      { title: '待付款', value: unpaid, opens: `${folder}/orderList?tabIndex=1` },
      { title: '处理中', value: delivering, opens: `${folder}/orderList?tabIndex=2` },
      { title: '已完成', value: completed, opens: `${folder}/orderList?tabIndex=3` },
    ],
    tiles: [
      tile('权益商品', 'gift', 'catesGoods'),
      tile('话费充值', 'phone', 'phoneRecharge'),
      tile('我的订单', 'order', 'orderList'),
    ],
  }),
  reload: 'show',
})
