/*
 * Runs the chat service on its real package against a played far end: `Socket` carries the
 * packets, `Upload` takes the files, and time is faked. `logIn` connects a person and gathers the
 * news, while `over` moves the clock for as long as a call is waiting. Sockets outlast a single
 * test, so they are linked to the new `farEnd` before the next one begins. The last two tests call
 * `elementOf` directly and need no login.
 */
import type { Message as OutsideMessage } from '@tencentcloud/lite-chat/professional'
import { beforeEach, expect, it, vi } from 'vitest'
import { ChatFarEnd } from '@tests/chatFarEnd'
import { takeLoggedErrors } from '@tests/setup'
import type { Message, MessageElement, Sendable } from '../../records'
import type { ChatNews } from '../service'
import { elementOf } from './records'

/** The service's own package, with its far end played. */
let farEnd: ChatFarEnd

/** The package keeps its connection for all tests. */
const sockets: Socket[] = []
class Socket {
  readyState = 1
  onopen?: (event: object) => void
  onmessage?: (event: { data: ArrayBufferLike }) => void
  private pass?: (packet: string) => void
  constructor() {
    sockets.push(this)
    this.connect()
    // Opens a moment later, since `onopen` can't be set before the constructor has returned. The
    // clock is faked, so this waits until a test lets time pass.
    setTimeout(() => this.onopen?.({}))
  }
  connect() {
    // The far end speaks in text and the package in bytes, so packets are encoded here and decoded
    // in `send`. Connecting again replaces `pass`, and the socket then talks to the new far end.
    this.pass = farEnd.connect((packet) =>
      this.onmessage?.({ data: new TextEncoder().encode(packet).buffer }),
    )
  }
  send(data: ArrayBuffer) {
    this.pass?.(new TextDecoder().decode(data))
  }
  close() {}
}
/** Takes every file. */
class Upload {
  status = 200
  response = ''
  upload = {}
  onload?: () => void
  open() {}
  setRequestHeader() {}
  getAllResponseHeaders = () => ''
  abort() {}
  send() {
    setTimeout(() => this.onload?.())
  }
}

beforeEach(() => {
  // Comes first, so that timers set from here on, those of `Socket` and `Upload` too, wait for the
  // test to move the clock.
  vi.useFakeTimers()
  vi.stubGlobal('WebSocket', Socket)
  vi.stubGlobal('XMLHttpRequest', Upload)
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  // What one test leaves unfinished is nothing to the next.
  vi.resetModules()
  farEnd = new ChatFarEnd({ 101: '林小满', 102: '阿树', 77: '周启航' })
  farEnd.addGroup('g1', '徒步群')
  // Sockets left from earlier tests would go on talking to the far end of their own test. In the
  // first test there are none.
  for (const socket of sockets) socket.connect()
})

/** Lets time pass until it is over. */
async function over<Result>(work: Promise<Result>) {
  let isOver = false
  const end = () => (isOver = true)
  // Both outcomes are handled here, so a rejection during the wait is not reported as unhandled;
  // the caller gets it from the `return` below.
  work.then(end, end)
  for (let ms = 0; !isOver; ms += 20) {
    // Counts faked time: work that hangs fails the test after about a minute of it, without a real
    // wait.
    if (ms > 60_000) throw new Error('never over')
    await vi.advanceTimersByTimeAsync(20)
  }
  return work
}

/**
 * Pass an own `news` to see what was told even when the login fails and nothing is returned.
 */
async function logIn(user_id = '101', news: Partial<ChatNews> = {}) {
  // Imported here and not at the top, because the modules are reset before the test: a fresh one
  // starts without the unsent messages of the last.
  const { connectChat } = await import('./service')
  const messages: Message[] = []
  const login = { sdk_app_id: 1400000001, user_id, user_sign: `sign-${user_id}` }
  const service = await over(
    connectChat(login, (name, told) => {
      Object.assign(news, { [name]: told })
      // `news` keeps just the latest of a name, so messages are also gathered in order; a sent one
      // appears once for each status it was told with.
      if (name === 'messages') messages.push(...(told as Message[]))
    }),
  )
  return { news, messages, service }
}

const textOf = (message?: MessageElement) => (message?.type === 'text' ? message.payload.text : '')
const chatNames = ({ conversations = [] }: Partial<ChatNews>) =>
  conversations.map(({ userProfile, groupProfile }) => userProfile?.nick ?? groupProfile?.name)

/** What the package logs when the far end refuses or says nothing. */
const forgive = () => expect(takeLoggedErrors().join()).toMatch(/2801|70001|^$/)

it('tells what chats there are, and why somebody is out of a group', async () => {
  farEnd.writeMany(1, '77', '101')
  farEnd.writeMany(1, '77', 'g1')
  const { news } = await logIn()
  expect(news.userProfile).toMatchObject({ userID: '101', nick: '林小满' })
  expect(chatNames(news)).toEqual(['周启航', '徒步群'])
  // A function, because a later list replaces `news.conversations` and a value taken now would
  // stay at the old one.
  const reasons = () => news.conversations?.map(({ operationType }) => operationType)
  expect(reasons()).toEqual([0, 0])
  farEnd.tellGroup({ ReportType: 5, Operator_Account: '77' }, 5)
  await vi.advanceTimersByTimeAsync(100)
  expect(reasons()).toContain(5)
})

it.each([
  ['a log-out without an answer', 'im_open_status.wslogout'],
  ['a login that came too late', 'im_open_status.wslogin'],
])('shows the next person nothing of the last one after %s', async (_, command) => {
  farEnd.writeMany(1, '77', '101')
  // Two messages for 102 against one for 101, so the last text shows whose chat is listed.
  farEnd.writeMany(2, '77', '102')
  if (command.endsWith('login')) {
    // With 16 seconds of delay the answer is still on its way when the login gives up. The delay
    // is shortened again so that the next person's login is answered in time.
    farEnd.latencyMs = 16_000
    await expect(logIn()).rejects.toThrow('no reply')
    farEnd.latencyMs = 10
  } else {
    const { service } = await logIn()
    farEnd.answers[command] = 'none'
    // Whether the unanswered log-out fails or not doesn't matter here; what counts is what the
    // next person sees.
    await over(service.logOut()).catch(() => {})
  }
  const { news } = await logIn('102')
  expect(news.userProfile?.userID).toBe('102')
  expect(news.conversations?.map(({ lastMessage }) => textOf(lastMessage))).toEqual(['第2句'])
  forgive()
})

it('tells of a signature that has run out, but not of one that is refused', async () => {
  const { news, service } = await logIn()
  farEnd.expired.add('sign-101')
  await expect(over(service.conversation('C2C77'))).rejects.toThrow()
  expect(news.loggedOut).toBe('expired')
  const heard: Partial<ChatNews> = {}
  await expect(logIn('101', heard)).rejects.toMatchObject({ code: 70001 })
  // A refused login tells nothing, not even `loggedOut`: its caller learns of it by the rejection
  // alone.
  expect(heard).toEqual({})
  const logins = farEnd.asked.filter((command) => command === 'im_open_status.wslogin')
  // The first login and the refused one. A third would mean that the refused signature had been
  // tried again.
  expect(logins).toHaveLength(2)
  forgive()
})

it.each(['C2C77', 'GROUPg1'])('goes back to the first message of %s, each time', async (conversationID) => {
  // 45 is more than the 20 of `messagesPage`, so a chat that counted as complete too early would
  // come up short.
  farEnd.writeMany(45, '77', '101')
  farEnd.writeMany(45, '77', 'g1')
  const { service } = await logIn()
  // The package keeps what was read at the last visit.
  await over(service.messageList(conversationID, ''))
  for (let visit = 0; visit < 2; visit += 1) {
    const read: string[] = []
    // `next` starts as undefined, because an empty one means that the beginning is reached. The
    // limit of 50 ends the loop if that never comes.
    for (let next: string | undefined; next !== '' && read.length < 50;) {
      const page = await over(service.messageList(conversationID, next ?? ''))
      // Pages run from new to old but are the oldest first within, so an older page goes in front.
      read.unshift(...page.messageList.map(textOf))
      next = page.next
    }
    // Counts different texts: a message read twice does no harm, a missing one fails the test.
    expect(new Set(read).size).toBe(45)
  }
})

it('deletes a chat, and says what the service can’t do', async () => {
  farEnd.writeMany(1, '77', '101')
  const { news, service } = await logIn()
  await over(service.deleteConversation('C2C77'))
  expect(news.conversations).toEqual([])
  await expect(over(service.conversation('C2C999'))).rejects.toMatchObject({ msg: '对方还没有开通聊天' })
  await expect(over(service.deleteFriend('77'))).rejects.toThrow('操作失败')
})

const frame = { to: '77', conversationType: 'C2C', needReadReceipt: true } as const
const options = { offlinePushInfo: { extension: '', androidInfo: {}, apnsInfo: {} } }
/**
 * The path is a `data:` address holding the content itself, the three bytes `abc`, which is what
 * `size` says.
 */
const file = (name: string, type: string) => ({ path: `data:${type},abc`, name, size: 3, type })

// The last column is the code of the expected failure, undefined where sending works. The gift has
// a name without an ending and still goes through, as its name is made from its type; the film
// without one keeps its name.
it.each<[string, Sendable, number | undefined]>([
  ['a text', { ...frame, type: 'text', payload: { text: '在吗' } }, undefined],
  ['a gift', { ...frame, type: 'image', payload: { file: file('gift', 'image/png') }, mark: 'g' }, undefined],
  ['a picture', { ...frame, type: 'image', payload: { file: file('a.png', 'image/png') } }, undefined],
  ['a photo of another kind', { ...frame, type: 'image', payload: { file: file('a', 'image/heic') } }, 2252],
  ['a film', { ...frame, type: 'video', payload: { file: file('a.mp4', 'video/mp4') } }, undefined],
  ['a film of another kind', { ...frame, type: 'video', payload: { file: file('a', 'video/webm') } }, 2352],
  ['a file', { ...frame, type: 'file', payload: { file: file('a.pdf', 'application/pdf') } }, undefined],
  [
    'a voice',
    {
      ...frame,
      type: 'voice',
      payload: { file: { tempFilePath: 'data:audio/mp3,abc', duration: 3000, fileSize: 3 } },
    },
    undefined,
  ],
])('shows %s before it is sent, and how that went', async (_, sendable, code) => {
  const { messages, service } = await logIn()
  const failure = await over(service.sendMessage(sendable, options)).catch((error: unknown) => error)
  // Without a code the expected value is undefined, which is also what a successful `sendMessage`
  // gives.
  expect(failure).toEqual(code && expect.objectContaining({ code }))
  // Holds for the refused kinds too: they are refused when sent, not when created, so they are
  // first shown as waiting.
  expect(messages[0]?.status).toBe('unSend')
  expect(messages.at(-1)).toMatchObject({ type: sendable.type, status: code ? 'fail' : 'success' })
})

it('names people in a group’s notices, and adds nothing for a recalled message that isn’t loaded', async () => {
  farEnd.writeMany(1, '77', 'g1')
  const { messages } = await logIn()
  farEnd.tellGroup({
    OpType: 3,
    Operator_Account: '77',
    List_Account: ['102'],
    MsgMemberExtraInfo: [{ UserId: '102', NickName: '阿树' }],
  })
  // No message with this number was delivered, so there is nothing to mark as recalled.
  const recalled = {
    From_Account: '77',
    To_Account: '101',
    MsgSeq: 5,
    MsgRand: 5,
    RevokerInfo: { Revoker_Account: '77' },
  }
  farEnd.tell({
    Event: 9,
    C2cNotifyMsgArray: [{ WithdrawC2cMsgNotify: { C2cWithdrawInfoArray: [recalled] } }],
  })
  await vi.advanceTimersByTimeAsync(100)
  // Arrays have to match in length too, so the single tip also shows that the recall added
  // nothing.
  expect(messages).toMatchObject([{ type: 'tip', payload: { event: 'removed', members: ['阿树'] } }])
})

it('tells who is writing without keeping a message of it', async () => {
  const { news, messages } = await logIn()
  // The same text that `typingText(true)` gives.
  const typing = { Data: '{"isTyping":true}', Desc: '', Ext: '' }
  farEnd.deliver(farEnd.write('77', '101', [{ MsgType: 'TIMCustomElem', MsgContent: typing }]))
  await vi.advanceTimersByTimeAsync(100)
  expect([news.typing, messages]).toEqual([{ userID: '77', isTyping: true }, []])
})

it('reads a broken message as one without content', () => {
  // The failure is logged and not thrown, so one broken message can't keep others from being read.
  expect(elementOf({ type: 'TIMRelayElem', payload: null })).toMatchObject({ type: 'custom' })
  expect(takeLoggedErrors()).not.toEqual([])
})

const picture = (url: string) => ({ url, width: 10, height: 10 })
// Gives the package's kind and payload, then the part of the result that matters. A single picture
// fills all three sizes, a voice prefers its remote address to the local one, and the messages in
// a record are read like others. A kind that isn't known, even without a payload, becomes `custom`
// with empty data.
it.each([
  [
    'TIMImageElem',
    { imageInfoArray: [picture('a')] },
    { type: 'image', payload: { imageInfoArray: [picture('a'), picture('a'), picture('a')] } },
  ],
  [
    'TIMSoundElem',
    { url: 'blob:1', remoteAudioUrl: 'https://v.mp3', second: 3 },
    { type: 'voice', payload: { url: 'https://v.mp3', second: 3 } },
  ],
  [
    'TIMGroupTipElem',
    { operationType: 3, operatorID: '77', memberList: [{ userID: '9', nick: '阿树' }] },
    { type: 'tip', payload: { event: 'removed', operator: '77', members: ['阿树'], groupName: '' } },
  ],
  [
    'TIMRelayElem',
    {
      title: '记录',
      abstractList: [],
      downloadKey: '',
      messageList: [
        {
          ID: '1',
          nick: 'n',
          avatar: '',
          time: 1,
          messageBody: [{ type: 'TIMFaceElem', payload: { data: 'x' } }],
        },
      ],
    },
    { payload: { messageList: [{ ID: '1', messageBody: [{ type: 'face', payload: { data: 'x' } }] }] } },
  ],
  ['TIMNewElem', undefined, { type: 'custom', payload: { data: '' } }],
])('reads a message of the kind %s', (type, payload, element) => {
  expect(elementOf({ type, payload } as OutsideMessage)).toMatchObject(element)
})
