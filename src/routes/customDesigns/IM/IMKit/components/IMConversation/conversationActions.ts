import type { Conversation } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { choose } from '@/platform/choice'
import { askModal } from '@/platform/modal'
import { useDrafts } from '../../drafts'

/** The menu of a chat in the list. */
export async function askConversationAction({ conversationID, isPinned, isMuted }: Conversation) {
  const { keep } = useDrafts()
  const chat = useChat()
  const service = await chat.ready()

  async function remove() {
    if (!(await askModal({ content: '确定删除该聊天吗？消息记录也会清空' }))) return
    await service.deleteConversation(conversationID)
    keep(conversationID, { text: '' })
    chat.forgetUnsent(chat.unsentIn(conversationID))
  }
  const work = await choose([
    {
      text: isPinned ? '取消置顶' : '置顶聊天',
      value: () => service.pinConversation(conversationID, !isPinned),
    },
    {
      text: isMuted ? '取消免打扰' : '消息免打扰',
      value: () => service.muteConversation(conversationID, !isMuted),
    },
    { text: '删除聊天', value: remove },
  ])
  await work?.()
}
