import { playVideo } from '@/components/video'
import { openDialog } from '@/platform/dialogs'
import { navBack, openPage } from '@/platform/pages'
import type { FormJump } from '@/utils/api/records/form'
import { jumpExternalLink } from '@/utils/externalLinks'

/** Goes where the mall leads those who have sent a form; a kind that isn't known leads nowhere. */
export async function followJump({ type, link = '', urlType = 'images', qrcode = '' }: FormJump) {
  switch (Number(type)) {
    case 0:
      jumpExternalLink(link)
      break
    case 1: {
      if (urlType === 'videos') return playVideo(qrcode)
      const { default: FormResult } = await import('./FormResult.vue')
      await openDialog(FormResult, { picture: qrcode })
      break
    }
    case 2:
      navBack()
      break
    case 3:
      if (link) openPage(link)
      break
  }
}
