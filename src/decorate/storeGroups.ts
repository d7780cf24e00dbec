import type { DiyBlock } from './types'

/** Categories of stores; the first one's look is that of all. */
export interface StoreGroups {
  goodList?: Partial<DiyBlock<{ title?: string; cate_id?: number | string }>>[]
}
