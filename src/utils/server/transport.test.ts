import { afterEach, beforeEach, expect, it, vi } from 'vitest'

class SentFile extends EventTarget {
  readonly upload = new EventTarget()
  status = 0
  responseText = ''
  hasEnded = false
  open() {}
  setRequestHeader() {}
  send() {
    calls.push(this)
  }
  move(loaded: number) {
    this.upload.dispatchEvent(new ProgressEvent('progress', { loaded, total: 100 }))
  }
  answer(status: number, responseText: string) {
    Object.assign(this, { status, responseText })
    this.dispatchEvent(new Event('load'))
    this.abort()
  }
  abort() {
    this.hasEnded = true
    this.dispatchEvent(new Event('loadend'))
  }
}
const calls: SentFile[] = []

const minute = 60_000

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('XMLHttpRequest', SentFile)
  // Other tests have put the demo mall in the place of the way out.
  vi.resetModules()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

async function sendFilm() {
  const { exchange } = await import('./transport')
  const onProgress = vi.fn()
  const upload = { field: 'file', file: new Blob(['film']), name: 'video.mp4', fields: {}, onProgress }
  const reply = exchange({ method: 'POST', url: '/api/upload', headers: {}, upload })
  const [call = new SentFile()] = calls.splice(0)
  return { call, reply, onProgress }
}

it('gives a film as long as it moves, tells how far it is, and gives up once it stands still', async () => {
  const { call, reply, onProgress } = await sendFilm()
  const lost: Promise<unknown> = reply.catch((failure: unknown) => failure)
  for (let share = 0; share < 60; share += 1) {
    await vi.advanceTimersByTimeAsync(minute)
    call.move(share)
  }
  expect([call.hasEnded, onProgress.mock.lastCall]).toEqual([false, [0.59]])
  await vi.advanceTimersByTimeAsync(3 * minute)
  expect(call.hasEnded).toBe(true)
  expect(String(await lost)).toContain('no reply')
})

it('says that a file is too large where the web server refuses it with a page of its own', async () => {
  const { call, reply } = await sendFilm()
  call.answer(413, '<html>413 Request Entity Too Large</html>')
  expect(await reply).toEqual({ status: 413, body: { code: -1, msg: '文件太大，请换一个' } })
})
