import { useRootStore } from '@/store/root'
import { buildConfig } from '@/utils/server/buildConfig'
import { collapseSlashes } from '@/utils/server/contract'
import { refreshMallConfig } from './mallConfig'

const accent = '#e3342f'

/** How the mall looks and what it is called, for scripts; templates have the same members without a call. */
export function useMall() {
  const root = useRootStore()
  return {
    get mall_config() {
      return root.mallConfig
    },
    /** The mall's accent colour, for what wants a value; styles have `var(--accent)`. */
    get textColors() {
      return root.mallConfig.theme_color || accent
    },
    get default_avatar() {
      return root.mallConfig.default_avatar || static_img_url('other/avatar.png')
    },
    /** Stands for a store or provider that has no picture. */
    get default_avatar2() {
      return root.mallConfig.default_avatar2 || static_img_url('addons/Store/nostoreimg.png')
    },
    /** The mall hides what its pages say: they show no content and a blank title. */
    get hiddenSpecialInfo() {
      return root.hiddenSpecialInfo
    },
    static_img_url,
    initMall: refreshMallConfig,
  }
}

/** The address of a file under the static root: `static_img_url('addons/Store/store_bg.png')`. */
export function static_img_url(path: string) {
  return collapseSlashes(`${buildConfig.STATIC_DOMAIN}/${path}`)
}
