import { noticeDays, useImStore } from '@/modules/chat/im'

/** The mall's notice over the chats: 1 each time that they open, 0 once a day, else never. */
export function showChatDialogIfDue() {
  const im = useImStore()
  const { content, type } = im.chatDialogConfig
  if (!content) return console.info('没有配置/弹窗内容为空')
  if (type === 1) im.setChatDialogConfig({ isShow: true })
  if (type !== 0) return
  const today = new Date().toDateString()
  const days = noticeDays.get()
  const isDue = !days.includes(today)
  im.setChatDialogConfig({ isShow: isDue })
  if (isDue) noticeDays.set([...days, today])
}
