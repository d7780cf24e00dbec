import { shallowReactive } from 'vue'
import type { PickedFile } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import { imGateApi, useImStore, type SendGateRequest } from '@/modules/chat/im'
import {
  partnerOf,
  type Conversation,
  type Message,
  type OfflinePushInfo,
  type Quote,
  type Sendable,
  type SendableElement,
} from '@/modules/chat/records'
import { ChatFailure } from '@/modules/chat/service/service'
import { useChat } from '@/modules/chat/session'
import { useRootStore } from '@/store/root'

/** What people write passes a gate of the mall's: a check that may refuse it, and a report once it was sent. */

const badPicture = '图片消息失败,无效的图片格式'
const tooLarge = '文件大小超出了限制,如果上传文件,最大限制是100MB'
/** By the chat service's code. */
const sendMessageErrorCodeMap: Readonly<Record<number, string>> = {
  2252: badPicture,
  2253: tooLarge,
  2351: tooLarge,
  2352: '视频格式不支持',
  2402: tooLarge,
  3123: '文本包含本地审核拦截词',
  4004: badPicture,
  4005: '文件消息失败,禁止发送违规封禁的文件',
  7004: '文件不存在,请检查文件路径是否正确',
  7005: tooLarge,
  8001: '消息长度超出限制,消息长度不要超过12K',
  80001: '消息或者资料中文本存在敏感内容,发送失败',
  80004: '消息中图片存在敏感内容,发送失败',
  10017: '您已被禁止聊天',
  20007: '对方暂不接收您的消息',
}

/** What is said of a message that the service didn't take. */
function sendFailureText(failure: unknown) {
  const known = failure instanceof ChatFailure && sendMessageErrorCodeMap[failure.code]
  return known || '消息发送失败，请稍后重试'
}

type Verdict = { pass: true } | { pass: false; msg: string }

async function checkBeforeSend(request: SendGateRequest, refusal = '暂不允许发送该消息'): Promise<Verdict> {
  try {
    const { code, msg } = await imGateApi.imCheck.reply(request)
    return code === 0 ? { pass: true } : { pass: false, msg: msg || refusal }
  } catch (failure) {
    console.info('消息校验失败:', failure)
    return { pass: false, msg: '消息校验失败，请稍后重试' }
  }
}

async function reportAfterSend(request: SendGateRequest) {
  try {
    await imGateApi.userBehaviorStats({ ...request })
  } catch (failure) {
    console.info('记录用户行为失败:', failure)
  }
}

/** Who gets what is written there, as the mall names them. */
export const receiverOf = ({ userProfile, conversationID }: Conversation) =>
  userProfile?.userID ?? conversationID

function createOfflinePushInfo(conversation: Conversation): OfflinePushInfo {
  const { userID = '', nick = '' } = useChat().userProfile ?? {}
  const isGroup = conversation.type === 'GROUP'
  const entity = {
    sender: isGroup ? partnerOf(conversation) : userID,
    nickName: nick,
    chatType: isGroup ? 2 : 1,
    version: 1,
    action: 1,
  }
  return { extension: JSON.stringify({ entity }), androidInfo: {}, apnsInfo: {} }
}

async function deliver(
  conversation: Conversation,
  element: SendableElement,
  more: Pick<Sendable, 'quote' | 'mark'> = {},
) {
  const service = await useChat().ready()
  const to = partnerOf(conversation)
  await service.sendMessage(
    { ...element, to, conversationType: conversation.type, needReadReceipt: true, ...more },
    { offlinePushInfo: createOfflinePushInfo(conversation) },
  )
}

/** "failed": it stands in the chat, marked as not sent. "refused": it went no further than the gate. */
type Outcome = 'sent' | 'refused' | 'failed'

async function tryToDeliver(...message: Parameters<typeof deliver>) {
  let outcome: Outcome = 'refused'
  try {
    await useChat().ready()
    outcome = 'failed'
    await deliver(...message)
    outcome = 'sent'
  } catch (failure) {
    toast(sendFailureText(failure))
  }
  return outcome
}

/** Texts that the mall is still checking: their chats show them already, or people would write them again. */
const checking = shallowReactive(new Set<{ writer?: number; conversationID: string; text: string }>())
const ownId = () => useRootStore().userInfo?.user_id
export const textsBeingChecked = (conversationID: string) =>
  [...checking]
    .filter((one) => one.conversationID === conversationID && one.writer === ownId())
    .map(({ text }) => text)

/** The last text of each chat that is on its way: the next one goes out after it. */
const lastTexts = new Map<string, Promise<Outcome>>()

function requestFor(conversation: Conversation, content: string, isNewChat = useImStore().isNewChat) {
  const { pluginType } = useImStore()
  return {
    to_user_id: receiverOf(conversation),
    content,
    is_new_chat: isNewChat ? 1 : 0,
    type: pluginType,
  } as const
}

async function sendThroughGate(
  conversation: Conversation,
  element: SendableElement,
  request: SendGateRequest,
  quote?: Quote,
) {
  const { conversationID } = conversation
  const isText = request.content !== ''
  const writer = ownId()
  const before = isText ? lastTexts.get(conversationID) : undefined
  const shown = { writer, conversationID, text: request.content }
  if (isText) checking.add(shown)
  const check = checkBeforeSend(request, isText ? '暂不允许发送该消息' : '暂不允许发送该文件')
  const passing = check.then(async (verdict): Promise<Outcome> => {
    await before
    checking.delete(shown)
    // Whoever has logged in since didn't write it.
    if (writer !== ownId()) return 'refused'
    if (verdict.pass) return tryToDeliver(conversation, element, { quote })
    toast(verdict.msg)
    return 'refused'
  })
  if (isText) lastTexts.set(conversationID, passing)
  const outcome = await passing
  if (outcome === 'sent') await reportAfterSend(request)
  return outcome
}

interface TextMessage {
  type: 'text'
  payload: { text: string; atUserList?: string[] }
  quote?: Quote
}

/** Sends texts; answers those that didn't get past the gate, which has said why. */
export async function sendMessages(
  messageList: TextMessage[],
  conversation: Conversation,
  isNewChat: 0 | 1,
  pluginType: string,
) {
  const outcomes = await Promise.all(
    messageList.map(({ quote, ...element }) => {
      const request = {
        to_user_id: receiverOf(conversation),
        content: element.payload.text,
        is_new_chat: isNewChat,
        type: pluginType,
      }
      return sendThroughGate(conversation, element, request, quote)
    }),
  )
  return messageList.filter((_, index) => outcomes[index] === 'refused')
}

/** With `skipCheck`, as for a gift that was paid, it rejects when the picture can't be sent. */
export async function sendImageMessage(
  conversation: Conversation,
  file: PickedFile | undefined,
  { skipCheck = false, mark }: { skipCheck?: boolean; mark?: string } = {},
) {
  if (!file) return
  const element = { type: 'image', payload: { file } } as const
  const request = requestFor(conversation, '')
  if (!skipCheck) return void (await sendThroughGate(conversation, element, request))
  await deliver(conversation, element, { mark })
  await reportAfterSend(request)
}

export async function sendVideoMessage(conversation: Conversation, file: PickedFile | undefined) {
  if (!file) return
  await sendThroughGate(conversation, { type: 'video', payload: { file } }, requestFor(conversation, ''))
}

/** What the mall checks of a message that is passed on; the other kinds go without. */
function contentOf(message: Message) {
  if (message.type === 'text') return message.payload.text
  return message.type === 'image' || message.type === 'video' ? '' : undefined
}

/** Passes a message on to another chat. */
export function forwardMessage(conversation: Conversation, message: Message) {
  const element = { type: 'copy', payload: { message } } as const
  const content = contentOf(message)
  if (content === undefined) return tryToDeliver(conversation, element)
  return sendThroughGate(conversation, element, requestFor(conversation, content, !conversation.lastMessage))
}

/** Once more one that the service didn't take, as the same message; the mall has let it pass already. */
export async function deliverAgain(conversation: Conversation, message: Message) {
  const service = await useChat().ready()
  await service.resendMessage(message, { offlinePushInfo: createOfflinePushInfo(conversation) })
  const content = contentOf(message)
  if (content !== undefined) await reportAfterSend(requestFor(conversation, content))
}
export const resendMessage = (...message: Parameters<typeof deliverAgain>) =>
  deliverAgain(...message).catch((failure) => toast(sendFailureText(failure)))

/** Voice, files and records: the mall doesn't check them. */
export const sendUnchecked = (
  conversation: Conversation,
  element: Extract<SendableElement, { type: 'voice' | 'file' | 'record' }>,
) => tryToDeliver(conversation, element)
