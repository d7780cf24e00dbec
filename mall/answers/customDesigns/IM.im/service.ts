/*
 * Answers the demo chat service and the mall calls that surround it. A single call, ask, stands
 * for the whole service: it names an operation, which is looked up on the caller's chat account
 * and run. The mall's calls hand out the sign that ask expects and check messages before they go
 * out.
 */
import { demoChatApi } from '@/modules/chat/service/demoApi'
import { imGateApi } from '@/modules/chat/im'
import { answer, refuse } from '../../../engine'
import { sample } from '../../../engine/samples'
import { chatAccount } from '../../../stock/chat/account'
import { chatPeople, chats, walkers } from '../../../stock/chat/chats'

const kit = '/customDesigns/IM/IMKit/components'
sample(`${kit}/IMConversation/index`, {}, { title: '消息' })
sample(`${kit}/IMChat/index`, { conversationID: `C2C${chatPeople.promoter}` })
sample(`${kit}/IMChat/index`, { conversationID: `GROUP${walkers}` })
sample(`${kit}/IMChat/video-play`, { videoUrl: '/static/video/teahouse.mp4' })
sample(`${kit}/IMContact/index`, {}, { title: '通讯录' })

// --- the chat service itself ---

answer(demoChatApi.ask, async ({ user_id, user_sign, operation, given }, visit) => {
  const account = chatAccount(visit.of(chats), user_id, user_sign)
  const work: unknown = Reflect.get(account, operation)
  if (typeof work !== 'function') refuse(`演示聊天服务暂不支持：${operation}`, 60002)
  // The work may be asynchronous, hence the await. Without the null, an undefined result would not
  // become JSON text at all.
  return JSON.stringify((await Reflect.apply(work, account, given)) ?? null)
})

// --- the mall beside it ---

answer(imGateApi.loginInfo, (_, visit) => {
  const { user_id } = visit.user
  return {
    sdk_app_id: 1400000001,
    user_id,
    user_sign: visit.of(chats).signOf(String(user_id)),
    id: user_id,
    chat_dialog_type: 0,
    chat_dialog_title: '聊天须知',
    chat_dialog_rule: '<p>请文明聊天，<b>不要向陌生人转账</b>。</p>',
    is_allow_send_number: 0,
  }
})

/** So that a refusal can be tried: contacts outside the mall, and pictures before the first word. */
const contacts = /微信|1\d{10}/

answer(imGateApi.imCheck, ({ content, is_new_chat }) => {
  // Eleven digits in a row beginning with 1 are caught anywhere in the text, even inside a longer
  // number.
  if (contacts.test(content)) refuse('请不要发送联系方式')
  // Empty content stands for a picture or video.
  if (!content && is_new_chat) refuse('先打个招呼，再发送图片和视频')
  return null
})
answer(imGateApi.userBehaviorStats, () => null)
