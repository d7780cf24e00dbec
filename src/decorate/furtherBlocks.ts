import decorateImgAdSwiper from './blocks/decorateImgAdSwiper.vue'
import decorateMicroTheme from './blocks/decorateMicroTheme.vue'
import decorateRubikCube from './blocks/decorateRubikCube.vue'
import diyBgMusic from './blocks/diyBgMusic.vue'

/**
 * Type to component. A type is the component's name without its prefix in kebab case, unless the page editor has
 * another text for it; several texts may name one component.
 */
export const furtherBlocks = {
  'bg-music': diyBgMusic,
  'img-ad-swiper': decorateImgAdSwiper,
  'micro-theme': decorateMicroTheme,
  'rubik-cube': decorateRubikCube,
}
