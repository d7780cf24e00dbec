import type { PickedFile } from '@/platform/pictures'

/** What people, groups, chats and messages are to the chat's pages, whichever service keeps them. */

export interface ChatUser {
  /** The member's `user_id`, as text. */
  userID: string
  nick: string
  avatar: string
  /** What I call a friend. */
  remark?: string
}

export interface ChatGroup {
  groupID: string
  name: string
  avatar: string
  memberCount: number
  introduction: string
  notification: string
  ownerID: string
}

export interface GroupMember extends ChatUser {
  /** Their name in this group. */
  nameCard: string
  role: 'Owner' | 'Admin' | 'Member'
}

export interface FriendApplication extends ChatUser {
  /** With which they ask. */
  wording: string
  /** In seconds. */
  time: number
}

export interface MessagePicture {
  url: string
  width: number
  height: number
}

/** By kind of message. What a file, picture or voice is to the person who sends it lies on the phone until it has arrived. */
interface Payloads {
  text: { text: string }
  /** The original, a large and a small one. */
  image: { imageInfoArray: [MessagePicture, MessagePicture, MessagePicture] }
  /** `thumbUrl` is the first frame, empty where nobody has made one. */
  video: { remoteVideoUrl: string; thumbUrl: string; videoSecond: number }
  voice: { url: string; second: number }
  /** In bytes. */
  file: { fileName: string; fileSize: number; fileUrl: string }
  /** A big emoji, by its key. */
  face: { data: string }
  location: { description: string; latitude: number; longitude: number }
  /** Messages of another chat: `recordedMessages` of the service tells them. */
  record: { title: string; abstractList: string[]; downloadKey: string; messageList?: RecordedMessage[] }
  custom: { data: string; description: string; extension: string }
  /** What has happened to a group, told by names. */
  tip: { event: GroupEvent; operator: string; members: string[]; groupName: string }
}

export type GroupEvent = 'joined' | 'left' | 'removed' | 'renamed' | 'changed'

export type MessageType = keyof Payloads

export type PayloadOf<Type extends MessageType> = Payloads[Type]

/** A kind with its payload: `if (element.type === 'text') element.payload.text`. */
export type MessageElement = { [Type in MessageType]: { type: Type; payload: Payloads[Type] } }[MessageType]

/** The message that another one answers. */
export interface Quote {
  messageID: string
  nick: string
  text: string
}

interface MessageFrame {
  ID: string
  conversationID: string
  flow: 'in' | 'out'
  status: 'unSend' | 'success' | 'fail'
  /** Of an upload, from 0 to 1. */
  progress: number
  from: string
  nick: string
  avatar: string
  /** In seconds. */
  time: number
  isRevoked: boolean
  isDeleted: boolean
  atUserList: string[]
  quote?: Quote
  /** As its sender named it. */
  mark?: string
  /** Between two: whether the other has read it. */
  isPeerRead: boolean
  /** In a group; absent where nobody asked who reads it. Only its writer knows the counts, if the service tells them. */
  readReceiptInfo?: { readCount?: number; unreadCount?: number }
}

export type Message = MessageFrame & MessageElement

/** A message within a record; only the first element is shown. */
export interface RecordedMessage {
  ID: string
  nick: string
  avatar: string
  time: number
  messageBody: MessageElement[]
}

export type LastMessage = MessageElement & Pick<Message, 'from' | 'nick' | 'time' | 'isRevoked'>

export interface Conversation {
  /** "C2C" and the user's id, or "GROUP" and the group's. */
  conversationID: string
  type: 'C2C' | 'GROUP'
  /** Between two: the other. */
  userProfile?: ChatUser
  groupProfile?: ChatGroup
  /** Above 0 for who is no longer in the group: 4 removed, 5 it was dissolved, 8 left. */
  operationType: number
  unreadCount: number
  isMuted: boolean
  isPinned: boolean
  /** Who has mentioned me in what I haven't read. */
  groupAtInfoList: { isAll: boolean }[]
  /** Absent while nothing has been written. */
  lastMessage?: LastMessage
}

/** A recording: where it lies on the phone, with its length in ms and its size in bytes. */
export interface VoiceFile {
  tempFilePath: string
  duration: number
  fileSize: number
}

/** By kind, what is given to the service to be sent. */
interface Sendables {
  text: { text: string; atUserList?: string[] }
  image: { file: PickedFile }
  video: { file: PickedFile }
  file: { file: PickedFile }
  voice: { file: VoiceFile }
  /** A message of another chat, as it is. */
  copy: { message: Message }
  /** Several, as one record. */
  record: { title: string; abstractList: string[]; messageList: Message[] }
}

export type SendableElement = {
  [Type in keyof Sendables]: { type: Type; payload: Sendables[Type] }
}[keyof Sendables]

export type Sendable = SendableElement & {
  /** The group's or the user's id. */
  to: string
  conversationType: Conversation['type']
  needReadReceipt: boolean
  quote?: Quote
  /** By which the sender knows it again, so that what was paid for arrives once. */
  mark?: string
}

/** With which a phone that is off can show a notice. */
export interface OfflinePushInfo {
  extension: string
  androidInfo: object
  apnsInfo: object
}

export const conversationIDOf = (userID: string | number) => `C2C${userID}`
export const groupConversationIDOf = (groupID: string) => `GROUP${groupID}`

/** The group's or the user's id. */
export const partnerOf = ({ conversationID, type }: Pick<Conversation, 'conversationID' | 'type'>) =>
  conversationID.slice(type.length)

export const nameOfUser = ({ remark, nick, userID }: ChatUser) => remark || nick || userID

export function nameOfConversation({ userProfile, groupProfile }: Conversation) {
  if (userProfile) return nameOfUser(userProfile)
  return groupProfile?.name || groupProfile?.groupID || ''
}
