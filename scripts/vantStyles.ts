import { existsSync } from 'node:fs'
import type { Plugin } from 'vite'

const importPattern = /\bimport\s*\{([^}]*)\}\s*from\s*["']vant["']/g

/** The folder of the control that an import of Vant belongs to: `showConfirmDialog` is `dialog`. */
function folderOf(name: string) {
  const control = name.replace(/^(show|close)(Loading|Success|Fail|Confirm)?|^set|DefaultOptions$/g, '')
  const folder = control.replace(/\B[A-Z]/g, (letter) => `-${letter}`).toLowerCase()
  return existsSync(`node_modules/vant/es/${folder}/style/index.mjs`) ? folder : undefined
}

/**
 * Loads the styles of just the controls that a module imports, so that the first page doesn't wait for all of them.
 * They lie in a layer below the app's own, which therefore win whatever the order of loading.
 */
export function vantStyles(): Plugin {
  return {
    name: 'vant-styles',
    enforce: 'post',
    // Tests lay nothing out.
    apply: (_, { mode }) => mode !== 'test',
    // The demo mall runs parts of the app on the server, which reads no styles.
    applyToEnvironment: ({ name }) => name === 'client',
    transform: {
      filter: { code: /["']vant["']/, id: { exclude: /node_modules/ } },
      handler(code) {
        const names = [...code.matchAll(importPattern)].flatMap(([, list = '']) => list.split(','))
        const folders = new Set(names.map((name) => folderOf(name.trim().split(' ')[0] ?? '')))
        folders.delete(undefined)
        const styles = [...folders].map((folder) => `import 'vant/es/${folder}/style/index.mjs';`)
        return { code: styles.join('') + code, map: null }
      },
    },
  }
}

/** For browsers that can't read the font beside it, which are older than any that the app runs on. */
const fontOfOthers = /,\s*url\((["']?)\/\/at\.alicdn\.com[^)]*\)\s*format\(["']woff["']\)/

/** A part of `vantStyles` of its own, since it comes before the compiler of styles. */
export function vantLayer(): Plugin {
  return {
    name: 'vant-layer',
    enforce: 'pre',
    transform: {
      filter: { id: /\/vant\/es\/.*\.css$/ },
      handler: (code) => ({ code: `@layer vant{${code.replace(fontOfOthers, '')}}`, map: null }),
    },
  }
}
