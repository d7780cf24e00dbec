import { toast } from './toast'

/** Copies and says so. */
export async function copyText(text: string | number, notice = '复制成功') {
  try {
    const { Clipboard } = await import('@capacitor/clipboard')
    await Clipboard.write({ string: String(text) })
    toast(notice)
    return true
  } catch (error) {
    console.info('copying failed', error)
    toast('复制失败，请长按文字复制')
    return false
  }
}
