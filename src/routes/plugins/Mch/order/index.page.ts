import { defineComponent, h } from 'vue'
import ShopOrderPage from '@/modules/shop/ShopOrderPage.vue'

export default defineComponent({
  name: 'MerchantOrder',
  render: () => h(ShopOrderPage, { kind: 'mall' }),
})
