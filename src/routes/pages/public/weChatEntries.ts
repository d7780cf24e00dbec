import { storedText } from '@/platform/storage'

/** The mall's sign, and the id of its official account. */
export const signEntry = storedText('sign')
export const appIdEntry = storedText('getAppId')

/** What this phone has sent to WeChat with its question: a link may bring the code of somebody else's account. */
export const askedEntry = storedText('weChatLoginState')

/** "1": the person came by the code that leads to the app. */
export const appCodeEntry = storedText('is_scan_code_to_app')
