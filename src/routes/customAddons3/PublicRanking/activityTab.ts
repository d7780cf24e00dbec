import type { CSSProperties } from 'vue'

const usualPictures = ['/diy/public-ranking/activity-me.png', '/addons/PublicRanking/images/activity-me.png']

/** Which side a tab is docked to, and its picture; those of the editor's own stock exist for each side. */
export function activityTab(
  { isShowBg, bgUrl = '' }: { isShowBg?: number; bgUrl?: string },
  { left }: CSSProperties = {},
) {
  const isLeft = [0, '0', '0px'].includes(left ?? '')
  if (isShowBg !== 1) return { isLeft }
  const [path = ''] = bgUrl.split('?')
  const isOwn = path && !usualPictures.some((usual) => path.endsWith(usual))
  const usual = `/diy/public-ranking/activity-me${isLeft ? '-left' : ''}.png`
  return { isLeft, picture: isOwn ? bgUrl : usual }
}
