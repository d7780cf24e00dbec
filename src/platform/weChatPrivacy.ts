import { weChatBrowser } from './weChatBrowser'

export type PrivacyAnswer = { event: 'agree'; buttonId: string } | { event: 'disagree' }

/** What WeChat adds where the app runs as a mini program: its privacy contract comes before anything personal. */
export interface WeChatPrivacy {
  getPrivacySetting: (options: {
    success: (setting: { needAuthorization: boolean; privacyContractName: string }) => void
  }) => void
  /** Hears when a call has to wait for the person's answer. */
  onNeedPrivacyAuthorization: (listener: (answer: (given: PrivacyAnswer) => void) => void) => void
  openPrivacyContract: (options: { fail: () => void }) => void
  exitMiniProgram: () => void
}

/** Nothing outside a mini program. */
export function weChatPrivacy(): WeChatPrivacy | undefined {
  const { getPrivacySetting, onNeedPrivacyAuthorization, openPrivacyContract, exitMiniProgram } =
    weChatBrowser()
  if (!getPrivacySetting || !onNeedPrivacyAuthorization || !openPrivacyContract || !exitMiniProgram)
    return undefined
  return { getPrivacySetting, onNeedPrivacyAuthorization, openPrivacyContract, exitMiniProgram }
}
