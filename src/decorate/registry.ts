import { computed, shallowRef, watch } from 'vue'
import type { Component } from 'vue'
import type { DiyBlock } from './types'
import decorateAuxiliaryBlank from './blocks/decorateAuxiliaryBlank.vue'
import decorateAuxiliaryLine from './blocks/decorateAuxiliaryLine.vue'
import decorateButtonGroup from './blocks/decorateButtonGroup.vue'
import decorateCommodityGroup from './blocks/decorateCommodityGroup.vue'
import decorateImgAd from './blocks/decorateImgAd.vue'
import decoratePlacard from './blocks/decoratePlacard.vue'
import decorateSearch from './blocks/decorateSearch.vue'
import decorateTitleBlock from './blocks/decorateTitleBlock.vue'
import diySwiper from './blocks/diySwiper.vue'

/** Most pages begin with these: they come with the page itself. */
const firstBlocks = {
  search: decorateSearch,
  'carousel-img': diySwiper,
  'button-group': decorateButtonGroup,
  placard: decoratePlacard,
  'title-block': decorateTitleBlock,
  'img-ad': decorateImgAd,
  'auxiliary-blank': decorateAuxiliaryBlank,
  'auxiliary-line': decorateAuxiliaryLine,
  'commodity-group': decorateCommodityGroup,
  'commodity-location-group': decorateCommodityGroup,
  'mall-commodity-group': decorateCommodityGroup,
}

export type Blocks = typeof firstBlocks & typeof import('./furtherBlocks').furtherBlocks
/** What a block's component takes as `activeItem`. */
export type ActiveItem<Block extends abstract new (...values: never) => { $props: { activeItem: unknown } }> =
  InstanceType<Block>['$props']['activeItem']

/** All others come together, with one request, when a page has one of them. */
const furtherBlocks = shallowRef<Record<string, Component>>()

/** The component of a block's type; `own` are those that only the page itself has. */
export function useBlockComponents(blocks: () => readonly DiyBlock[], own: () => Record<string, Component>) {
  const components = computed<Record<string, Component>>(() => ({
    ...furtherBlocks.value,
    ...firstBlocks,
    ...own(),
  }))
  watch(
    () =>
      !furtherBlocks.value && blocks().some(({ funcListItem }) => !(funcListItem.type in components.value)),
    async (missing) => {
      if (missing) furtherBlocks.value = (await import('./furtherBlocks')).furtherBlocks
    },
    { immediate: true },
  )
  return (block: DiyBlock) => components.value[block.funcListItem.type]
}
