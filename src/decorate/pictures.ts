import type { CSSProperties } from 'vue'
import { appendUrlParams, pageJump, type DiyLink } from '@/utils/page/links'

/** A part of a picture with a link of its own, in fractions of the picture. */
export interface HotZone {
  topPer: number
  leftPer: number
  widthPer: number
  heightPer: number
  url?: DiyLink
}

export interface PictureEntry {
  imgUrl?: string
  url?: DiyLink
  hotZone?: HotZone[]
}

export interface PictureBlockData<Entry extends PictureEntry = PictureEntry> {
  imgAdArr?: Entry[]
  /** 1: two in a row. */
  typeIndex?: number
  /** 0: the whole picture is a link; 1: only its hot zones are. */
  oneType?: number
  spaceInfo?: { value?: number | string }[]
}

/** The link that was tapped on, whether a picture's or a zone's, and the picture. */
export type PictureTap<Entry extends PictureEntry = PictureEntry> = [
  link: DiyLink | undefined,
  kind: 'img' | 'hotzone',
  entry: Entry,
]

/** Between the pictures, in px; nothing at all without `spaceInfo`. */
export function spacingOf({ spaceInfo }: PictureBlockData) {
  return spaceInfo && (Number(spaceInfo[0]?.value) || 0)
}

export function zoneStyle({ topPer, leftPer, widthPer, heightPer }: HotZone): CSSProperties {
  const percent = (part: number) => `${part * 100}%`
  return {
    top: percent(topPer),
    left: percent(leftPer),
    width: percent(widthPer),
    height: percent(heightPer),
  }
}

/** The link that a tap opens. Where a picture as a whole is the link, zones that it still has are a part of it. */
export function linkOfTap({ oneType = 0 }: PictureBlockData, ...[link, kind, { url }]: PictureTap) {
  if (Number(oneType) !== 0) return kind === 'hotzone' ? link : undefined
  return url?.activity_id && url.route
    ? { ...url, route: appendUrlParams(url.route, { activity_id: String(url.activity_id) }) }
    : url
}

export function navUrl(data: PictureBlockData, ...tap: PictureTap) {
  const opened = linkOfTap(data, ...tap)
  if (opened) pageJump(opened)
}

export interface CarouselSettings {
  autoplay?: boolean
  /** ms between two slides. */
  interval?: number
  /** ms that a slide takes. */
  duration?: number
  /** False: no marks. */
  indicator?: boolean
  indicatorMode?: 'dot' | 'round' | 'rect' | 'number'
  indicatorPos?: `${'top' | 'bottom'}${'Left' | 'Center' | 'Right'}`
}
