import { drawPicture } from '@/platform/canvas'
import { uploadPicture } from '@/utils/api/uploadPicture'
import type { DesignPictures } from './api'
import { drawLabel } from './drawLabel'
import type { Scene } from './scene'
import type { LabelDesign, Product } from './useLabelDesign'

const labelOf = (scene: Scene, design: LabelDesign, product: Product) => ({
  ...scene.labels[product],
  elements: design.labels[product],
})

/** The scene with both labels in their places. */
export function printScene(scene: Scene, design: LabelDesign) {
  const { naturalWidth: width, naturalHeight: height } = scene.picture
  return drawPicture({ width, height }, (context) => {
    context.drawImage(scene.picture, 0, 0, width, height)
    for (const product of ['box', 'bottle'] as const) {
      const label = labelOf(scene, design, product)
      const { x, y, width: placeWidth, height: placeHeight } = label.place
      const scale = placeWidth / label.size.width
      context.save()
      context.translate(x, y)
      context.scale(scale, placeHeight / label.size.height)
      drawLabel(context, label, scale)
      context.restore()
    }
  })
}

function printLabel(scene: Scene, design: LabelDesign, product: Product) {
  const label = labelOf(scene, design, product)
  return drawPicture(label.size, (context) => drawLabel(context, label, 1))
}

/** Stores a drawn picture at the mall. */
async function store(drawn: Blob) {
  const path = URL.createObjectURL(drawn)
  try {
    return await uploadPicture(path)
  } finally {
    URL.revokeObjectURL(path)
  }
}

/** Draws a design and stores its pictures at the mall. */
export async function storeDesign(scene: Scene, design: LabelDesign): Promise<DesignPictures> {
  return {
    wine_view: await store(await printLabel(scene, design, 'bottle')),
    box_view: await store(await printLabel(scene, design, 'box')),
    overview: await store(await printScene(scene, design)),
  }
}
