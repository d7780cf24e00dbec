import { phoneServices } from './phoneServices'
import type { ShareParameters } from './phonePlugin'
import { toast } from './toast'

export type { ShareParameters }

/** Hands something to a chat app; answers whether it was sent. */
export async function share(parameters: ShareParameters) {
  try {
    return (await phoneServices.share(parameters)).shared
  } catch (error) {
    console.error('sharing failed', error)
    toast(error instanceof Error && 'msg' in error ? String(error.msg) : '分享失败，请稍后重试')
    return false
  }
}
