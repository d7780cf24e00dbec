import { h } from 'vue'
import { posterOf, showPoster } from '@/components/poster'
import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { useRootStore } from '@/store/root'
import { sharePage, splicUrl } from '@/utils/sharing/share'
import type { ShownGroup } from './groupPage'
import InviteDialog from './InviteDialog.vue'

async function showGroupPoster({ goods, invitation }: ShownGroup) {
  const { avatar_url, nickname } = useRootStore().userInfo ?? {}
  const poster = await posterOf({
    share_img: goods.picture,
    share_title: goods.title,
    price: goods.price,
    original_price: goods.listPrice,
    avatar_url,
    nickname,
    qrcode_url: splicUrl(invitation.route),
  })
  await showPoster(poster)
}

/** Lets a member invite others, who then come to this group. */
export async function inviteToGroup(group: ShownGroup) {
  const { code } = group.invitation
  const way = await openDialog<'poster' | 'share' | 'code'>(InviteDialog, { hasCode: Boolean(code) })
  if (way === 'poster') await showGroupPoster(group)
  else if (way === 'share') await sharePage()
  else if (way === 'code') {
    const picture = () => h('img', { src: code, alt: '二维码', style: { width: '100%' } })
    await askModal({ title: '分享好友', content: picture, showCancel: false, confirmText: '关闭' })
  }
}
