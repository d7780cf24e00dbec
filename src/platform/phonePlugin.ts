import type { PluginListenerHandle } from '@capacitor/core'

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

/** "failed": nothing was paid. "unknown": the payment app never reported back; only the server knows. */
export type PayOutcome = 'paid' | 'cancelled' | 'failed' | 'unknown'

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

/** Who is weighed, as the scale's maker wants it. */
export interface WeighedPerson {
  appId: string
  appSecret: string
  userId: string
  /** 1 for a man, 0 for a woman. */
  sex: number
  /** In metres, with two decimals. */
  height: string
  /** Eight digits, the year first. */
  birthday: string
}

/** What the maker's scale does; with status 205 it has measured. */
export interface WeighStatus {
  status?: number
  /** In the maker's own form: only the mall's server reads it. */
  baseData?: object
  res: { errCode?: number }
}

/** A water purifier nearby, as its maker's kit names it. */
export interface FoundPurifier {
  deviceId: string
  name?: string
}

export interface PurifierFilter {
  /** One of the identifiers that were read before. */
  id: string
  name: string
  /** What is left of it, in %. */
  remaining: number
}

/** A health watch nearby, as its maker's kit names it. */
export interface WatchDevice {
  name: string
  macAddress: string
}

/** What makers' kits tell by themselves. */
export interface PhoneEvents {
  BluethStatus: { getWeighStatus: WeighStatus }
  /** Also when the app has ended the link. */
  purifierDisconnected: object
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
  /** Shows a page of a plugin that mini programs have, such as `plugin://hello-plugin/health-report?id=3`. */
  openPluginPage: (page: { url: string }) => Promise<void>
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
  /** An advertisement that is paid for when it is watched to its end. */
  showRewardedVideo: (ad: { adpid: string }) => Promise<{ isEnded: boolean }>
  /** Links the body-fat scale through its maker's kit, which then reports by "BluethStatus". */
  openBloth: (person: WeighedPerson) => Promise<void>
  closeBloth: () => Promise<void>
  /** Looks for water purifiers through their maker's kit; answers when the search has ended. */
  findPurifiers: () => Promise<{ devices: FoundPurifier[] }>
  connectPurifier: (purifier: FoundPurifier) => Promise<void>
  disconnectPurifier: () => Promise<void>
  /** Of the linked purifier, as the next call is. */
  readPurifierFilterIds: () => Promise<{ ids: string[] }>
  /** With status 0 its data are of no use: it isn't activated. */
  readPurifierFilters: (filters: { ids: string[] }) => Promise<{ status: number; filters: PurifierFilter[] }>
  /** Readies the kit of the health watches, before it is asked anything else. It is made for Android. */
  initPlugin: () => Promise<void>
  /** "watches" stands for BLUETOOTH, BLUETOOTH_SCAN and BLUETOOTH_CONNECT; answers also when they are refused. */
  requestPermissions: (asked: { permissions: ['watches'] }) => Promise<object>
  /** 2: a watch is linked. */
  getBluetoothState: () => Promise<{ data?: number }>
  /** Looks for watches; answers when the search has ended. The kit wants the number. */
  scanDevice: (search: { type: 2 }) => Promise<{ data?: ArrayLike<WatchDevice> }>
  /** 1: the watch is linked. */
  connectDevice: (watch: { macAddress: string }) => Promise<{ data?: number }>
  disconnectDevice: () => Promise<void>
  /** What the linked watch has measured of one kind, in the maker's own form, as with the next call. */
  queryDeviceHealthData: (query: { type: number }) => Promise<{ data?: unknown }>
  /** Its electrocardiograms. The kit wants the numbers. */
  queryCollectDataInfo: (query: { types: [0, 1] }) => Promise<{ data?: unknown }>
  addListener: <Name extends keyof PhoneEvents>(
    name: Name,
    heard: (event: PhoneEvents[Name]) => void,
  ) => Promise<PluginListenerHandle>
}
