import { computed, ref, shallowRef, watch, type Component } from 'vue'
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

/**
 * The blocks whose components are there, with those; `own` are components that only the page itself has. What follows a
 * block that is still to come waits for it, so that nothing is pushed down while somebody reads or taps.
 */
export function useDrawnBlocks(blocks: () => readonly DiyBlock[], own: () => Record<string, Component>) {
  const components = computed<Record<string, Component>>(() => ({
    ...furtherBlocks.value,
    ...firstBlocks,
    ...own(),
  }))
  const hasFailed = ref(false)
  const firstMissing = computed(() =>
    furtherBlocks.value
      ? -1
      : blocks().findIndex(({ funcListItem }) => !(funcListItem.type in components.value)),
  )
  watch(
    () => firstMissing.value >= 0,
    async (isMissing) => {
      if (!isMissing) return
      try {
        furtherBlocks.value = (await import('./furtherBlocks')).furtherBlocks
      } catch (error) {
        console.error(error)
        hasFailed.value = true
      }
    },
    { immediate: true },
  )
  return computed(() => {
    const isWaiting = firstMissing.value >= 0 && !hasFailed.value
    const known = isWaiting ? blocks().slice(0, firstMissing.value) : blocks()
    return known.map((block) => ({ block, component: components.value[block.funcListItem.type] }))
  })
}
