import type { CSSProperties } from 'vue'
import type { Length } from './types'

export interface VideoData {
  uploadVideoUrl?: string
  /** Shown until the film plays. */
  imgUrl?: string
  objectFit?: CSSProperties['objectFit']
  height?: Length
}
