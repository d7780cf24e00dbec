import { watch } from 'vue'
import { choose } from '@/platform/choice'
import { copyText } from '@/platform/clipboard'
import { formatAddress, pageStack, parseAddress, type ShareContent } from '@/platform/pages'
import { hasPhoneServices } from '@/platform/phoneServices'
import { share, type ShareParameters } from '@/platform/share'
import { isInMiniProgram, isRealWeChat, isWeChat } from '@/platform/weChatBrowser'
import { homeRoute, useRootStore } from '@/store/root'
import { buildConfig, signEntry } from '@/utils/server/buildConfig'
import { getPlatform } from '@/utils/server/platformCode'
import { matchUrl } from '@/utils/page/links'
import { reportFailure } from '@/utils/server/failure'

export interface ShareData {
  share_title?: string
  share_desc?: string
  share_pic?: string
  /** The page, with its query, that the shared link opens. */
  share_url?: string
}

export interface AppShareData extends ShareData {
  channel?: string
  /** 0 web page, 1 text, 2 picture, 3 music, 4 video, 5 mini program. */
  type?: number
  scene?: ShareParameters['scene']
  /** The text of kind 1. */
  summary?: string
  /** What kinds 3 and 4 play. */
  mediaUrl?: string
  /** What kind 5 opens in the mini program, where the page has another address there than on the web. */
  miniProgramPath?: string
}

/** How somebody came to a page says nothing about who shares it, and their session is nobody else's. */
const ofTheVisit = ['pid', 'share_user_id', 'scene', 'sign', 'share_type', 'mtaShareFlag', 'token']

function presentPage() {
  const { top } = pageStack()
  const { route = '', query = {} } = top?.successor.value ?? top?.address ?? {}
  const own = Object.entries(query).filter(([name]) => !ofTheVisit.includes(name))
  return formatAddress({ route, query: Object.fromEntries(own) })
}

/** The shared page's path: it names the mall, and who shares it as inviter, unless the page names one. */
export function splicUrl(shareUrl: string) {
  const { route, query } = parseAddress(matchUrl(shareUrl.split('#/').at(-1) ?? ''))
  const pid = useRootStore().userInfo?.user_id ?? -1
  return formatAddress({
    route,
    query: { pid, ...query, sign: signEntry.get(), share_type: 1, mtaShareFlag: 1 },
  })
}

/** Where a page of the app lies in the mall's web build, also where the mall's server doesn't name that. */
export function webPage(page: string) {
  const ownHost = getPlatform() === 'h5' ? location.origin : buildConfig.domain
  return `${useRootStore().mallConfig.domain?.h5_url || ownHost}/#${page}`
}

const webAddressOf = (shareUrl: string) => webPage(splicUrl(shareUrl))

/** Shares to a chat app with the phone's own call. */
export class AppShare {
  private readonly mallShare: ShareData = useRootStore().mallConfig.share ?? {}

  init(data: AppShareData = this.mallShare) {
    return share(this.handleParams(data))
  }

  handleParams(data: AppShareData): ShareParameters {
    const { channel: provider = 'weixin', type = 0, share_url = '' } = data
    return {
      provider,
      type,
      title: data.share_title,
      ...(provider === 'weixin' && { scene: data.scene ?? 'WXSceneSession' }),
      ...(type === 1 && { summary: data.summary }),
      ...(type === 0 && { href: webAddressOf(share_url) }),
      ...([0, 2, 5].includes(type) && { imageUrl: data.share_pic }),
      ...([3, 4].includes(type) && { mediaUrl: data.mediaUrl }),
      ...(type === 5 && {
        miniProgram: {
          id: buildConfig.weixinOriginalId,
          path: data.miniProgramPath ?? splicUrl(share_url),
          type: 0,
          webUrl: webAddressOf(share_url),
        },
      }),
    }
  }
}

/** What a page answers when it is shared. What it leaves out is the mall's own; without an address it is the present page. */
function initShareUrl(data: ShareData = {}, path?: string): ShareContent {
  const { mallConfig } = useRootStore()
  return {
    title: data.share_title || mallConfig.share?.share_title || mallConfig.mall_name || '',
    picture: data.share_pic || mallConfig.share?.share_pic,
    description: data.share_desc || mallConfig.share?.share_desc,
    route: path || data.share_url || presentPage(),
  }
}

export const $share = { initShareUrl }

/** What the page on top answers; nothing when it has refused to be shared. */
async function contentOfPage() {
  const answers = pageStack().top?.call('share') ?? []
  if (!answers.length) return initShareUrl()
  try {
    return await answers[0]
  } catch (failure) {
    reportFailure(failure)
    return undefined
  }
}

/** WeChat fetches the picture by itself: it needs its whole address. */
const menuCard = ({ title, picture, description = '', route }: ShareContent) => ({
  title,
  desc: description,
  imgUrl: picture ? new URL(picture, location.href).href : '',
  link: webAddressOf(route),
})

/** What WeChat's own menu sends of the page on top; of one that can't be shared it is the mall itself. */
async function cardOfPage() {
  const [answer = initShareUrl()] = pageStack().top?.call('share', true) ?? []
  try {
    return menuCard((await answer) ?? initShareUrl({}, homeRoute))
  } catch (failure) {
    console.info('no card of this page', failure)
    return undefined
  }
}

/** A page's content comes in several pieces. */
const quietMs = 500

/** Keeps WeChat's own menu at the page on top, which it else would take for the one before. */
export function followInWeChatMenu() {
  if (!isRealWeChat() || isInMiniProgram()) return
  let timer: ReturnType<typeof setTimeout>
  watch(
    cardOfPage,
    (card) => {
      const page = pageStack().top
      clearTimeout(timer)
      timer = setTimeout(async () => {
        const { putInWeChatMenu } = await import('./weChatMenu')
        const content = await card
        if (content && page === pageStack().top) await putInWeChatMenu(content)
      }, quietMs)
    },
    { immediate: true },
  )
}

/**
 * Offers the ways to share what a button gives, else what the page on top answers. Tells whether it was shared.
 * `guide` shows people in WeChat's browser where to tap, in place of a notice.
 */
export async function sharePage(given?: ShareContent, { guide }: { guide?: () => Promise<boolean> } = {}) {
  const shared = given ?? (await contentOfPage())
  if (!shared) return false
  if (isWeChat()) {
    const { offerInWeChatMenu } = await import('./weChatMenu')
    return offerInWeChatMenu(menuCard(shared), guide)
  }
  const { title, picture, route } = shared
  const content = { share_title: title, share_pic: picture, share_url: route }
  if (!hasPhoneServices()) return new AppShare().init(content)
  const way = await choose(
    [
      { text: '微信好友', value: 'WXSceneSession' as const },
      { text: '朋友圈', value: 'WXSceneTimeline' as const },
      { text: '复制链接', value: 'link' as const },
    ],
    { title: '分享' },
  )
  if (way === 'link') return copyText(webAddressOf(route), '链接已复制')
  if (!way) return false
  return new AppShare().init({ ...content, scene: way })
}
