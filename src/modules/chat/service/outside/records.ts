import type {
  Conversation as OutsideConversation,
  Friend,
  Group,
  GroupMember as OutsideMember,
  Message as OutsideMessage,
  SimplifiedMessage,
  UserInfo,
} from '@tencentcloud/lite-chat/professional'
import { safeParseJSON } from '@/utils/values/data'
import type {
  ChatGroup,
  ChatUser,
  Conversation,
  GroupEvent,
  GroupMember,
  Message,
  MessageElement,
  MessagePicture,
  PayloadOf,
  RecordedMessage,
} from '../../records'

/** The outside service's records as the chat's pages know them. */

export const userOf = ({ userID, nick, avatar }: UserInfo): ChatUser => ({
  userID,
  nick: nick ?? '',
  avatar: avatar ?? '',
})
export const friendOf = ({ userID, profile, remark }: Friend): ChatUser => ({
  ...userOf({ ...profile, userID }),
  remark,
})
export const memberOf = ({ nameCard, role, ...user }: OutsideMember): GroupMember => ({
  ...userOf(user),
  nameCard,
  role: role === 'Owner' || role === 'Admin' ? role : 'Member',
})
export const groupOf = (group: Group): ChatGroup => ({
  groupID: group.groupID,
  name: group.name ?? '',
  avatar: group.avatar ?? '',
  memberCount: group.memberCount ?? 0,
  introduction: group.introduction ?? '',
  notification: group.notification ?? '',
  ownerID: group.ownerID ?? '',
})

interface GroupTip {
  operationType: number
  operatorID: string
  operatorInfo?: { nick?: string }
  userIDList?: string[]
  memberList?: { userID: string; nick?: string }[]
  newGroupProfile?: { groupName?: string }
}
const groupEvents: Record<number, GroupEvent> = { 1: 'joined', 2: 'left', 3: 'removed' }

function tipOf(tip: GroupTip): PayloadOf<'tip'> {
  const groupName = tip.newGroupProfile?.groupName ?? ''
  const members = tip.memberList?.map(({ userID, nick }) => nick || userID) ?? tip.userIDList ?? []
  return {
    event: groupEvents[tip.operationType] ?? (groupName ? 'renamed' : 'changed'),
    operator: tip.operatorInfo?.nick || tip.operatorID,
    members,
    groupName,
  }
}

function imageOf({ imageInfoArray }: { imageInfoArray: MessagePicture[] }): PayloadOf<'image'> {
  const [original = { url: '', width: 0, height: 0 }, large = original, small = large] = imageInfoArray
  return { imageInfoArray: [original, large, small] }
}

type RecordPayload = Omit<PayloadOf<'record'>, 'messageList'> & { messageList?: SimplifiedMessage[] }
const recordOf = ({ title, abstractList, downloadKey, messageList }: RecordPayload): PayloadOf<'record'> => ({
  title,
  abstractList,
  downloadKey,
  // Long ones have to be fetched first.
  messageList: messageList?.length ? messageList.map(recordedOf) : undefined,
})

export const recordedOf = ({ ID, nick, avatar, time, messageBody }: SimplifiedMessage): RecordedMessage => ({
  ID,
  nick,
  avatar,
  time,
  messageBody: messageBody?.map(elementOf) ?? [unreadable],
})

type OutsideElement = Pick<OutsideMessage, 'payload'> & { type: OutsideMessage['type'] | string }

/** What a message reads as whose content is broken. */
const unreadable: MessageElement = { type: 'custom', payload: { data: '', description: '', extension: '' } }

/** One broken message takes neither its chat along nor the login, which brings the last one of each. */
export function elementOf(element: OutsideElement): MessageElement {
  try {
    return readElement(element)
  } catch (fault) {
    console.error(fault)
    return unreadable
  }
}

/** `payload` is of the service's own form, which its kind names. */
function readElement({ type, payload }: OutsideElement): MessageElement {
  switch (String(type)) {
    case 'TIMTextElem':
      return { type: 'text', payload: { text: payload.text } }
    case 'TIMImageElem':
      return { type: 'image', payload: imageOf(payload) }
    case 'TIMVideoFileElem': {
      const { remoteVideoUrl, videoUrl, thumbUrl, videoSecond } = payload
      return { type: 'video', payload: { remoteVideoUrl: remoteVideoUrl || videoUrl, thumbUrl, videoSecond } }
    }
    case 'TIMSoundElem':
      return {
        type: 'voice',
        payload: { url: payload.remoteAudioUrl || payload.url, second: payload.second },
      }
    case 'TIMFileElem': {
      const { fileName, fileSize, fileUrl } = payload
      return { type: 'file', payload: { fileName, fileSize, fileUrl } }
    }
    case 'TIMFaceElem':
      return { type: 'face', payload: { data: payload.data } }
    case 'TIMLocationElem': {
      const { description, latitude, longitude } = payload
      return { type: 'location', payload: { description, latitude, longitude } }
    }
    case 'TIMRelayElem':
      return { type: 'record', payload: recordOf(payload) }
    case 'TIMGroupTipElem':
      return { type: 'tip', payload: tipOf(payload) }
    default: {
      const { data = '', description = '', extension = '' } = payload ?? {}
      return { type: 'custom', payload: { data, description, extension } }
    }
  }
}

/** What a message carries beside its content. */
type Extras = Pick<Message, 'quote' | 'mark'>
/** The package takes no empty text for it. */
export const extrasFor = ({ quote, mark }: Extras) =>
  (quote || mark) && { cloudCustomData: JSON.stringify({ quote, mark }) }

function extrasOf(text: string): Extras {
  const { quote, mark } = safeParseJSON<Extras>(text, {})
  return { ...(typeof quote?.text === 'string' && { quote }), ...(typeof mark === 'string' && { mark }) }
}

export function messageOf(message: OutsideMessage, progress = 1): Message {
  const { status, flow } = message
  return {
    ...elementOf(message),
    ID: message.ID,
    conversationID: message.conversationID,
    flow: flow === 'out' ? 'out' : 'in',
    status: status === 'fail' || status === 'unSend' ? status : 'success',
    progress,
    from: message.from,
    nick: message.nameCard || message.nick || '',
    avatar: message.avatar ?? '',
    time: message.time,
    isRevoked: message.isRevoked,
    isDeleted: message.isDeleted,
    atUserList: message.atUserList ?? [],
    ...extrasOf(message.cloudCustomData),
    isPeerRead: message.isPeerRead || Boolean(message.readReceiptInfo?.isPeerRead),
    ...(message.needReadReceipt &&
      message.conversationID.startsWith('GROUP') && { readReceiptInfo: message.readReceiptInfo }),
  }
}

interface OutsideLast extends Pick<OutsideMessage, 'payload' | 'nick' | 'isRevoked'> {
  type: string
  lastTime: number
  fromAccount: string
}
const lastOf = (last: OutsideLast): Conversation['lastMessage'] => ({
  ...elementOf(last),
  from: last.fromAccount,
  nick: last.nick,
  time: last.lastTime,
  isRevoked: last.isRevoked,
})

export function conversationOf(conversation: OutsideConversation, operationType: number): Conversation {
  const { conversationID, userProfile, groupProfile, lastMessage, remark, groupAtInfoList } = conversation
  const isGroup = conversationID.startsWith('GROUP')
  return {
    conversationID,
    type: isGroup ? 'GROUP' : 'C2C',
    ...(isGroup
      ? { groupProfile: groupOf({ ...groupProfile, groupID: conversationID.slice(5) }) }
      : { userProfile: { ...userOf({ ...userProfile, userID: conversationID.slice(3) }), remark } }),
    operationType,
    unreadCount: conversation.unreadCount,
    // Muted in either way: with the notice of a mention, or without.
    isMuted: !['', 'AcceptAndNotify'].includes(String(conversation.messageRemindType ?? '')),
    isPinned: conversation.isPinned,
    groupAtInfoList: (groupAtInfoList ?? []).map(({ atTypeArray = [] }) => ({
      isAll: atTypeArray.some((type: number) => type > 1),
    })),
    ...(lastMessage?.type && { lastMessage: lastOf(lastMessage) }),
  }
}
