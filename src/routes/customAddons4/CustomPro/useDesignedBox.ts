import { usePage } from '@/platform/pages'
import { useLoad } from '@/utils/server/useLoad'
import { getToken } from '@/utils/session/session'
import type { Opened } from './bottles'
import { savedBefore } from './savedBefore'

/**
 * The box that the person has designed for the wine. Older shares tell of the sharer's: who has none is sold the wine
 * alone.
 */
export function useDesignedBox({ is_new }: Opened, query: { id?: number } = {}) {
  const page = usePage()
  return useLoad(
    async () => {
      const { wine_box_config = {} } = getToken() ? await savedBefore(is_new) : {}
      if (Object.keys(wine_box_config).length) return wine_box_config
      page.moveOnLater(0, () => page.redirect(page.route, { ...query, is_new: 1 }))
      return undefined
    },
    { immediate: is_new !== '1', isPart: true },
  )
}
