import type { Plugin } from 'vite'
import type { BuildConfig } from '../src/utils/server/buildConfig'

type Values = Pick<BuildConfig, 'SIGN' | 'api_root'>

/** Runs in the page by itself: it knows nothing but what it is given. */
export function askEarly({ api_root, SIGN }: Values) {
  // The phone app has its script at hand.
  if ('Capacitor' in window) return
  const read = (key: string) => {
    try {
      return localStorage.getItem(key)
    } catch {
      return null
    }
  }
  const headers = {
    'x-mall-sign': SIGN,
    'x-access-token': read('token') || '',
    'x-parent-id': read('parentId') || '-1',
    'x-app-platform': 'h5',
  }
  const isHome = location.pathname === '/' && /^(#\/?)?$/.test(location.hash) && !location.search
  const paths = ['v1/mall/config', ...(isHome ? ['v1/diy/index?template=home_page'] : [])]
  window.earlyCalls = new Map(
    paths.map((path) => {
      const url = `${api_root.replace(/\/$/, '')}/${path}`
      const control = new AbortController()
      const reply = fetch(url, { headers, signal: control.signal })
      // Whoever takes it hears of a failure.
      reply.catch(() => {})
      return [url, { headers, control, reply }]
    }),
  )
}

/**
 * Lets the page ask for the mall's configuration and home page while the app's script is still on its way, which spares
 * the first visit a trip to the server. `transport.ts` takes what came, if the app asks the same.
 */
export function headStart({ api_root, SIGN }: Values): Plugin {
  return {
    name: 'head-start',
    apply: 'build',
    transformIndexHtml: () => [
      {
        tag: 'script',
        children: `(${askEarly})(${JSON.stringify({ api_root, SIGN })})`,
        injectTo: 'head-prepend',
      },
    ],
  }
}
