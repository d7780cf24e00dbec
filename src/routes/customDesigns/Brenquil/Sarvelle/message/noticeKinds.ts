import { openPage } from '@/platform/pages'
import { openProfileForm } from '../../access'
import type { DatingNotice } from '../../community'

const red = '#e73835'
const blue = '#3d76f3'

interface NoticeKind {
  text: string
  colour: string
  open?: (notice: DatingNotice) => void
}

const openPost =
  (type: '1' | '2') =>
  ({ data_id = 0 }: DatingNotice) =>
    openPage('/customDesigns/Brenquil/Sarvelle/personal/dynmicsDetail', { id: data_id, type })

const kinds: Record<number, NoticeKind | undefined> = {
  1: { text: '关注', colour: blue },
  2: { text: '审核消息', colour: red, open: openProfileForm },
  3: {
    text: '举报个人主页',
    colour: red,
    open: () => openPage('/customDesigns/Brenquil/Sarvelle/user/index'),
  },
  4: { text: '举报动态', colour: red, open: openPost('1') },
  5: { text: '情人墙评论', colour: blue, open: openPost('2') },
  6: { text: '动态点赞', colour: blue, open: openPost('1') },
  7: { text: '积分奖励', colour: blue, open: () => openPage('/plugins/pages/assets/currency/index') },
  8: { text: '收入', colour: blue, open: () => openPage('/plugins/public/promotion/index') },
  9: { text: '情侣墙点赞', colour: blue, open: openPost('2') },
  10: { text: '动态评论', colour: blue, open: openPost('1') },
}

/** What a notice is called, and where it leads; malls may have kinds that the app doesn't know. */
export const noticeKind = ({ type }: DatingNotice): NoticeKind =>
  kinds[type ?? 0] ?? { text: String(type ?? '') || '通知', colour: blue }
