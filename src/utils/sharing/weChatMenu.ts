import { copyText } from '@/platform/clipboard'
import { askModal } from '@/platform/modal'
import { pageStack } from '@/platform/pages'
import { askSigned, type MenuShare, type WeChatBrowser } from '@/platform/weChatBrowser'
import { signedWeChat } from '@/utils/phone/wechatJsSdk'

type Offer = 'updateAppMessageShareData' | 'updateTimelineShareData'

const offer = (browser: WeChatBrowser, call: Offer, content: MenuShare) =>
  new Promise<string>((resolve) => {
    if (!browser[call]) return resolve('unknown')
    browser[call]({
      ...content,
      success: () => resolve('ok'),
      fail: ({ errMsg = '' }) => resolve(errMsg),
    })
  })

/** Tells WeChat's own menu what to send, and whether it has taken that. */
async function tellMenu(content: MenuShare) {
  const page = pageStack().top
  try {
    // The signature is the present page's.
    await pageStack().settled()
    const browser = await signedWeChat()
    const calls = ['updateAppMessageShareData', 'updateTimelineShareData'] as const
    const answers = await Promise.all(
      calls.map((call) =>
        askSigned(async () => (page === pageStack().top ? offer(browser, call, content) : 'left')),
      ),
    )
    return answers.includes('ok')
  } catch (failure) {
    console.info('WeChat does not share', failure)
    return false
  }
}

/** The page on which somebody has chosen what to share: that stays in the menu while they are there. */
let chosenOn: unknown

export async function putInWeChatMenu(content: MenuShare) {
  if (chosenOn === pageStack().top) return
  chosenOn = undefined
  await tellMenu(content)
}

const tellWhere = () => askModal({ title: '', content: '点击右上角进行分享', showCancel: false })

/** A page in WeChat's browser is shared by the browser's own menu alone: it is told what to send, and the person where to tap. */
export async function offerInWeChatMenu(content: MenuShare, guide: () => Promise<boolean> = tellWhere) {
  chosenOn = pageStack().top
  if (!(await tellMenu(content))) return copyText(content.link, '链接已复制')
  return guide()
}
