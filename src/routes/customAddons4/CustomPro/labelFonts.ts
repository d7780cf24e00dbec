import { onScopeDispose } from 'vue'
import type { CustomResource } from './api'

const patienceMs = 20_000

export interface LabelFont {
  name: string
  fontFamily: string
  isDefault: boolean
  /** Texts can be drawn in it; fails when it can't be had in time. */
  arrive: () => Promise<unknown>
}

const timeIsUp = () =>
  new Promise((_, reject) => setTimeout(reject, patienceMs, new Error("the font didn't come")))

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
      return {
        name,
        fontFamily,
        isDefault: is_default === 1,
        arrive: () => Promise.race([face.load(), timeIsUp()]),
      }
    })
}
