import type { VNode } from 'vue'
import { openDialog } from './dialogs'
import ModalDialog from './ModalDialog.vue'

export interface ModalOptions {
  title?: string
  /** What words alone can't say is drawn. */
  content: string | (() => VNode)
  confirmText?: string
  cancelText?: string
  showCancel?: boolean
}

/** Below a question about cancelling, "取消" reads as a yes. */
const wayOut = (...question: unknown[]) => (question.join().includes('取消') ? '再想想' : '取消')

/** Asks and answers whether the person confirmed. */
export async function askModal({
  title = '提示',
  content,
  confirmText = '确定',
  cancelText = wayOut(title, content, confirmText),
  showCancel = true,
}: ModalOptions): Promise<boolean> {
  const isConfirmed = await openDialog<boolean>(ModalDialog, {
    title,
    content,
    confirmText,
    cancelText,
    showCancel,
  })
  return isConfirmed ?? false
}

/** Shows a text that the page cuts short; a tap beside it closes it. */
export async function showText(text: string) {
  await openDialog(ModalDialog, {
    title: '',
    content: text,
    confirmText: '',
    cancelText: '',
    showCancel: false,
  })
}
