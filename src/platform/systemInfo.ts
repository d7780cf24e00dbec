import { Capacitor } from '@capacitor/core'

export interface SystemInfo {
  /** A browser counts as the phone that it runs on, a computer's as Android. */
  platform: 'android' | 'ios'
  /** In px, as all sizes here. The window is the app's own column, also on a wide screen. */
  windowWidth: number
  windowHeight: number
  screenWidth: number
  screenHeight: number
  statusBarHeight: number
  safeAreaBottom: number
  pixelRatio: number
  language: string
}

export function isApple() {
  const platform = Capacitor.getPlatform()
  return platform === 'ios' || (platform === 'web' && /iPhone|iPad/.test(navigator.userAgent))
}

function inset(edge: 'top' | 'bottom') {
  return parseFloat(getComputedStyle(document.documentElement).getPropertyValue(`--inset-${edge}`)) || 0
}

/** Read anew at each call: a turned phone has other sizes. */
export function getSystemInfo(): SystemInfo {
  const app = document.querySelector('#app')
  return {
    platform: isApple() ? 'ios' : 'android',
    windowWidth: app?.clientWidth || window.innerWidth,
    windowHeight: app?.clientHeight || window.innerHeight,
    screenWidth: screen.width,
    screenHeight: screen.height,
    statusBarHeight: inset('top'),
    safeAreaBottom: inset('bottom'),
    pixelRatio: window.devicePixelRatio,
    language: navigator.language,
  }
}
