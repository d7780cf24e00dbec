import { copyText } from '@/platform/clipboard'
import { askModal } from '@/platform/modal'
import type { MenuShare } from '@/platform/weChatBrowser'
import { signedWeChat } from '@/utils/phone/wechatJsSdk'

const calls = ['updateAppMessageShareData', 'updateTimelineShareData'] as const

async function offer(content: MenuShare) {
  const browser = await signedWeChat([...calls])
  const offers = calls.map(
    (call) =>
      new Promise<boolean>((resolve) => {
        const update = browser?.[call]
        if (!update) return resolve(false)
        update({ ...content, success: () => resolve(true), fail: () => resolve(false) })
      }),
  )
  return (await Promise.all(offers)).includes(true)
}

const tellWhere = () => askModal({ title: '', content: '点击右上角进行分享', showCancel: false })

/** A page in WeChat's browser is shared by the browser's own menu alone: it is told what to send, and the person where to tap. */
export async function offerInWeChatMenu(content: MenuShare, guide: () => Promise<boolean> = tellWhere) {
  const isOffered = await offer(content).catch((failure: unknown) => {
    console.info('WeChat does not share', failure)
    return false
  })
  if (!isOffered) return copyText(content.link, '链接已复制')
  return guide()
}
