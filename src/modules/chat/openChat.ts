import { openPage } from '@/platform/pages'
import { useImStore } from '@/modules/chat/im'
import { requireLogin } from '@/utils/session/session'
import { conversationIDOf } from './records'

const chatRoute = '/customDesigns/IM/IMKit/components/IMChat/index'

export function openConversation(conversationID: string) {
  openPage(chatRoute, { conversationID })
}

/** Opens the chat with a member, for the add-on by whose name the mall checks what is written there. */
export function openChat(userId: string | number, pluginType = '') {
  if (!requireLogin()) return
  useImStore().setPluginType(pluginType)
  openConversation(conversationIDOf(userId))
}
