/*
 * Opening the chat here throws at once, with code 0.
 */
import { ChatFailure } from './service'
import type { OpenChatService } from './service'

export const openChatService: OpenChatService = () => {
  throw new ChatFailure(0, '暂时无法聊天，请稍后重试')
}
