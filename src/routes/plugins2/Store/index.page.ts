import { h } from 'vue'
import { defineRecruitment } from '@/modules/recruitment/defineRecruitment'
import { openPage } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { EntryMode } from '@/utils/api/records/recruitment'
import { dollarsSymbol } from '@/utils/values/money'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import EntryTerms from './EntryTerms.vue'

const marketing_type = 'Store'
/** Where a condition that the mall describes is met, by the setting's `url_type`. */
const pages: Record<number, string> = {
  1: '/plugins2/Store/store/storeindex',
  2: '/plugins7/StoreEntryLimit/index',
}

export default defineRecruitment({
  load: () => addonCalls.Store.storeRecruit(),
  application: '/plugins2/Store/storeRecruit',
  agreement: '/plugins2/Store/agreement',
  verification: '请进行企业认证',
  picture: 'addons/Store/rztj.png',
  symbol: () => dollarsSymbol('store'),
  goodsPage: ({ id }) => mallGoodsPage(id, { marketing_type, params: JSON.stringify({ marketing_type }) }),
  condition({ settings: { mode, mode_3 } }) {
    if (mode !== EntryMode.described) return undefined
    const page = pages[mode_3?.url_type ?? 0]
    return { text: mode_3?.text ?? '', run: page ? () => openPage(page) : undefined }
  },
  panel: ({ settings: { mode_3 } }) => mode_3 && h(EntryTerms, { terms: mode_3 }),
})
