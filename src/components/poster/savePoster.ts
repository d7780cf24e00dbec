import { savePicture } from '@/platform/files'
import { previewPictures } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import { isWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'

/**
 * Saves a drawn poster. WeChat's browser takes no downloads: there a long press on a picture from the web offers to keep
 * it.
 */
export async function savePoster(picture: string) {
  if (!isWeChat()) return savePicture(picture)
  const { url } = await mallApi.default.posterUpload({ file: picture }, { showLoading: true })
  void previewPictures([url])
  toast('长按图片即可保存')
  return true
}
