import type { ShareContent } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { isWeChat } from '@/platform/weChatBrowser'
import { useRootStore } from '@/store/root'
import { static_img_url } from '@/utils/mall/mall'
import { $share } from '@/utils/sharing/share'

/** The page's own bar, which brings its button to share, in the farm's colours. */
export const farmNav = { background: '#4c9f38', color: '#fff' }

export const farmPicture = (name: string) => static_img_url(`addons/Farm/${name}`)

const treePictures = [
  'farm-trees-1-icon.png',
  'farm-trees-level-2-icon.png',
  'farm-trees-2-icon.png',
  'farm-trees-level-4-icon.png',
]

/** The highest levels look alike. */
export function treePicture(level: number) {
  const index = Math.min(Math.max(level, 1), treePictures.length) - 1
  return farmPicture(treePictures[index] ?? '')
}

/** Makes whoever opens the link a friend of who shares it. */
export function friendInvitation(): ShareContent {
  const { user_id = '' } = useRootStore().userMsg ?? {}
  return $share.initShareUrl({
    share_title: '邀请你同意好友',
    share_desc: '邀请你同意好友',
    share_url: `/customAddons/Farm/index?share_user_id=${user_id}`,
  })
}

/** Pages are shared from their bar alone; a button to invite only says so. */
export function invite() {
  toast(isWeChat() ? '请点击右上角...分享' : '请使用小程序打开')
}
