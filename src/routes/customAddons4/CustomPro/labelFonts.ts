import { onScopeDispose } from 'vue'
import type { CustomResource } from './api'

export interface LabelFont {
  name: string
  fontFamily: string
  isDefault: boolean
  /** Settles once texts can be drawn in it. */
  arrive: () => Promise<unknown>
}

/** The add-on's fonts, known to the phone as long as the page is open. */
export function useLabelFonts() {
  const faces: FontFace[] = []
  onScopeDispose(() => faces.forEach((face) => document.fonts.delete(face)))

  return (resources: readonly CustomResource[]) =>
    resources.map(({ url, name = '', is_default }, index): LabelFont => {
      const fontFamily = `family${index}`
      const face = new FontFace(fontFamily, `url(${JSON.stringify(url)})`)
      faces.push(face)
      document.fonts.add(face)
      return { name, fontFamily, isDefault: is_default === 1, arrive: () => face.load() }
    })
}
