import type {
  ChatGroup,
  ChatUser,
  Conversation,
  FriendApplication,
  GroupMember,
  Message,
  OfflinePushInfo,
  PayloadOf,
  RecordedMessage,
  Sendable,
} from '../records'

/** The service said no; its code says why, `msg` what people are told. */
export class ChatFailure extends Error {
  override name = 'ChatFailure'
  constructor(
    readonly code: number,
    readonly msg: string,
  ) {
    super(msg)
  }
}

export interface ChatLogin {
  sdk_app_id: number
  user_id: string
  /** A credential. */
  user_sign: string
}

/** What the service tells by itself once somebody is logged in; each list comes whole, first after the login. */
export interface ChatNews {
  /** Who is logged in. */
  userProfile: ChatUser
  conversations: Conversation[]
  /** New and changed ones: a message with a known `ID` takes that one's place. */
  messages: Message[]
  groupList: ChatGroup[]
  friendList: ChatUser[]
  userBlacklist: ChatUser[]
  friendApplicationList: FriendApplication[]
  friendApplicationUnreadCount: number
  /** By user; 1 is online. Only of friends and of who was asked about. */
  userStatusList: Record<string, number>
  typing: { userID: string; isTyping: boolean }
  network: 'connected' | 'connecting' | 'disconnected'
  /** The service has ended the login: another phone took it over, the signature has run out, or the mall wanted it. */
  loggedOut: 'elsewhere' | 'expired' | 'byService'
}

export type HearChat = <Name extends keyof ChatNews>(name: Name, news: ChatNews[Name]) => void

/** What can be asked of the service; refusals are a `ChatFailure`. */
export interface ChatRequests {
  /** Also one in which nothing has been written yet. */
  conversation(conversationID: string): Promise<Conversation>
  setMessageRead(conversationID: string): Promise<void>
  pinConversation(conversationID: string, isPinned: boolean): Promise<void>
  muteConversation(conversationID: string, isMuted: boolean): Promise<void>
  /** With its messages, for me. */
  deleteConversation(conversationID: string): Promise<void>

  /** A page of a chat, the oldest first; `next` asks for those before, and is empty at the beginning. */
  messageList(conversationID: string, next: string): Promise<{ messageList: Message[]; next: string }>
  revokeMessage(message: Message): Promise<void>
  /** For me. */
  deleteMessages(messages: Message[]): Promise<void>
  recordedMessages(record: PayloadOf<'record'>): Promise<RecordedMessage[]>
  /** Into a language such as "zh" or "en". */
  translateText(text: string, language: string): Promise<string>
  convertVoiceToText(message: Message): Promise<string>
  /** Tells who sent them that I have read them. */
  sendReadReceipts(messages: Message[]): Promise<void>
  /** Who of a group has read a message, or hasn't; `next` as in `messageList`. */
  readMembers(
    message: Message,
    isRead: boolean,
    next: string,
  ): Promise<{ memberList: ChatUser[]; next: string }>
  sendTyping(userID: string, isTyping: boolean): Promise<void>

  /** Those that exist. */
  userProfiles(userIDs: string[]): Promise<ChatUser[]>
  /** By their id. */
  searchGroup(groupID: string): Promise<ChatGroup | null>
  groupMembers(groupID: string): Promise<GroupMember[]>
  /** False when somebody there has to agree first. */
  joinGroup(groupID: string): Promise<boolean>
  quitGroup(groupID: string): Promise<void>

  /** False when they have to agree first. */
  addFriend(userID: string, wording: string): Promise<boolean>
  deleteFriend(userID: string): Promise<void>
  remarkFriend(userID: string, remark: string): Promise<void>
  acceptFriendApplication(userID: string): Promise<void>
  refuseFriendApplication(userID: string): Promise<void>
  setFriendApplicationRead(): Promise<void>
  addToBlacklist(userID: string): Promise<void>
  removeFromBlacklist(userID: string): Promise<void>
  /** The accounts of the mall's customer service; none where the service has none. */
  customerAccounts(): Promise<ChatUser[]>
}

export interface ChatService extends ChatRequests {
  logOut(): Promise<void>
  /** The message shows in `messages` at once, and again with each change of its status and progress. */
  sendMessage(message: Sendable, options: { offlinePushInfo: OfflinePushInfo }): Promise<void>
  /** Once more one that has failed. */
  resendMessage(message: Message, options: { offlinePushInfo: OfflinePushInfo }): Promise<void>
}

/** Logs in; from then on `hear` gets the news. */
export type ConnectChat = (login: ChatLogin, hear: HearChat) => Promise<ChatService>
