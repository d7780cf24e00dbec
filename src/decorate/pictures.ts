import type { CSSProperties } from 'vue'
import { appendUrlParams, pageJump } from '@/utils/page/links'
import type { DiyLink } from '@/utils/page/links'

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

export type TapKind = 'img' | 'hotzone'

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

/** The link that a tap opens: either pictures are links or their hot zones are. */
export function linkOfTap({ oneType = 0 }: PictureBlockData, link: DiyLink | undefined, kind: TapKind) {
  const opens = Number(oneType) === 0 ? 'img' : 'hotzone'
  if (!link || kind !== opens) return undefined
  const { activity_id, route } = link
  return kind === 'img' && activity_id && route
    ? { ...link, route: appendUrlParams(route, { activity_id: String(activity_id) }) }
    : link
}

export function navUrl(data: PictureBlockData, link: DiyLink | undefined, kind: TapKind) {
  const opened = linkOfTap(data, link, kind)
  if (opened) pageJump(opened)
}

/** A tap on a block of pictures. Where a picture as a whole is the link, zones that it still has are a part of it. */
export function followTap(
  data: PictureBlockData,
  link: DiyLink | undefined,
  kind: TapKind,
  { url }: PictureEntry,
) {
  navUrl(data, link, kind)
  if (kind === 'hotzone') navUrl(data, url, 'img')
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
