import { h } from 'vue'
import { showPagePoster } from '@/components/poster'
import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { sharePage } from '@/utils/sharing/share'
import type { ShownGroup } from './groupPage'
import InviteDialog from './InviteDialog.vue'

function showGroupPoster({ goods, invitation }: ShownGroup) {
  return showPagePoster({
    route: invitation.route,
    share_img: goods.picture,
    share_title: goods.title,
    price: goods.price,
    original_price: goods.listPrice,
  })
}

/** Lets a member invite others, who then come to this group. */
export async function inviteToGroup(group: ShownGroup) {
  const { code } = group.invitation
  const way = await openDialog<'poster' | 'share' | 'code'>(InviteDialog, { hasCode: Boolean(code) })
  if (way === 'code') {
    const picture = () => h('img', { src: code, alt: '二维码', style: { width: '100%' } })
    await askModal({ title: '分享好友', content: picture, showCancel: false, confirmText: '关闭' })
  } else if (way === 'poster') await showGroupPoster(group)
  else if (way === 'share') await sharePage()
}
