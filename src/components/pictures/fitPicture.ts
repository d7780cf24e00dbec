import { startLoading } from '@/platform/loading'
import { compressPicture, lightenPicture, type PickedFile } from '@/platform/pictures'
import { toast } from '@/platform/toast'

const qualities = [0.9, 0.8, 0.7, 0.6, 0.5, 0.4, 0.3, 0.2]

async function shrink(picture: PickedFile, maxBytes: number) {
  let smaller = picture
  for (const quality of qualities) {
    const next = await compressPicture(smaller.path, { quality, longestSide: 1600 })
    if (!next) return undefined
    smaller = next
    if (smaller.size <= maxBytes) break
  }
  return smaller
}

/**
 * Makes a chosen picture ready for its upload, smaller until it is allowed; when it can't, the person is told why and
 * nothing is answered.
 */
export async function fitPicture(chosen: PickedFile, maxBytes: number, tooBigText: string) {
  const light = await lightenPicture(chosen).catch((failure: unknown) => {
    if (chosen.size <= maxBytes) throw failure
  })
  if (light && light.size <= maxBytes) return light
  const stop = startLoading('图片压缩中', { locks: true })
  try {
    const smaller = light && (await shrink(light, maxBytes))
    if (smaller && smaller.size <= maxBytes) return smaller
    toast(smaller ? tooBigText : '图片压缩失败，请重新选择')
  } catch (error) {
    console.error(error)
    toast('图片压缩失败，请重新选择')
  } finally {
    stop()
  }
  return undefined
}
