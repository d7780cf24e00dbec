import { Capacitor, registerPlugin } from '@capacitor/core'

export interface ShareParameters {
  provider: string
  /** 0 web page, 1 text, 2 picture, 3 music, 4 video, 5 mini program. */
  type: number
  title?: string
  summary?: string
  href?: string
  imageUrl?: string
  mediaUrl?: string
  /** Where it goes in WeChat: a chat, the timeline or the favourites. */
  scene?: 'WXSceneSession' | 'WXSceneTimeline' | 'WXSceneFavorite'
  miniProgram?: { id: string; path: string; type: number; webUrl: string }
}

export interface MiniProgramTarget {
  appId: string
  path?: string
  extraData?: object
}

export interface CustomerChat {
  url: string
  enterpriseId: string
}

/** "unknown": the payment app never reported back; only the server knows. */
export type PayOutcome = 'paid' | 'cancelled' | 'unknown'

export interface Place {
  name: string
  address: string
  latitude: number
  longitude: number
}

/** What WeChat tells of somebody who lets it. */
export interface WeChatAccount {
  openId: string
  nickName: string
  avatarUrl: string
}

/**
 * The facilities that need native code of the mall's own: a phone build brings them as one plugin of this name.
 * In a browser the demo mall plays them; for a real mall it does in its own way what it can. A refusal or a way back
 * answers nothing.
 */
export interface PhoneServices {
  share: (parameters: ShareParameters) => Promise<{ shared: boolean }>
  /** Answers when the person comes back, with what the mini program handed over. */
  openMiniProgram: (target: MiniProgramTarget) => Promise<{ extraData?: Record<string, unknown> }>
  /** Closes the app's mini program and goes back to the one that opened it, which gets the data. */
  returnToMiniProgram: (answer: { extraData: object }) => Promise<void>
  /** Closes the app's mini program. */
  leaveMiniProgram: (answer: { extraData?: object }) => Promise<void>
  /** Opens the phone app from which the mini program was opened, and hands it a text. */
  returnToApp: (answer: { parameter: string }) => Promise<void>
  /** Opens a company's customer service in WeChat. */
  openCustomerChat: (target: CustomerChat) => Promise<void>
  /** Asks in WeChat whether the mall may know the person's account there. */
  weChatAccount: () => Promise<{ account?: WeChatAccount }>
  /** `parameters` are the mall server's for the payment app that belongs to the pay type. */
  pay: (request: { payType: string; parameters: unknown }) => Promise<{ outcome: PayOutcome }>
  /** Compares the person's face on a screen of its own; answers when that leads to the return address, or is left. */
  startH5FaceVerify: (check: { h5faceurl: string; h5thirdurl: string }) => Promise<void>
  /** Closes that screen. */
  destroyH5Activity: () => Promise<void>
  /** A map around the given point, on which a place is chosen. */
  choosePlace: (around: { latitude: number; longitude: number }) => Promise<{ place?: Place }>
  /** Where an address lies on that map. */
  findAddress: (query: { address: string }) => Promise<{ position?: { latitude: number; longitude: number } }>
  /** Installs a downloaded package after checking that it is signed as the installed app is. */
  installPackage: (file: { path: string }) => Promise<void>
  restart: () => Promise<void>
}

export const phoneServices = registerPlugin<PhoneServices>('PhoneServices', {
  web: () => (__IS_DEMO__ ? import('./standIns') : import('./webServices')),
})

/** False in the browser of a real mall's customer, who is offered no payment app, map or account of WeChat there. */
export const hasPhoneServices = () => Capacitor.isNativePlatform() || __IS_DEMO__
