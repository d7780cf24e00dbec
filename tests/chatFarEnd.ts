/** What the service's package sends, as far as it matters here; its names are the service's own. */
interface Asked {
  Peer_Account?: string
  MaxCnt?: number
  MsgKey?: string
  GroupId?: string
  ReqMsgSeq?: number
  ReqMsgNumber?: number
  UserItem?: { To_Account: string }[]
  To_Account?: string
  ContactItem?: { To_Account?: string }[]
  MsgBody?: MessageBody
  rpt_upload_object?: { str_file_name: string }[]
}
interface Packet {
  head: { servcmd: string; seq: number; usersig?: string; a2?: string }
  body: Asked
}
type MessageBody = { MsgType: string; MsgContent: object }[]

interface Said {
  From_Account: string
  MsgBody: MessageBody
  MsgSeq: number
  MsgTimeStamp: number
}

const now = () => Math.floor(Date.now() / 1000)
const ok = { ErrorCode: 0, ActionStatus: 'OK' }
const textBody = (Text: string): MessageBody => [{ MsgType: 'TIMTextElem', MsgContent: { Text } }]

/**
 * The far end of the outside chat service, for tests without a network: it answers what the service's package reads. A
 * signature such as "demo-sign-101-1" is the member's with that number.
 */
export class ChatFarEnd {
  /** The commands that have come. */
  readonly asked: string[] = []
  /** Other answers than the usual ones, by command; "none" leaves it without any. */
  readonly answers: Record<string, object | 'none'> = {}
  /** Signatures that have run out. */
  readonly expired = new Set<string>()
  latencyMs = 10
  private readonly chats = new Map<string, Said[]>()
  private readonly groups = new Map<string, string>()
  private readonly connections: ((packet: string) => void)[] = []

  /** `names`: of the members that it knows. */
  constructor(private readonly names: Record<string, string>) {}

  addGroup(id: string, name: string) {
    this.groups.set(id, name)
  }

  /** To a member or a group. */
  write(from: string, to: string, body: MessageBody, time = now()): Said {
    const isGroup = this.groups.has(to)
    const chat = isGroup ? to : this.pair(from, to)
    const said = this.chats.get(chat) ?? []
    const place = isGroup
      ? { ToGroupId: to, Random: said.length, GroupInfo: { From_AccountNick: this.names[from] } }
      : { To_Account: to, MsgRandom: said.length }
    const message = {
      ...place,
      From_Account: from,
      TinyId: `1441${from}`,
      MsgBody: body,
      MsgSeq: said.length + 1,
      MsgTimeStamp: time,
      MsgClientTime: time,
    }
    this.chats.set(chat, [...said, message])
    return message
  }
  /** Writes several texts, numbered. */
  writeMany(count: number, from: string, to: string) {
    for (let index = 1; index <= count; index += 1)
      this.write(from, to, textBody(`第${index}句`), now() - 5000 + index)
  }
  deliver(message: object) {
    this.tell({ Event: 9, C2cMsgArray: [message] })
  }
  say(from: string, to: string, text: string) {
    this.deliver(this.write(from, to, textBody(text)))
  }
  /** What has happened to the group; 5 in place of 4 tells it to me alone. */
  tellGroup(MsgBody: object, Event = 4) {
    const [[GroupId, GroupName] = []] = this.groups
    const GroupInfo = { GroupId, GroupName, GroupType: 'Public' }
    const place = { ToGroupId: GroupId, GroupInfo, From_Account: '@TIM#SYSTEM', TinyId: '1' }
    const moment = { MsgSeq: 900, MsgRandom: 900, MsgClientTime: now(), MsgTimeStamp: now() }
    this.tell({ Event, GroupTips: [{ ...place, ...moment, MsgBody }] })
  }
  /** What the service tells by itself. */
  tell(event: object) {
    this.send('im_open_push.msg_push', { EventArray: [event] })
  }
  /** Another device takes the login over. */
  takeOver() {
    const KickoutMsgNotify = { KickType: 2, NewInstInfo: {} }
    const EventArray = [{ C2cNotifyMsgArray: [{ KickoutMsgNotify }] }]
    this.send('im_open_status.stat_forceoffline', { EventArray })
  }

  /** A connection of the package's: `tell` gets answers and news, and the answer takes what it sends. */
  connect(tell: (packet: string) => void) {
    this.connections.push(tell)
    return (packet: string) => {
      const { head, body }: Packet = JSON.parse(packet)
      const { servcmd, seq } = head
      this.asked.push(servcmd)
      const answer = this.answers[servcmd] ?? this.answerTo(servcmd, body, head.a2 ?? head.usersig ?? '')
      if (answer === 'none') return
      setTimeout(() => tell(JSON.stringify({ head: { servcmd, seq }, body: answer })), this.latencyMs)
    }
  }

  private send(servcmd: string, body: object) {
    for (const tell of this.connections) tell(JSON.stringify({ head: { servcmd, seq: 1 }, body }))
  }
  private pair = (one: string, other: string) => [one, other].sort().join(' ')

  private answerTo(command: string, asked: Asked, sign: string): object {
    const me = /\d+/.exec(sign)?.[0] ?? ''
    if (me && this.expired.has(sign)) return { ErrorCode: 70001, ErrorInfo: 'expired', ActionStatus: 'FAIL' }
    switch (command) {
      case 'im_open_status.wslogin':
        return { ...ok, HelloInterval: 120, InstId: 7, TinyId: `1441${me}`, TimeStamp: now(), A2Key: sign }
      case 'recentcontact.page_get':
        return { ...ok, CompleteFlag: 1, SessionItem: this.chatsOf(me) }
      case 'recentcontact.batch_delete':
        return { ...ok, ResultItem: asked.ContactItem?.map((item) => ({ ...item, ResultCode: 0 })) }
      case 'profile.portrait_get_all':
        return { ...ok, UserProfileItem: asked.UserItem?.map(({ To_Account }) => this.profileOf(To_Account)) }
      case 'openim.getroammsg': {
        const said = this.chats.get(this.pair(me, asked.Peer_Account ?? '')) ?? []
        const end = asked.MsgKey ? Number(asked.MsgKey) : said.length
        const start = Math.max(0, end - (asked.MaxCnt ?? 0))
        return { ...ok, MsgList: said.slice(start, end), Complete: start ? 0 : 1, MsgKey: String(start) }
      }
      case 'openim.sendmsg': {
        const { MsgSeq, MsgTimeStamp } = this.write(me, asked.To_Account ?? '', asked.MsgBody ?? [])
        return { ...ok, MsgSeq, MsgTime: MsgTimeStamp }
      }
      case 'group_open_http_svc.get_joined_group_list': {
        const common = { Type: 'Public', SelfInfo: { Role: 'Member' } }
        const mine = [...this.groups].map(([GroupId, Name]) => ({ ...common, GroupId, Name }))
        return { ...ok, TotalCount: mine.length, GroupIdList: mine }
      }
      case 'group_open_http_svc.group_msg_get': {
        const said = this.chats.get(asked.GroupId ?? '') ?? []
        const end = asked.ReqMsgSeq || said.length
        const start = Math.max(0, end - (asked.ReqMsgNumber ?? 0))
        const RspMsgList = said.slice(start, end).reverse()
        return { ...ok, RspMsgList, IsFinished: start ? 1 : 2, NextReqMsgSeq: start }
      }
      case 'im_cos_msg.simple_sig': {
        const [file] = asked.rpt_upload_object ?? []
        const str_download_url = `https://files.test/${file?.str_file_name}`
        return { rpt_pre_sig: [{ str_upload_url: 'https://files.test/upload', str_download_url }] }
      }
      case 'im_cos_msg.get_imageinfo':
        return { rpt_msg_image_info: [] }
      default:
        return ok
    }
  }

  private profileOf(To_Account: string) {
    const ProfileItem = [{ Tag: 'Tag_Profile_IM_Nick', Value: this.names[To_Account] }]
    return To_Account in this.names
      ? { To_Account, ResultCode: 0, ProfileItem }
      : { To_Account: '@TLS#NOT_FOUND', ProfileItem: [] }
  }

  private chatsOf(me: string) {
    return [...this.chats].flatMap(([chat, said]): object[] => {
      const [last] = said.slice(-1)
      const ids = chat.split(' ')
      if (!last || !(this.groups.has(chat) || ids.includes(me))) return []
      const { MsgTimeStamp, MsgSeq, MsgBody } = last
      const item = { MsgTimeStamp, MsgSeq, LastMsg: { MsgBody }, TopFlags: 0, MsgRecvOption: 0 }
      if (this.groups.has(chat))
        return [{ ...item, Type: 2, ToAccount: chat, GroupNick: this.groups.get(chat), GroupType: 'Public' }]
      const To_Account = ids.find((id) => id !== me) ?? me
      return [{ ...item, Type: 1, To_Account, C2cNick: this.names[To_Account] }]
    })
  }
}
