import { weChatBrowser, type WeChatPrivacy } from './weChatBrowser'

/** Nothing outside a mini program. */
export function weChatPrivacy(): WeChatPrivacy | undefined {
  const { getPrivacySetting, onNeedPrivacyAuthorization, openPrivacyContract, exitMiniProgram } =
    weChatBrowser()
  if (!getPrivacySetting || !onNeedPrivacyAuthorization || !openPrivacyContract || !exitMiniProgram)
    return undefined
  return { getPrivacySetting, onNeedPrivacyAuthorization, openPrivacyContract, exitMiniProgram }
}
