import type { CSSProperties } from 'vue'
import type { DiyLink } from '@/utils/page/links'

/** A cell of the picture cube; its lengths are px on a page 375 px wide. */
export interface CubeCell {
  start?: { x?: number; y?: number }
  style: { top: string; left: string; width: string; height: string }
  imgUrl?: string
  url?: DiyLink
}

/** What a px of the design is on this phone. */
export const cubeScale = 'calc(var(--app-width) / 375)'

function px(length: string | undefined) {
  return Number.parseFloat(length ?? '') || 0
}

function times(length: number, unit: string) {
  return `calc(${length} * ${unit})`
}

export function scaled(cells: readonly CubeCell[], unit: string) {
  return cells.map((cell) => {
    const { top, left, width, height } = cell.style
    const place: CSSProperties = {
      top: times(px(top), unit),
      left: times(px(left), unit),
      width: times(px(width), unit),
      height: times(px(height), unit),
    }
    return { ...cell, place }
  })
}

/** Down to the lowest edge, with the space above the first row kept below the last as well. */
export function cubeHeight(cells: readonly CubeCell[], unit: string) {
  const lowest = Math.max(0, ...cells.map(({ style }) => px(style.top) + px(style.height)))
  const above = px(cells.find(({ start }) => start?.y === 1)?.style.top)
  return times(lowest + above, unit)
}
