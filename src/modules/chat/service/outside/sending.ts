/*
 * Makes the package's message out of one of this app's, ready to be sent but not sent here. The
 * kind of the `sendable` picks the create call: files are first read into a `File`, while
 * forwarded and merged messages are looked up among those the package holds. Who is writing
 * travels as a custom message with a small JSON text, which `typingText` writes and `typingOf`
 * reads back.
 */
import TencentCloudChat, {
  type ChatSDK,
  type Message as OutsideMessage,
} from '@tencentcloud/lite-chat/professional'
import { fileAt } from '@/platform/fileInput'
import type { PickedFile } from '@/platform/pictures'
import { safeParseJSON } from '@/utils/values/data'
import type { Message, Sendable, VoiceFile } from '../../records'
import { ChatFailure } from '../service'
import { extrasFor } from './records'

const { TYPES } = TencentCloudChat

/** The package's own record of a message that was shown before. */
export function known(chat: ChatSDK, { ID }: Pick<Message, 'ID'>): OutsideMessage {
  const message = chat.findMessage(ID)
  if (!message) throw new ChatFailure(0, '消息不存在')
  return message
}

const fileOf = async ({ path, name, type }: Pick<PickedFile, 'path' | 'name' | 'type'>) =>
  new File([await fileAt(path)], name, { type })

/** Pictures are taken by their name's ending, which addresses often lack. */
const pictureOf = (file: PickedFile) =>
  fileOf(file.type.startsWith('image/') ? { ...file, name: file.type.replace('/', '.') } : file)

/** The package reads the length from the file itself. */
const voiceOf = async ({ tempFilePath, duration }: VoiceFile) =>
  Object.assign(await fileOf({ path: tempFilePath, name: 'voice.mp3', type: 'audio/mpeg' }), { duration })

export async function createMessage(
  chat: ChatSDK,
  sendable: Sendable,
  onProgress: (progress: number) => void,
): Promise<OutsideMessage> {
  const { to, conversationType, needReadReceipt } = sendable
  const frame = {
    to,
    conversationType: conversationType === 'C2C' ? TYPES.CONV_C2C : TYPES.CONV_GROUP,
    needReadReceipt,
    ...extrasFor(sendable),
    onProgress,
  }
  switch (sendable.type) {
    case 'text': {
      const { payload } = sendable
      // Mentions count in groups alone: a C2C text with a filled `atUserList`, or a group text
      // with an empty one, goes out as plain text.
      const isMention = conversationType === 'GROUP' && payload.atUserList?.length
      return isMention
        ? chat.createTextAtMessage({ ...frame, payload })
        : chat.createTextMessage({ ...frame, payload })
    }
    case 'image':
      // A picture `gift` of type `image/png` goes up as `image.png`; one whose type doesn't begin
      // with `image/` keeps its own name.
      return chat.createImageMessage({ ...frame, payload: { file: await pictureOf(sendable.payload.file) } })
    case 'video':
      return chat.createVideoMessage({ ...frame, payload: { file: await fileOf(sendable.payload.file) } })
    case 'file':
      return chat.createFileMessage({ ...frame, payload: { file: await fileOf(sendable.payload.file) } })
    case 'voice':
      return chat.createAudioMessage({ ...frame, payload: { file: await voiceOf(sendable.payload.file) } })
    case 'copy':
      return chat.createForwardMessage({ ...frame, payload: known(chat, sendable.payload.message) })
    case 'record': {
      // One message the package doesn't hold makes `known` throw, and then the whole record is not
      // created.
      const { title, abstractList, messageList } = sendable.payload
      const payload = {
        title,
        abstractList,
        compatibleText: title,
        messageList: messageList.map((message) => known(chat, message)),
      }
      return chat.createMergerMessage({ ...frame, payload })
    }
  }
}

// --- who is writing: told, but not kept ---

export const typingText = (isTyping: boolean) => JSON.stringify({ isTyping })

/** Absent in all other messages. */
export function typingOf({ type, payload }: OutsideMessage): boolean | undefined {
  if (type !== TYPES.MSG_CUSTOM) return undefined
  // Custom messages can carry other data too, so nothing but a real boolean counts:
  // `{"isTyping":1}` gives undefined, not true.
  const { isTyping } = safeParseJSON<{ isTyping?: unknown }>(payload?.data, {})
  return typeof isTyping === 'boolean' ? isTyping : undefined
}
