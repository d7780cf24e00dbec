import { defineComponent, h } from 'vue'
import krCopyright from '@/components/krCopyright.vue'
import diySwiper from '@/decorate/blocks/diySwiper.vue'
import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import type { ActiveItem } from '@/decorate/registry'
import { usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { isNothing } from '@/utils/server/failure'
import { isLogin, loginModel } from '@/utils/session/session'
import decoratePelindorCard from './decoratePelindorCard.vue'
import { homeApi } from './homeApi'

/** As high as the mall has set it, in px of a phone that is 375 wide. */
const carousel = defineComponent(
  (props: { activeItem: ActiveItem<typeof diySwiper> }) => () => {
    const { height } = props.activeItem.data
    return h(diySwiper, { activeItem: props.activeItem, height: 2 * Number(height) || undefined })
  },
  { props: ['activeItem'] },
)

/** The home of the mall's local shops. */
export default defineComponent(() => {
  const page = usePage({ tabs: true })
  let hasAsked = false

  const home = defineDecoratedHome({
    async load() {
      const sent = await homeApi.page()
      // A home that was never decorated may come as nothing at all.
      const shown = isNothing(sent) ? { content: '' } : sent
      if (shown.content && !hasAsked && isLogin() === 'no-login' && !page.isLeaving()) loginModel()
      hasAsked = true
      return shown
    },
    blocks: {
      search: {},
      'button-group': {},
      placard: {},
      'graphic-details': {},
      'auxiliary-line': {},
      'auxiliary-blank': {},
      'rubik-cube': {},
      'img-ad': {},
      'micro-theme': {},
      video: {},
      'commodity-group': {},
      'img-ad-swiper': {},
      'title-block': {},
      'pelindor-store-goods': {},
      'commodity-group-tab': {},
      'group-goods': {},
    },
    ownBlocks: { 'carousel-img': carousel, 'pelindor-member-card': decoratePelindorCard },
    isLeveled: true,
    below: () => h(krCopyright, { info: useRootStore().mallConfig.copyright }),
  })
  return () => h(home)
})
