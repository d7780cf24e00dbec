import { Blob as FetchedBlob } from 'node:buffer'
import { vi } from 'vitest'
import { resetKits } from '@/platform/demoDevices/makersKits'
import { resetRadio } from '@/platform/demoDevices/radio'
import { resetWatches } from '@/platform/demoDevices/watches'
import type { WireCall } from '@/utils/server/transport'
import type { OpenApp } from './kit'

/** In the middle of the demo mall's town, as satellites count. */
const town = { latitude: 30.2741, longitude: 120.1551 }

interface Phone {
  /** Answers what the phone's other apps ask the mall. */
  mall?: (call: WireCall) => Promise<string>
  /** Where it is; nothing when its owner refuses to tell. */
  position: typeof town | undefined
  clipboard: string
  /** The addresses that were opened outside the app. */
  opened: string[]
  /** The names of the files that were saved on it. */
  saved: string[]
  /** What was written on the pictures that were drawn. */
  drawn: string[]
}

/** The phone around jsdom, which has none: tests read what the app did with it, and let it refuse. */
export const phone: Phone = { position: town, clipboard: '', opened: [], saved: [], drawn: [] }

const files = new Map<string, Blob>()
const fetchFromWeb = globalThis.fetch

Object.assign(URL, {
  createObjectURL(file: Blob) {
    const address = `blob:phone/${files.size + 1}`
    files.set(address, file)
    return address
  },
  revokeObjectURL: (address: string) => files.delete(address),
})

Object.assign(navigator, {
  geolocation: {
    getCurrentPosition(found: (place: object) => void, failed: (error: object) => void) {
      if (phone.position) found({ coords: phone.position, timestamp: Date.now() })
      else failed({ code: 1, message: 'denied' })
    },
  },
  permissions: { query: async () => ({ state: phone.position ? 'granted' : 'denied' }) },
  clipboard: {
    writeText: async (text: string) => void (phone.clipboard = text),
    readText: async () => phone.clipboard,
  },
})

const pen = new Proxy<Record<string, unknown>>(
  {
    fillText: (text: string) => void phone.drawn.push(text),
    measureText: (text: string) => ({ width: text.length * 10 }),
  },
  { get: (known, name: string) => known[name] ?? (() => {}) },
)
Object.assign(HTMLCanvasElement.prototype, {
  getContext: () => pen,
  toBlob: (finish: (file: Blob) => void) => finish(new Blob(['picture'], { type: 'image/png' })),
})

// Every font comes, except those whose address says that they are lost.
Object.assign(globalThis, {
  FontFace: class {
    constructor(
      readonly family: string,
      private readonly source: string,
    ) {}
    async load() {
      if (this.source.includes('lost')) throw new Error('no such font')
    }
  },
})
Object.assign(document, { fonts: new Set() })

// Sound starts and stops, unheard.
for (const change of ['play', 'pause'] as const) {
  HTMLMediaElement.prototype[change] = function () {
    this.dispatchEvent(new Event(change))
    return Promise.resolve()
  }
}

/** Loads every picture, except those whose address says that they are lost. */
class LoadedImage {
  constructor() {
    const image = document.createElement('img')
    const load = () => image.dispatchEvent(new Event(image.src.includes('lost') ? 'error' : 'load'))
    new MutationObserver(load).observe(image, { attributeFilter: ['src'] })
    return image
  }
}
Object.assign(globalThis, { Image: LoadedImage })

/** Reads a `data:` address at once, which a real `fetch` takes a while for. */
function fileOf(address: string) {
  const [, type = '', text = ''] = /^data:([^;,]*)[^,]*,(.*)$/.exec(address) ?? []
  return type ? (new FetchedBlob([decodeURIComponent(text)], { type }) as Blob) : undefined
}

/** Before each test: a phone that nobody has used. */
export function resetPhone() {
  resetRadio()
  resetKits()
  resetWatches()
  Object.assign(phone, { position: town, clipboard: '', opened: [], saved: [], drawn: [] })
  vi.spyOn(window, 'open').mockImplementation((address) => {
    phone.opened.push(String(address))
    return null
  })
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    if (this.download) phone.saved.push(this.download)
    else this.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
  })
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const file = files.get(String(address)) ?? fileOf(String(address))
    if (file) return { ok: true, blob: async () => file } as Response
    if (!phone.mall || !String(address).startsWith('/api/')) return fetchFromWeb(address, options)
    return new Response(
      await phone.mall({ method: options?.method ?? 'GET', url: String(address), headers: {} }),
    )
  })
}

/** Answers the file chooser that the app has opened; without files it is left by its cancel button. */
export function chooseFiles(...chosen: File[]) {
  const input = document.querySelector('input[type=file]')
  if (!input) throw new Error('the app asks for no files')
  Object.defineProperty(input, 'files', { value: chosen })
  input.dispatchEvent(new Event(chosen.length ? 'change' : 'cancel'))
}

/** Uploads a picture by the button that asks for one. */
export async function addPicture(app: OpenApp, name = 'picture.png', button = '选择图片') {
  await app.tap(button)
  chooseFiles(new File(['picture'], name, { type: 'image/png' }))
  await app.settle()
}
