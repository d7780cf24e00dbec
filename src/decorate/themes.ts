import type { DiyLink } from '@/utils/page/links'

export interface ThemeTab {
  title?: string
  catImg?: { imgUrl?: string; url?: DiyLink }
  catList?: ThemeTab[]
}

export interface Theme {
  /** Whether the theme shows at all. */
  showTwo?: boolean | number
  /** 1: the tabs have tabs of their own, with a picture each. */
  showThree?: number
  catList?: ThemeTab[]
}

export interface ThemeStyle {
  activeTitleColor?: string
  /** Ground of the lower row of tabs. */
  titleBgColor?: string
  bgLineGradient?: string
  imgRadius?: number | string
}
