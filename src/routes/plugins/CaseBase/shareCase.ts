import { formatAddress } from '@/platform/pages'
import { $share, sharePage } from '@/utils/sharing/share'
import type { CaseRow } from './api'

/** Whoever opens the link sees the card of who has sent it. */
export const shareCase = ({ id, title, pic_url }: CaseRow) =>
  sharePage(
    $share.initShareUrl({
      share_title: title,
      share_pic: pic_url,
      share_url: formatAddress({ route: '/plugins/CaseBase/detail', query: { id } }),
    }),
  )
