import decorateCommodityGroupTab from './blocks/decorateCommodityGroupTab.vue'
import decorateCommodityReserveGroup from './blocks/decorateCommodityReserveGroup.vue'
import decorateGraphicDetails from './blocks/decorateGraphicDetails.vue'
import decorateImgAdSwiper from './blocks/decorateImgAdSwiper.vue'
import decorateMicroTheme from './blocks/decorateMicroTheme.vue'
import decorateRubikCube from './blocks/decorateRubikCube.vue'
import decorateStoreCommodityClassifyList from './blocks/decorateStoreCommodityClassifyList.vue'
import decorateStoreCommodityGroup from './blocks/decorateStoreCommodityGroup.vue'
import diyBgMusic from './blocks/diyBgMusic.vue'

/**
 * Type to component. A type is the component's name without its prefix in kebab case, unless the page editor has
 * another text for it; several texts may name one component.
 */
export const furtherBlocks = {
  'bg-music': diyBgMusic,
  'commodity-group-tab': decorateCommodityGroupTab,
  'commodity-reserve-group': decorateCommodityReserveGroup,
  'graphic-details': decorateGraphicDetails,
  'img-ad-swiper': decorateImgAdSwiper,
  'micro-theme': decorateMicroTheme,
  'rubik-cube': decorateRubikCube,
  'store-commodity-classify-list': decorateStoreCommodityClassifyList,
  'store-commodity-group': decorateStoreCommodityGroup,
}
