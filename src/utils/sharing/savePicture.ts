import { pictureText, savePicture as saveToPhone, type SaveNotices } from '@/platform/album'
import { isAtHand } from '@/platform/canvas'
import { previewPictures } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import { isWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'

/** What only this phone has is laid into the web. */
async function fromWeb(picture: string) {
  if (!isAtHand(picture)) return picture
  return (await mallApi.default.posterUpload({ file: await pictureText(picture) }, { showLoading: true })).url
}

/**
 * Saves one picture or several, whether by address or as Base64 text, and says so. WeChat's browser takes no downloads:
 * there a long press on a picture from the web offers to keep it.
 */
export async function savePicture(given: string | readonly string[], notices?: SaveNotices) {
  const pictures = [given].flat()
  if (isWeChat()) {
    void previewPictures(await Promise.all(pictures.map(fromWeb)))
    toast('长按图片即可保存')
    return true
  }
  let areSaved = true
  for (const picture of pictures) areSaved = (await saveToPhone(picture, notices)) && areSaved
  return areSaved
}
