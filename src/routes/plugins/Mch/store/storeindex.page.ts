import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { merchantApi } from '../api'
import { merchantShop } from '../merchantShop'
import AllMerchants from './AllMerchants.vue'

export default defineDecoratedHome({
  title: '联盟商户',
  load: () => merchantApi.diyInfo({}, { showLoading: true }),
  blocks: { 'carousel-img': { height: 420 }, 'button-group': {}, mch: {} },
  below: AllMerchants,
  buttons: [{ name: '购物车', icon: 'icon-xiazai3', opens: merchantShop.cartPage }],
  undecorated: '您还未装修,正在返回上一页',
})
