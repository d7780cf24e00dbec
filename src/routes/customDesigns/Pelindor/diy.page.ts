import { defineComponent, h } from 'vue'
import krCopyright from '@/components/krCopyright.vue'
import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { isLogin, loginModel } from '@/utils/session/session'
import decoratePelindorCard from './decoratePelindorCard.vue'
import { homeApi } from './homeApi'

/** The home of the mall's local shops. */
export default defineComponent(() => {
  const page = usePage({ tabs: true })
  let hasAsked = false

  const home = defineDecoratedHome({
    async load() {
      const shown = await homeApi.page()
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
      'carousel-img': {},
      video: {},
      'commodity-group': {},
      'img-ad-swiper': {},
      'title-block': {},
      'pelindor-store-goods': {},
      'commodity-group-tab': {},
      'group-goods': {},
    },
    ownBlocks: { 'pelindor-member-card': decoratePelindorCard },
    isLeveled: true,
    below: () => h(krCopyright, { info: useRootStore().mallConfig.copyright }),
  })
  return () => h(home)
})
