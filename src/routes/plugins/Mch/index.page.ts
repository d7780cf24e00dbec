import { defineRecruitment } from '@/modules/recruitment/defineRecruitment'
import { formatAddress } from '@/platform/pages'
import { dollarsSymbol } from '@/utils/values/money'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { merchantApi } from './api'

export default defineRecruitment({
  load: () => merchantApi.storeRecruit(),
  application: '/plugins/Mch/storeRecruit',
  agreement: ({ settings }) =>
    formatAddress({ route: '/plugins/Mch/agreement', query: { content: settings.dow_center_agreement } }),
  picture: 'addons/Mch/rztj.png',
  symbol: () => dollarsSymbol(),
  goodsPage: ({ id }) => mallGoodsPage(id),
})
