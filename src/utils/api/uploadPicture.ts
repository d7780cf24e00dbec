import { $api } from '@/utils/api/urls'
import { accepted, orSay } from '@/utils/server/failure'
import { uploadFile } from '@/utils/server/request'
import type { UploadWatch } from '@/utils/server/transport'

/** Stores a picture of the phone at the mall and answers its id and its address there. */
export function storePicture(path: string, fields: Record<string, string> = {}, watch: UploadWatch = {}) {
  const formData = { upload_type: 'images', ...fields }
  return accepted(
    orSay(uploadFile({ url: $api.default.upload, filePath: path, formData, ...watch }), '上传失败'),
  )
}

/** The same for who needs only the address. */
export async function uploadPicture(path: string, fields?: Record<string, string>, watch?: UploadWatch) {
  return (await storePicture(path, fields, watch)).url
}
