import type { Conversation, Message, MessageElement, MessageType, PayloadOf } from '@/modules/chat/records'
import { safeParseJSON } from '@/utils/values/data'
import { dayMs, dayText, getWeek, handleTime, readDate } from '@/utils/values/dates'

type Named = { [Type in MessageType]: string | ((payload: PayloadOf<Type>) => string) }

function tipText({ event, operator, members, groupName }: PayloadOf<'tip'>) {
  const names = members.join('、')
  switch (event) {
    case 'joined':
      return operator && operator !== names ? `${operator} 邀请 ${names} 加入群聊` : `${names} 加入群聊`
    case 'left':
      return `${names} 退出群聊`
    case 'removed':
      return `${names} 被移出群聊`
    case 'renamed':
      return `${operator} 将群名称修改为“${groupName}”`
    case 'changed':
      return `${operator} 修改了群资料`
  }
}

interface RobotAnswer {
  chatbotPlugin?: number
  chunks?: string[]
  isFinished?: number | boolean
}

/** What the service's answering robot says comes as custom data, to which it adds while it thinks. */
export function robotAnswer({ type, payload }: MessageElement) {
  if (type !== 'custom') return undefined
  const { chatbotPlugin, chunks, isFinished } = safeParseJSON<RobotAnswer>(payload.data, {})
  if (!chatbotPlugin || !Array.isArray(chunks)) return undefined
  return { text: chunks.join(''), isFinished: Boolean(isFinished) }
}

const briefs: Named = {
  text: ({ text }) => text,
  image: '[图片]',
  video: '[视频]',
  voice: '[语音]',
  file: '[文件]',
  face: '[动画表情]',
  location: '[地理位置]',
  record: '[聊天记录]',
  custom: (payload) => robotAnswer({ type: 'custom', payload })?.text ?? '[自定义消息]',
  tip: tipText,
}

/** A message in one line: for lists, quotes and records. */
export function briefOf({ type, payload }: MessageElement) {
  const brief = briefs[type]
  return typeof brief === 'string' ? brief : (brief as (of: typeof payload) => string)(payload)
}

export const recalledText = ({ flow, nick }: Pick<Message, 'flow' | 'nick'>) =>
  `${flow === 'out' ? '您' : nick}撤回了一条消息`

/** What a chat's row shows. */
export function lastMessageText({ type, lastMessage }: Conversation, me: string | undefined) {
  if (!lastMessage) return ''
  const flow = lastMessage.from === me ? 'out' : 'in'
  if (lastMessage.isRevoked) return recalledText({ ...lastMessage, flow })
  const isNamed = type === 'GROUP' && flow === 'in' && lastMessage.type !== 'tip' && lastMessage.nick
  return `${isNamed ? `${lastMessage.nick}: ` : ''}${briefOf(lastMessage)}`
}

/** Of a file in bytes: "182.3 KB". */
export function fileSizeText(bytes: number) {
  const units = ['B', 'KB', 'MB', 'GB']
  const step = Math.min(units.length - 1, Math.floor(Math.log(Math.max(1, bytes)) / Math.log(1024)))
  return `${Number((bytes / 1024 ** step).toFixed(1))} ${units[step]}`
}

/** "09:30", "昨天 09:30", "周三 09:30", "5月1日 09:30", "2024年5月1日 09:30"; `time` is in seconds. */
export function timeText(time: number, { brief = false } = {}) {
  const [date, today] = [dayText(time), dayText(new Date())]
  const clock = handleTime(time, 'HH:mm')
  const daysAgo = (readDate(today).getTime() - readDate(date).getTime()) / dayMs
  if (daysAgo <= 0) return clock
  const dayOf = () => {
    if (daysAgo === 1) return '昨天'
    if (daysAgo < 7) return getWeek(date)
    const [year, month, day] = date.split('-').map(Number)
    const inYear = `${month}月${day}日`
    return today.startsWith(`${year}-`) ? inYear : `${year}年${inYear}`
  }
  return brief ? dayOf() : `${dayOf()} ${clock}`
}
