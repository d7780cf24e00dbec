import type { StoreSort } from '@/utils/api/records/store'

/** In what order stores can be listed. */
export const storeSorts: readonly { name: string; key: StoreSort }[] = [
  { name: '综合排序', key: '' },
  { name: '销量', key: 'sales_volume' },
  { name: '距离', key: 'distance' },
  { name: '评分', key: 'praise' },
]
