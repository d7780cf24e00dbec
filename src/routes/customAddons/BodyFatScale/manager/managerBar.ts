import { h } from 'vue'
import AddonTabBar from '@/components/AddonTabBar.vue'
import type { TabEntry } from '@/components/tabBar'

/** Under the pages of a store's manager. */
export const managerBar = (storeId: number | string) =>
  h(AddonTabBar<TabEntry>, {
    entries: [
      { text: 'OstrelAI体测仪', icon: 'wap-home-o', route: '/customAddons/BodyFatScale/manager/index' },
      {
        text: '划扣',
        icon: 'gold-coin-o',
        route: `/customAddons/BodyFatScale/manager/deduct?storeId=${encodeURIComponent(storeId)}`,
      },
    ],
  })
