/*
 * Holds, slides and releases the voice bar on the chat page, with a made-up microphone, recorder
 * and decoder in place of the browser's. All three share the `microphone` object: the test sets
 * how long opening takes, the recorder notes the seconds that passed, and the decoder reports them
 * as the sound's length. The results are read from the voice messages in the demo mall and from
 * whether the microphone is still on.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { conversationIDOf } from '@/modules/chat/records'
import { chatPeople, chats } from '@mall/stock/chat/chats'

const route = '/customDesigns/IM/IMKit/components/IMChat/index'
const { shopper, promoter } = chatPeople

/**
 * `opensIn` is the delay in ms before access is given, `since` the start in ms, `seconds` the
 * length of the last recording. Only `opensIn` is reset before each test.
 */
const microphone = { opensIn: 0, isOn: false, since: 0, seconds: 0 }

class Recorder extends EventTarget {
  static isTypeSupported = () => true
  start() {
    microphone.since = Date.now()
  }
  stop() {
    microphone.seconds = (Date.now() - microphone.since) / 1000
    // The data must come before `stop`, as with a real MediaRecorder: who waits for `stop` expects
    // to have everything by then.
    this.dispatchEvent(Object.assign(new Event('dataavailable'), { data: new Blob(['sound']) }))
    this.dispatchEvent(new Event('stop'))
  }
}

/** Of what was recorded a moment is enough to encode. */
class Decoder {
  async decodeAudioData() {
    // A sine of 9000 samples, whatever the length: the reported duration comes from the clock, not
    // from the samples.
    const samples = Float32Array.from({ length: 9000 }, (_, at) => Math.sin(at / 20))
    return { duration: microphone.seconds, getChannelData: () => samples }
  }
}

/** The files of the test's browser don't know how to be read. */
function arrayBuffer(this: Blob) {
  return new Promise((resolve) => {
    const reader = new FileReader()
    reader.addEventListener('load', () => resolve(reader.result))
    reader.readAsArrayBuffer(this)
  })
}
Object.assign(Blob.prototype, { arrayBuffer })

const fetchFile = globalThis.fetch

beforeEach(() => {
  microphone.opensIn = 0
  // Wraps what the test kit answers with, so that its requests still reach the mall while the
  // encoder's data address goes to the fetch kept above.
  const fetchByPhone = vi.mocked(fetch).getMockImplementation() ?? fetchFile
  // The encoder comes as a file of its own.
  vi.mocked(fetch).mockImplementation((address, options) =>
    (String(address).startsWith('data:application/wasm') ? fetchFile : fetchByPhone)(address, options),
  )
  Object.assign(globalThis, { MediaRecorder: Recorder, OfflineAudioContext: Decoder })
  Object.assign(navigator, {
    mediaDevices: {
      async getUserMedia() {
        await new Promise((resolve) => setTimeout(resolve, microphone.opensIn))
        microphone.isOn = true
        // Stopping the track is the only thing that turns the microphone off, so `isOn` shows
        // whether the app has let go of it.
        return { getTracks: () => [{ stop: () => (microphone.isOn = false) }] }
      },
    },
  })
})

async function openVoice() {
  const app = await openApp(`${route}?conversationID=${conversationIDOf(promoter)}`, { as: 'shopper' })
  await app.tap('切换到语音')
  return app
}

/**
 * The bar's text changes with the state, so it is found by whichever of its three texts is there.
 * 700 is where the finger comes down.
 */
const touch = (app: OpenApp, kind: string, clientY = 700) =>
  app
    .find(/按住说话|抬起发送|抬起取消/.exec(app.text)?.[0] ?? '')
    .dispatchEvent(Object.assign(new Event(kind), { changedTouches: [{ clientY }] }))

const voicesIn = ({ mall }: OpenApp) =>
  mall
    .of(chats)
    .between(shopper, promoter)
    .messages.flatMap((said) => (said.from === shopper && said.type === 'voice' ? [said.payload] : []))

// The slides lie on both sides of the limits at 50 and 150 px. The first 350 ms only count as the
// press, and the wait after the move is 100 ms shorter than `holds`: 800 leaves about 700 ms of
// sound, which is too short, and 3200 leaves about 3.1 s, sent as 3.
it.each([
  { holds: 800, slides: 0, told: '正在录音', sends: [], after: '录音时间太短' },
  { holds: 3200, slides: 40, told: '正在录音', sends: [3], after: '按住说话' },
  { holds: 3200, slides: 100, told: '继续上滑可取消', sends: [3], after: '按住说话' },
  { holds: 3200, slides: 200, told: '松开手指 取消发送', sends: [], after: '按住说话' },
])('held $holds ms and slid up $slides px it says $told', async ({ holds, slides, told, sends, after }) => {
  const app = await openVoice()
  touch(app, 'touchstart')
  await app.wait(350)
  touch(app, 'touchmove', 700 - slides)
  await app.wait(holds - 100)
  expect(app.text).toContain(told)
  touch(app, 'touchend')
  await app.wait(100)
  await vi.waitFor(() => expect(voicesIn(app).map(({ second }) => second)).toEqual(sends))
  expect(app.text).toContain(after)
  expect(microphone.isOn).toBe(false)
})

it('sends an MP3 by itself after a minute', async () => {
  const made = vi.spyOn(URL, 'createObjectURL')
  const app = await openVoice()
  touch(app, 'touchstart')
  // The finger is never lifted: 350 ms of press and the minute's limit both fit into 62 s.
  await app.wait(62_000)
  expect(app.text).toContain('按住说话')
  await vi.waitFor(() => expect(voicesIn(app)).toMatchObject([{ second: 60 }]))
  const [file] = made.mock.calls[0] ?? []
  const [sync, layer] = new Uint8Array(await (file as Blob).arrayBuffer())
  // An MP3 frame begins with eleven set bits; 0xfb completes them and names MPEG-1 Layer III
  // without a checksum.
  expect([sync, layer]).toEqual([0xff, 0xfb])
})

it('records nothing when the finger is lifted before the microphone opens, or the page is left', async () => {
  const app = await openVoice()
  // The request goes out after 350 ms and the finger is lifted at 1000, so the microphone opens
  // when the press is long over.
  microphone.opensIn = 3000
  touch(app, 'touchstart')
  await app.wait(1000)
  touch(app, 'touchend')
  await app.wait(10_000)
  expect([microphone.isOn, app.has('抬起发送')]).toEqual([false, false])

  microphone.opensIn = 0
  touch(app, 'touchstart')
  await app.wait(3000)
  expect(microphone.isOn).toBe(true)
  await app.open('/pages/user/index')
  expect(microphone.isOn).toBe(false)
  // Covers both halves: neither the early release nor leaving the page has sent anything.
  expect(voicesIn(app)).toEqual([])
})

it('tells who has refused the microphone where to allow it, and stays with the text', async () => {
  const app = await openApp(`${route}?conversationID=${conversationIDOf(promoter)}`, { as: 'shopper' })
  phone.position = undefined
  await app.tap('切换到语音')
  expect(app.has('需要麦克风权限')).toBe(true)
  await app.tap('取消')
  // Declining the settings dialog runs `giveUp`, and the text input is back.
  expect(app.has('请输入消息')).toBe(true)
})
