import { Capacitor } from '@capacitor/core'
import { toast } from './toast'

/** The former way, for browsers within apps: WeChat's on Android refuses the present one. */
function copySelected(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true
  field.style.cssText = 'position:fixed;top:0;opacity:0;font-size:16px'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (!isCopied) throw new Error('the browser copies nothing')
}

/** Begins at once: iPhones let a page copy only during the tap, which loading something would end. */
async function copyInBrowser(text: string) {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    copySelected(text)
  }
}

async function copyOnPhone(string: string) {
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string })
}

/** Copies and says so. */
export async function copyText(text: string | number, notice = '复制成功') {
  try {
    await (Capacitor.isNativePlatform() ? copyOnPhone : copyInBrowser)(String(text))
    toast(notice)
    return true
  } catch (error) {
    console.info('copying failed', error)
    toast('复制失败，请长按文字复制')
    return false
  }
}
