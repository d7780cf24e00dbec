import { playVideo } from '@/components/video'
import { openPage } from '@/platform/pages'
import { previewPictures } from '@/platform/pictures'
import type { Post, PostKind } from './api'

/** Opens a post where its kind is read; what has no page of its own is shown here. */
export function openPost(kind: PostKind, { id, pictures, video_url }: Post) {
  const [img] = pictures
  if (kind === 'note') return openPage('/plugins/operating_note/detail', { id })
  if (kind === 'grass' && video_url)
    return openPage('/plugins/littleRedBook/video/index', { content_id: id, img })
  if (kind === 'grass') return openPage('/plugins/littleRedBook/detail/index', { id })
  return video_url ? playVideo(video_url) : previewPictures(pictures)
}
