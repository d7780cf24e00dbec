import { copyText } from './clipboard'
import type { ShareParameters } from './phonePlugin'

/** What a browser does of the phone's services in its own way. For the others there is `hasPhoneServices`. */

/** With the browser's own sheet of apps; one without it gives the link to paste. */
export async function share({ title, summary, href, miniProgram, mediaUrl, imageUrl }: ShareParameters) {
  const url = href ?? miniProgram?.webUrl ?? mediaUrl ?? imageUrl
  if (!('share' in navigator))
    return { shared: await copyText(url ?? summary ?? '', '已复制，去粘贴给好友吧') }
  try {
    await navigator.share({ title, text: summary, url })
    return { shared: true }
  } catch (error) {
    if ((error as Error).name === 'AbortError') return { shared: false }
    throw error
  }
}
