import { defineComponent, h } from 'vue'
import ShopOrderPage from '@/modules/shop/ShopOrderPage.vue'

export default defineComponent({
  name: 'StoreOrder',
  render: () => h(ShopOrderPage, { kind: 'Store' }),
})
