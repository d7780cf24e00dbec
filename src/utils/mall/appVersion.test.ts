import { expect, it, vi } from 'vitest'
import { newestVersion } from '@mall/stock/appVersions'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { installedVersion, installPackage, restartApp } from '@/platform/appPackage'
import { type AppVersionRecord, versionApi } from '@/utils/api/appVersion'
import { appCheckVersion } from './appVersion'

vi.mock('@/platform/appPackage', { spy: true })

const settingsRoute = '/plugins/pages/settings/setting'
const updateRoute = '/plugins/pages/settings/version'
const megabytes = 1024 ** 2

/** On a phone with version 1.0.0. */
async function openWith(newest: Partial<AppVersionRecord>) {
  vi.mocked(installedVersion).mockResolvedValue({ version: '1.0.0', versionCode: 100 })
  vi.mocked(installPackage).mockResolvedValue()
  const mall = new Mall()
  Object.assign(mall.of(newestVersion), { version_num: 120, version: '1.2.0', ...newest })
  return openApp(settingsRoute, { as: 'shopper', mall })
}

/** The web answers each download with this status, in two halves. */
function serveDownloads(status = 200) {
  const halves = [new Uint8Array(5 * megabytes), new Uint8Array(5 * megabytes)]
  const body = new ReadableStream({
    pull: (stream) => {
      const half = halves.shift()
      if (half) stream.enqueue(half)
      else stream.close()
    },
  })
  const headers = { 'content-length': String(10 * megabytes) }
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status, headers }))
}

it.each([
  ['app', ''],
  ['setting', '已是最新版本'],
] as const)('asked by "%s" the newest version is answered with "%s"', async (origin, words) => {
  const app = await openWith({ version_num: '100' })
  void appCheckVersion(origin)
  await app.settle()
  expect(app.has('已是最新版本')).toBe(words !== '')
  expect(app.route).toBe(settingsRoute)
})

it('asks once before it updates in place, and again after a failure', async () => {
  const app = await openWith({ download_url: 'https://mall.example.com/app.wgt' })
  serveDownloads(404)
  const question = '检测到新版本，是否立即更新并重启应用？'
  void appCheckVersion()
  await app.settle()
  void appCheckVersion()
  await app.settle()
  await app.tap('确定')
  expect(app.text).toContain('下载失败')
  expect(app.has(question)).toBe(false)
  void appCheckVersion()
  await app.settle()
  expect(app.has(question)).toBe(true)
  await app.tap('取消')
})

it.each([
  ['', '更新包地址缺失'],
  ['https://mall.example.com/app.wgt', '下载失败'],
])('lets people go on whose forced update from "%s" fails', async (download_url, words) => {
  const app = await openWith({ edition_force: 1, download_url })
  await appCheckVersion()
  await app.settle()
  serveDownloads(download_url ? 404 : 200)
  await app.tap('立即升级')
  expect(app.has(words)).toBe(true)
  await app.back()
  expect(app.route).toBe(settingsRoute)
})

it('holds a forced update until it is installed', async () => {
  const app = await openWith({ edition_force: 1, download_url: 'https://mall.example.com/app.wgt' })
  vi.mocked(restartApp).mockResolvedValue()
  await appCheckVersion()
  await app.settle()
  await app.back()
  expect([app.route, app.has('关闭')]).toEqual([updateRoute, false])
  serveDownloads(500)
  await app.tap('立即升级')
  expect(app.text).toContain('下载失败')
  serveDownloads()
  await app.tap('立即升级')
  expect(app.text).toContain('正在下载，请稍后 (10.00/10.00M)')
  expect(installPackage).toHaveBeenCalledOnce()
  expect(restartApp).toHaveBeenCalledOnce()
})

it('lets go of a page whose package the phone refuses', async () => {
  const app = await openWith({ edition_force: 1, download_url: 'https://mall.example.com/app.wgt' })
  vi.mocked(installPackage).mockRejectedValue(new Error('签名不一致'))
  // The check at the app's own start.
  await app.wait(2000)
  serveDownloads()
  await app.tap('立即升级')
  expect(app.text).toContain('签名不一致')
  await app.wait(2100)
  expect(app.route).toBe(settingsRoute)
})

it('believes the mall alone, whatever the link says that opened the page', async () => {
  const app = await openWith({ package_type: 0, download_url: 'https://mall.example.com/get' })
  const fake = {
    version: '9.9',
    describe: '请打给我们',
    edition_force: 1,
    download_url: 'https://elsewhere.example',
  }
  await app.open(updateRoute, { obj: fake })
  expect([app.has('发现新版本 v1.2.0'), app.has('请打给我们')]).toEqual([true, false])
  await app.tap('立即升级')
  expect([phone.opened, app.route]).toEqual([['https://mall.example.com/get'], settingsRoute])
})

it('leaves a browser alone, which always has the newest version', async () => {
  const app = await openWith({ edition_force: 1 })
  vi.mocked(installedVersion).mockRestore()
  await appCheckVersion('app')
  await app.settle()
  expect([app.route, app.mall.callsOf(versionApi.newest)]).toEqual([settingsRoute, []])
  void appCheckVersion('setting')
  await app.settle()
  expect(app.has('已是最新版本')).toBe(true)
})

it('leaves a download page to the browser', async () => {
  const app = await openWith({
    package_type: 0,
    edition_force: 1,
    download_url: 'https://mall.example.com/get',
  })
  await appCheckVersion()
  await app.settle()
  await app.tap('立即升级')
  expect([phone.opened, app.route]).toEqual([['https://mall.example.com/get'], settingsRoute])
})

it('says nothing at the start when the mall is out of reach', async () => {
  const app = await openWith({})
  app.mall.lose(versionApi.newest)
  await appCheckVersion('app')
  await app.settle()
  expect(app.text).not.toContain('网络')
})
