import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { playWeChat } from '@tests/weChat'
import { storedText } from '@/platform/storage'
import { isWeChat, openWeChatBrowser } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import { initUnionPayOpenTag, signedWeChat } from './wechatJsSdk'

/** The WeChat browser, which says `ready` or names a failure as soon as it is configured. */
function openInWeChat(failure?: string) {
  const config = vi.fn<(config: object) => void>()
  vi.stubGlobal('wx', {
    config,
    ready: (listener: () => void) => failure ?? listener(),
    error: (listener: (failure: string) => void) => failure && listener(failure),
  })
  return config
}

it('declares the tag that opens a mini program once the mall has signed the page', async () => {
  const app = await openApp('/a?id=5')
  const config = openInWeChat()
  const callback = vi.fn<(config: object) => void>()
  await initUnionPayOpenTag(callback)
  expect(app.mall.callsOf(mallApi.user.jssdkConfig)[0]?.query.url).toBe('http://127.0.0.1:5173/a?id=5')
  expect(config.mock.calls[0]?.[0]).toMatchObject({ openTagList: ['wx-open-launch-weapp'] })
  expect([callback.mock.calls.length, storedText('getAppId').get()]).toEqual([1, 'demo'])
})

it.each([
  ['the mall refuses', '签名失败', undefined],
  ['WeChat refuses', '开放标签配置失败', 'invalid signature'],
])('says so when %s', async (_, words, failure) => {
  const app = await openApp('/a')
  openInWeChat(failure)
  if (!failure) app.mall.refuseNext(mallApi.user.jssdkConfig, words)
  const callback = vi.fn<() => void>()
  await initUnionPayOpenTag(callback)
  await app.settle()
  expect(app.text).toContain(words)
  expect(callback).not.toHaveBeenCalled()
})

it.each([
  ['android', ['/a?id=5', '/a?id=6']],
  ['ios', ['/pages/public/login?code=1']],
] as const)('has each address that WeChat checks on %s signed once', async (kind, signed) => {
  const loaded = { name: 'http://127.0.0.1:5173/pages/public/login?code=1#/b' } as PerformanceEntry
  performance.getEntriesByType = () => [loaded]
  playWeChat(kind)
  const app = await openApp('/a?id=5')
  await Promise.all([signedWeChat(), signedWeChat()])
  await signedWeChat()
  await app.open('/a?id=6')
  await signedWeChat()
  const urls = app.mall.callsOf(mallApi.user.jssdkConfig).map(({ query }) => query.url)
  expect(urls).toEqual(signed.map((path) => `http://127.0.0.1:5173${path}`))
})

it('knows the WeChat browser by its name, and fetches its script again after a failure', async () => {
  vi.unstubAllGlobals()
  await openApp('/a')
  expect(isWeChat()).toBe(false)
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (iPhone) MicroMessenger/8.0.50')
  expect(isWeChat()).toBe(true)
  const address = 'https://weixin.example.com/script.js'
  const answer = async (event: 'error' | 'load') => {
    const opened = openWeChatBrowser(address)
    document.querySelector(`script[src="${address}"]:last-child`)?.dispatchEvent(new Event(event))
    return opened
  }
  await expect(answer('error')).rejects.toMatchObject({ msg: expect.stringContaining('网络不给力') })
  await expect(answer('load')).resolves.toBeDefined()
})
