import type { DiyBlock } from './types'
import type { GoodsGroupData } from './useLiveGoods'

/** A block whose goods come in groups, one for each tab. */
export interface GoodsTabsData {
  goodList?: Partial<DiyBlock<GoodsGroupData & { title?: string; subTitle?: string }>>[]
}

/** The group behind a tab as a block of its own; its title stands on the tab already. */
export function groupOf<Data extends GoodsTabsData>(block: DiyBlock<Data>, index: number) {
  const { data, computedStyle = {} } = block.data.goodList?.[index] ?? {}
  return { ...block, data: { ...data, title: undefined }, computedStyle }
}
