import { askModal } from '@/platform/modal'
import { onBackPress, usePage } from '@/platform/pages'

/** Says what going back from this page would undo, and goes only when the person is sure. */
export function askBeforeBack(content: string) {
  const page = usePage()
  let isSure = false

  async function ask() {
    isSure = await askModal({ content, confirmText: '确认返回', cancelText: '取消并继续定制' })
    if (isSure) page.back()
  }
  onBackPress(() => {
    if (!isSure) void ask()
    return !isSure
  })
}
