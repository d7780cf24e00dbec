import { Capacitor } from '@capacitor/core'
import { beforeEach, expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { openBrowser } from './browser'
import { openDocument } from './files'
import { showPlace } from './map'
import { premissionCheck } from './permission'
import { choosePictures } from './pictures'
import { getPosition } from './position'

/** What the phone's own side was asked, and how it answers. */
const phone = vi.hoisted(() => ({
  opened: [] as string[],
  hasApp: true,
  downloads: [] as object[],
  viewed: [] as string[],
  allowed: {} as { location: string; coarseLocation: string },
  positions: [] as object[],
}))

vi.mock('@capacitor/app-launcher', () => ({
  AppLauncher: {
    openUrl: async ({ url }: { url: string }) => ({
      completed: phone.hasApp && Boolean(phone.opened.push(url)),
    }),
  },
}))
vi.mock('@capacitor/filesystem', () => ({
  Directory: { Cache: 'cache' },
  Filesystem: { getUri: async ({ path }: { path: string }) => ({ uri: `file:///cache/${path}` }) },
}))
vi.mock('@capacitor/file-transfer', () => ({
  FileTransfer: {
    addListener: async () => ({ remove: async () => {} }),
    downloadFile: async ({ url }: { url: string }) => phone.downloads.push({ url }),
  },
}))
vi.mock('@capacitor/file-viewer', () => ({
  FileViewer: {
    openDocumentFromLocalPath: async ({ path }: { path: string }) => void phone.viewed.push(path),
  },
}))
vi.mock('@capacitor/geolocation', () => ({
  Geolocation: {
    checkPermissions: async () => phone.allowed,
    requestPermissions: async () => phone.allowed,
    async getCurrentPosition(options: object) {
      phone.positions.push(options)
      return { coords: { latitude: 30, longitude: 120 } }
    },
  },
}))

beforeEach(() => {
  Object.assign(phone, { opened: [], hasApp: true, downloads: [], viewed: [], positions: [] })
})

async function openOn(platform: 'android' | 'ios') {
  const app = await openApp('/nowhere')
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform)
  return app
}

it('opens web pages outside also long after the tap, and says where none can be opened', async () => {
  const app = await openOn('ios')
  Object.assign(navigator, { userActivation: { isActive: false } })
  openBrowser('https://mall.example.com/test')
  await app.settle()
  expect([phone.opened, app.has('链接无法打开')]).toEqual([['https://mall.example.com/test'], false])
  phone.hasApp = false
  openBrowser('https://mall.example.com/test')
  await app.settle()
  Reflect.deleteProperty(navigator, 'userActivation')
  expect(app.text).toContain('链接无法打开')
})

it.each([
  ['ios', 'https://maps.apple.com/?ll=30.2,120.1&q=%E8%8C%B6%E9%93%BA'],
  ['android', 'geo:30.2,120.1?q=30.2,120.1(%E8%8C%B6%E9%93%BA)'],
] as const)('leads to a place with the map on %s', async (platform, address) => {
  const app = await openOn(platform)
  void showPlace({ name: '茶铺', address: '', latitude: 30.2, longitude: 120.1 })
  await app.settle()
  await app.tap('打开地图')
  expect(phone.opened).toEqual([address])
})

it.each([
  ['https://a.test/f/报 告.PDF', '', 'document.pdf'],
  ['https://a.test/f/3?name=x.apk', '体检.docx', 'document.docx'],
  ['https://a.test/get.php?id=3', '报告.xlsx', 'document.xlsx'],
  ['https://a.test/f/3', '体检报告 12.30', 'document.pdf'],
  ['https://a.test/f/mall.apk', '报告.pdf', undefined],
  ['https://a.test/f/3', '商城.apk', undefined],
  ['https://a.test/f/a%2F..%2Fb.html', '', undefined],
])('opens %j, called "%s", as %s', async (url, name, file) => {
  const app = await openOn('android')
  expect(await openDocument(url, { name })).toBe(Boolean(file))
  await app.settle()
  expect([phone.viewed, phone.downloads]).toEqual(
    file ? [[`file:///cache/${file}`], [{ url: new URL(url).href }]] : [[], []],
  )
})

it.each([
  ['granted', 'granted', 1, true],
  ['denied', 'granted', 1, false],
  ['prompt-with-rationale', 'granted', 1, false],
  ['denied', 'denied', 0, true],
])('with the place %s, roughly %s, answers %i', async (location, coarseLocation, may, enableHighAccuracy) => {
  await openOn('android')
  phone.allowed = { location, coarseLocation }
  expect(await premissionCheck('ACCESS_FINE_LOCATION', { silent: true })).toBe(may)
  await getPosition()
  expect(phone.positions).toEqual([expect.objectContaining({ enableHighAccuracy })])
})

it('opens the camera for a page that takes certain kinds of picture', async () => {
  const app = await openOn('android')
  void choosePictures({ types: ['image/jpeg', 'image/png'] })
  await app.settle()
  await app.tap('拍照')
  const input = document.querySelector<HTMLInputElement>('input[type=file]')
  expect([input?.accept, input?.getAttribute('capture')]).toEqual(['image/*', 'environment'])
})
