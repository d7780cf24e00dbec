/*
 * Fills a new `Chats` with contacts, chats between two and groups, seen mainly from the shopper's
 * side. The seeds go through the same `befriend`, `between` and `say` that accounts use, then set
 * seats and contacts by hand for states such as pinned, muted, blocked or out of a group. Those
 * settings come after the writing, as `say` moves the writer's `seen` and `befriend` resets
 * remarks. Times count back from the mall's clock, so the chats look recent whenever it starts.
 */
import type { MessageElement, RecordedMessage } from '@/modules/chat/records'
import { slice } from '../../engine'
import { demoPeople } from '../people/people'
import { Chats, type Room } from './rooms'

/** What people have written to each other before anybody looks. */

const [shopper, newcomer, promoter] = [demoPeople.shopper, demoPeople.newcomer, demoPeople.promoter].map(
  ({ user_id }) => String(user_id),
) as [string, string, string]

/** Whom the shopper knows, by what their chats show. */
export const chatPeople = {
  shopper,
  newcomer,
  promoter,
  /** Has written 120 messages that nobody has read. */
  chatty: '203',
  muted: '204',
  /** Asks the shopper to be friends. */
  applicant: '205',
  blocked: '206',
  /** With whom nobody has written yet. */
  stranger: '207',
} as const

export const walkers = 'walkers'

const text = (words: string): MessageElement => ({ type: 'text', payload: { text: words } })
/**
 * The three entries are the same object, so they don't differ in size.
 */
const photo = (path: string, width = 750, height = 750): MessageElement => {
  const picture = { url: path, width, height }
  return { type: 'image', payload: { imageInfoArray: [picture, picture, picture] } }
}
const video: MessageElement = {
  type: 'video',
  payload: {
    remoteVideoUrl: '/static/video/teahouse.mp4?from=chat&part=1#茶',
    thumbUrl: '/static/banner/therapy.svg',
    videoSecond: 12,
  },
}

/**
 * These three are in seconds, like `Said.time`; `dayMs` elsewhere is in milliseconds.
 */
const minute = 60
const hour = 60 * minute
const day = 24 * hour

type Line = [from: string, element: MessageElement, secondsAgo: number]

/**
 * Appends the lines in the order given and sorts nothing, so they must run from oldest to newest:
 * unread counts and the last message go by position, not by time.
 */
function write(all: Chats, room: Room, lines: Line[]) {
  const now = Math.floor(all.mall.now() / 1000)
  for (const [from, element, secondsAgo] of lines) all.say(room, from, element, { time: now - secondsAgo })
}

/** A record whose last message is a record again, as deep as `titles` has names. */
function record(all: Chats, [title = '', ...deeper]: string[]): MessageElement {
  const line = (from: string, element: MessageElement, index: number): RecordedMessage => ({
    ID: `${title}-${index}`,
    nick: all.nameOf(from),
    avatar: all.profile(from)?.avatar ?? '',
    time: Math.floor(all.mall.now() / 1000) - 3 * day + index * minute,
    messageBody: [element],
  })
  // The record for the remaining titles is built first and becomes the seventh element. Three
  // titles give three stored records, each reached by the key in the one above; the recursion ends
  // when no title is left.
  const elements: MessageElement[] = [
    text('周六早上八点集合👍'),
    photo('/static/banner/tea.svg'),
    video,
    { type: 'voice', payload: { url: '/static/sound/1.wav', second: 6 } },
    { type: 'file', payload: { fileName: '路线.pdf', fileSize: 52_400, fileUrl: '/static/banner/tea.svg' } },
    { type: 'location', payload: { description: '西湖断桥', latitude: 30.2585, longitude: 120.1497 } },
    ...(deeper.length ? [record(all, deeper)] : []),
  ]
  const downloadKey = `record-${all.mall.nextId()}`
  // Writers alternate: '201' has the even positions, the promoter the odd ones.
  all.records.set(
    downloadKey,
    elements.map((element, index) => line(index % 2 ? promoter : '201', element, index)),
  )
  // Describes the first three of `elements`, a text, a picture and a video, and has to change
  // along with them.
  const abstractList = ['南风知意: 周六早上八点集合👍', '周启航: [图片]', '南风知意: [视频]']
  return { type: 'record', payload: { title, abstractList, downloadKey } }
}

function seedFriendsOfShopper(all: Chats) {
  for (const friend of [promoter, '201', '202', chatPeople.chatty, chatPeople.muted])
    all.befriend(shopper, friend)
  const contacts = all.contactsOf(shopper)
  // Follows `befriend`, which would empty the remark again. Only the shopper's side gets it.
  contacts.friends.set('202', { remark: '栗子（楼下）' })
  contacts.blocked.add(chatPeople.blocked)
  const time = Math.floor(all.mall.now() / 1000) - hour
  contacts.applications.set(chatPeople.applicant, { wording: '你好，我们在徒步群里聊过', time })
  // Set by hand because the application was put in directly, without `addFriend` to count it.
  contacts.unreadApplications = 1
}

function seedPairs(all: Chats) {
  const withPromoter = all.between(shopper, promoter)
  write(all, withPromoter, [
    [promoter, text('新到的龙井，给你留了两罐'), 2 * day],
    [shopper, text('太好了，周末来拿'), 2 * day - 5 * minute],
    [promoter, photo('/static/banner/tea.svg'), day],
    [promoter, video, day - minute],
    [promoter, { type: 'voice', payload: { url: '/static/sound/2.wav', second: 8 } }, day - 2 * minute],
    [
      promoter,
      {
        type: 'file',
        payload: { fileName: '冲泡方法.pdf', fileSize: 182_300, fileUrl: '/static/banner/tea.svg' },
      },
      5 * hour,
    ],
    [
      promoter,
      { type: 'location', payload: { description: '青禾茶馆', latitude: 30.2741, longitude: 120.1551 } },
      4 * hour,
    ],
    [promoter, { type: 'face', payload: { data: '🍵' } }, 4 * hour - minute],
    [promoter, record(all, ['周末徒步群的聊天记录', '青禾茶馆的聊天记录', '南风知意的聊天记录']), 3 * hour],
    [promoter, { type: 'custom', payload: { data: '{}', description: '', extension: '' } }, 2 * hour],
    [promoter, text('到了告诉我一声'), 20 * minute],
  ])
  all.seat(withPromoter, shopper).isPinned = true
  // Of the 11 messages 10 are seen, which leaves just the last one unread. It has to follow
  // `write`, since the length is known only then.
  all.seat(withPromoter, shopper).seen = withPromoter.messages.length - 1

  // One joke a minute, from 180 minutes ago to 61 minutes ago. The shopper's `seen` stays 0, so
  // all 120 are unread and fill six pages of 20.
  const chatty = Array.from({ length: 120 }, (_, index): Line => [
    chatPeople.chatty,
    text(`第${index + 1}个笑话`),
    3 * hour - index * minute,
  ])
  write(all, all.between(shopper, chatPeople.chatty), chatty)

  const withMuted = all.between(shopper, chatPeople.muted)
  write(all, withMuted, [
    [chatPeople.muted, text('汽水第二件半价'), 6 * hour],
    [chatPeople.muted, text('最后一天'), 5 * hour],
  ])
  // Muting doesn't touch the count: both messages remain unread.
  all.seat(withMuted, shopper).isMuted = true
}

/**
 * The first ID becomes the owner. The `memberCount` given here is replaced whenever an account
 * lists the group.
 */
function openGroup(all: Chats, groupID: string, name: string, userIDs: string[]) {
  const [ownerID = ''] = userIDs
  return all.open(userIDs, {
    groupID,
    name,
    avatar: '',
    memberCount: userIDs.length,
    introduction: '',
    notification: '',
    ownerID,
  })
}

function seedGroups(all: Chats) {
  const group = openGroup(all, walkers, '周末徒步群', [promoter, shopper, newcomer, '201', '202', '205'])
  write(all, group, [
    [
      promoter,
      {
        type: 'tip',
        payload: { event: 'joined', operator: '周启航', members: ['新朋友'], groupName: '周末徒步群' },
      },
      2 * day,
    ],
    ['201', text('这周去九溪吗？'), 90 * minute],
  ])
  // Goes to `say` directly, as `write` passes on nothing but the time. The shopper is mentioned
  // and hasn't read it, so their conversation shows an @ notice. Of the six people one is the
  // writer and one has read it, which makes the receipt 1 read and 4 unread.
  all.say(group, promoter, text('@林小满 你来带路？'), {
    atUserList: [shopper],
    time: Math.floor(all.mall.now() / 1000) - 80 * minute,
    readBy: new Set(['201']),
  })
  const left = [
    ['removed', '拼车群', 4],
    ['dissolved', '年货团', 5],
    ['quit', '旧邻居', 8],
  ] as const
  for (const [groupID, name, operationType] of left) {
    const room = openGroup(all, groupID, name, ['201', shopper, '202'])
    write(all, room, [['201', text('大家晚安'), 4 * day]])
    // The single message counts as seen. An `operationType` above 0 takes the shopper out of the
    // group while the conversation stays listed.
    Object.assign(all.seat(room, shopper), { operationType, seen: 1 })
  }
}

export const chats = slice((mall) => {
  const all = new Chats(mall)
  seedFriendsOfShopper(all)
  seedPairs(all)
  seedGroups(all)
  return all
})
