import { $api } from '@/utils/api'
import { accepted, orSay } from './failure'
import { uploadFile } from './request'

/** Stores a picture of the phone at the mall and answers its address there. */
export async function uploadPicture(path: string, fields: Record<string, string> = {}) {
  const formData = { upload_type: 'images', ...fields }
  const { url } = await accepted(
    orSay(uploadFile({ url: $api.default.upload, filePath: path, formData }), '上传失败'),
  )
  return url
}
