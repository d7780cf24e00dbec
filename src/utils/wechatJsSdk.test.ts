import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { storedText } from '@/platform/storage'
import { mallApi } from './api'
import { initUnionPayOpenTag } from './wechatJsSdk'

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
  expect(config.mock.calls[0]?.[0]).toMatchObject({ jsApiList: [], openTagList: ['wx-open-launch-weapp'] })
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
