import type { Plugin } from 'postcss'

const length = /(-?\d*\.?\d+)rpx\b/g

/** Turns `24rpx`, a 750th of the app's width, into what browsers know. */
export function rpx(): Plugin {
  return {
    postcssPlugin: 'rpx',
    Declaration(declaration) {
      if (declaration.value.includes('rpx')) {
        declaration.value = declaration.value.replace(length, 'calc($1 * var(--rpx))')
      }
    },
  }
}
