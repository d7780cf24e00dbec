import { loadPicture } from '@/platform/canvas'
import { getSystemInfo } from '@/platform/systemInfo'
import { static_img_url } from '@/utils/mall/mall'
import { customProApi, type LabelPlace } from './api'
import { getScaleSize, inDots } from './labels'

const ownPicture = (name: string) => static_img_url(`addons/CustomPro/${name}.png`)

/** For a box that the mall has set up no scene for. */
const usualScene = () => ({
  url: ownPicture('scene'),
  wine_box_config: {
    previewUrl: ownPicture('box_label'),
    x: 0.0995,
    y: 0.2241,
    width: 0.1826,
    height: 0.5065,
  },
  wine_config: { previewUrl: ownPicture('bottle_label'), x: 0.4196, y: 0.431, width: 0.049, height: 0.1358 },
})

/** What is printed needs it, so that nothing goes on without. */
export async function needPicture(address: string) {
  const picture = await loadPicture(address)
  if (picture) return picture
  throw Object.assign(new Error(`${address} didn't come`), { msg: '图片加载失败，请稍后重试' })
}

/** The picture of a box with its bottle, and the blank labels on both. */
export async function loadScene(id: number) {
  const { url = '', wine_box_config, wine_config } = (await customProApi.getBoxConfig({ id })) ?? {}
  const places = wine_box_config && wine_config ? { url, wine_box_config, wine_config } : usualScene()
  const picture = await needPicture(places.url)

  async function labelOf({ previewUrl, x, y, width, height }: LabelPlace) {
    const { naturalWidth, naturalHeight } = picture
    const place = {
      x: Number(x) * naturalWidth,
      y: Number(y) * naturalHeight,
      width: Number(width) * naturalWidth,
      height: Number(height) * naturalHeight,
    }
    return {
      background: await needPicture(previewUrl),
      place,
      size: inDots(getScaleSize(place, getSystemInfo())),
    }
  }
  const [box, bottle] = await Promise.all([labelOf(places.wine_box_config), labelOf(places.wine_config)])
  return { picture, labels: { box, bottle } }
}

export type Scene = Awaited<ReturnType<typeof loadScene>>
