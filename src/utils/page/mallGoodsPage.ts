import { formatAddress, type QueryInput } from '@/platform/pages'

/** The page of a goods that the mall itself sells. */
export const mallGoodsPage = (proId: number | string | undefined, query?: QueryInput) =>
  formatAddress({ route: '/plugins/pages/goods/detail', query: { proId, ...query } })
