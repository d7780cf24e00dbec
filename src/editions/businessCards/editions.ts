import { tabBar, type TabEntry } from '@/components/tabBar'

/** One of two add-ons that show the same cards, each on pages of its own. */
export interface CardEdition {
  home: string
  tabs: TabEntry[]
  /** What salespeople hand on to customers: how its list is called, and the page of one. */
  material: { title: string; page: string; tellsShares?: boolean }
}

export const businessCard: CardEdition = {
  home: '/plugins2/BusinessCard/index',
  tabs: [
    { text: '名片', route: '/plugins2/BusinessCard/index', icon: 'idcard' },
    { text: '名片夹', route: '/plugins2/BusinessCard/list', icon: 'friends-o', isOver: true },
    { text: '访客', route: '/plugins2/BusinessCard/recentCustomers', icon: 'eye-o' },
    { text: '我的', route: '/plugins2/BusinessCard/my', icon: 'user-o' },
    { text: '客户', route: '/plugins2/BusinessCard/client', icon: 'chart-trending-o' },
  ],
  material: { title: '资料', page: '/plugins2/BusinessCard/materialDetail', tellsShares: true },
}

export const olderCard: CardEdition = {
  home: '/plugins2/Card/index',
  tabs: [
    { text: '名片', route: '/plugins2/Card/index', icon: 'idcard' },
    { text: '名片夹', route: '/plugins2/Card/list', icon: 'friends-o', isOver: true },
    { text: '素材', route: '/plugins2/Card/material', icon: 'description-o' },
    { text: '动态', route: '/plugins2/Card/log', icon: 'eye-o' },
    { text: '我的', route: '/plugins2/Card/my', icon: 'user-o' },
  ],
  material: { title: '素材', page: '/plugins2/Card/materialDetail' },
}

/** For the main pages of each: `export default withBusinessCardTabs(defineLedger({ … }))`. */
export const withBusinessCardTabs = tabBar(() => businessCard.tabs)
export const withCardTabs = tabBar(() => olderCard.tabs)
