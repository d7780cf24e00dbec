import type { CSSProperties } from 'vue'
import { buildConfig } from '@/utils/server/buildConfig'
import { collapseSlashes } from '@/utils/server/contract'
import type { BlockStyle, Ground, Length } from './types'

/** Styles name lengths in rpx too, which only the build's own style sheets know. */
export const readRpx = (css: string) => css.replace(/(-?\.?\d+(?:\.\d+)?)rpx\b/g, 'calc($1 * var(--rpx))')

/** A bare number is px, as the editor's 375 px wide page counts. */
export function lengthText(length: Length | undefined, fallback?: string) {
  if (length === undefined || length === '') return fallback
  return /^-?\d*\.?\d+$/.test(String(length)) ? `${length}px` : readRpx(String(length))
}

export function ground(value: Ground | undefined): CSSProperties {
  return typeof value === 'string' ? { background: value } : (value ?? {})
}

/** A picture of a block: a whole address, or a file name in the mall's decoration folder. */
export function imgProcess(path: string | undefined) {
  if (!path || /^(http|data:|blob:)/.test(path)) return path ?? ''
  return collapseSlashes(`${buildConfig.STATIC_DOMAIN}/diy/${path}`)
}

export function cssPicture(address: string) {
  return address && `url(${JSON.stringify(address)})`
}

/** The page's own ground: a whole address, or a path below the static root. */
export function pageGround(path = '') {
  return cssPicture(
    !path || path.includes('http') ? path : collapseSlashes(`${buildConfig.STATIC_DOMAIN}/${path}`),
  )
}

/** Margins and ground of a block's box. */
export function boxStyle({ marginTop, marginBottom, aroundMargin, boxBg }: BlockStyle): CSSProperties {
  const sides = lengthText(aroundMargin)
  return {
    marginTop: lengthText(marginTop),
    marginBottom: lengthText(marginBottom),
    marginLeft: sides,
    marginRight: sides,
    background: boxBg,
  }
}

/** Outline and corners of a block's items. "shandow" is how the editor writes it. */
export function itemStyle({ tabItem, searchIpts, goodsBg }: BlockStyle): CSSProperties {
  const outline: Record<string, CSSProperties> = {
    border: { border: `1px solid ${tabItem?.color || 'transparent'}` },
    shandow: { boxShadow: `0 0 10px ${tabItem?.color || 'rgba(226, 231, 244, 0.7)'}` },
  }
  return { background: goodsBg, ...searchIpts, ...outline[tabItem?.value ?? ''] }
}

/** Space above and below a block's title; nothing set, or less than nothing, gives 10 px. */
export function titleSpace({
  paddingTop,
  paddingBottom,
}: {
  paddingTop?: Length
  paddingBottom?: Length
}): CSSProperties {
  const space = (value: Length | undefined) => {
    const px = Number.parseFloat(String(value))
    return `${px >= 0 ? px : 10}px`
  }
  return { paddingTop: space(paddingTop), paddingBottom: space(paddingBottom) }
}
