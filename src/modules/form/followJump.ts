import { playVideo } from '@/components/video'
import { loadDialog } from '@/platform/dialogs'
import { openPage, pageStack, redirectTo } from '@/platform/pages'
import { homeRoute } from '@/store/root'
import type { FormJump } from '@/utils/api/records/form'
import { jumpExternalLink } from '@/utils/page/externalLinks'

/** What follows a form that was sent. */
export const JumpType = { link: 0, picture: 1, back: 2, page: 3, order: 5 } as const

/** Goes where the mall leads those who have sent a form; a kind that isn't known leads nowhere. */
export async function followJump({ type, link = '', urlType = 'images', qrcode = '' }: FormJump) {
  switch (Number(type)) {
    case JumpType.link:
      jumpExternalLink(link)
      break
    case JumpType.picture: {
      if (urlType === 'videos') return playVideo(qrcode)
      await loadDialog(() => import('./FormResult.vue'), { picture: qrcode })
      break
    }
    case JumpType.back: {
      // Opened anew: the page as it was left knows nothing of the form.
      const previous = pageStack().open.at(-2)?.address
      redirectTo(previous?.route ?? homeRoute, previous?.query)
      break
    }
    case JumpType.page:
      if (link) openPage(link)
      break
  }
}
