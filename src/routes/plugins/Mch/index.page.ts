/*
 * Shows the mall's offer to become a merchant and leads on to the agreement and the application.
 */
import { defineRecruitment } from '@/modules/recruitment/defineRecruitment'
import { dollarsSymbol } from '@/utils/values/money'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { merchantApi } from './api'

export default defineRecruitment({
  load: () => merchantApi.storeRecruit(),
  application: '/plugins/Mch/storeRecruit',
  agreement: '/plugins/Mch/agreement',
  picture: 'addons/Mch/rztj.png',
  // A function, so the symbol is read when needed, not when the module loads.
  symbol: () => dollarsSymbol(),
  goodsPage: ({ id }) => mallGoodsPage(id),
})
