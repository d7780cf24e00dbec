import { Capacitor, registerPlugin } from '@capacitor/core'
import { choose } from './choice'
import { storedText } from './storage'

/** What WeChat tells an app of the person who let it. */
export interface WeChatAccount {
  openId: string
  nickName: string
  avatarUrl: string
}

/** The phone's own side; it opens WeChat and answers when the person has agreed there. */
const bridge = registerPlugin<{ signIn(): Promise<WeChatAccount> }>('WeChatAccount')

const browserAccount = storedText('browserWeChatAccount')

/** A browser has no WeChat to ask: the same question, and an account of this browser's own. */
async function askInBrowser() {
  const agreed = await choose([{ text: '允许', value: true }], {
    title: '微信登录',
    description: '申请使用你的微信昵称和头像',
  })
  if (!agreed) return undefined
  if (!browserAccount.get()) browserAccount.set(`browser-${Date.now().toString(36)}`)
  return { openId: browserAccount.get(), nickName: '微信用户', avatarUrl: '' }
}

/** The person's WeChat account; nothing when they declined or WeChat isn't there. */
export async function signInWithWeChat(): Promise<WeChatAccount | undefined> {
  if (!Capacitor.isNativePlatform()) return askInBrowser()
  try {
    return await bridge.signIn()
  } catch (error) {
    console.info('no login by WeChat', error)
    return undefined
  }
}
