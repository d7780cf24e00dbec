import { formatAddress } from '@/platform/pages'

export const storeHome = (store_id: number | string) =>
  formatAddress({ route: '/plugins2/Store/store/index', query: { store_id } })

export const merchantHome = (mch_id: number | string) =>
  formatAddress({ route: '/plugins/Mch/store/index', query: { mch_id } })
