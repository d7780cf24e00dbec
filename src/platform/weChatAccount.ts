import { phoneServices } from './phoneServices'

/** The person's WeChat account; nothing when they declined or the phone has no WeChat. */
export async function weChatAccount() {
  try {
    return (await phoneServices.weChatAccount()).account
  } catch (error) {
    console.info('no WeChat account', error)
    return undefined
  }
}
