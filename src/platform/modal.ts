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

/** Asks and answers whether the person confirmed. */
export async function askModal({
  title = '提示',
  content,
  confirmText = '确定',
  cancelText = '取消',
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
