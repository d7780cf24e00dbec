import type { UserInfo } from '@/store/records'
import type { CertificateList, CertificateShare } from '@/utils/api/records/poster'
import type { Poster, PosterPicture, PosterText } from '@/utils/sharing/poster'
import { safeParseJSON } from '@/utils/values/data'

export type Design = CertificateShare & { id: number }

/** The designs whose description can be read. */
export function readDesigns({ list }: CertificateList): Design[] {
  return (list ?? []).flatMap(({ id, content }) => {
    const { share } = safeParseJSON<{ share?: CertificateShare }>(content, {})
    return share ? [{ ...share, id }] : []
  })
}

interface Holder {
  user?: Pick<UserInfo, 'avatar_url' | 'nickname' | 'mobile'> | null
  defaultAvatar?: string
  standing: CertificateList['user']
}

const isShown = <Element extends { is_show: number }>(element?: Element | null): element is Element =>
  Number(element?.is_show) === 1

function picture(url: string, spot: NonNullable<CertificateShare['qr_code']>): PosterPicture {
  const size = Number(spot.size)
  return { url, x: Number(spot.left), y: Number(spot.top), w: size, h: size }
}

function portrait(url: string, head: NonNullable<CertificateShare['head']>): PosterPicture {
  return { ...picture(url, head), r: Number(head.size) / 2, isExtra: true }
}

/** A certificate of its holder; the mall's staff have said where everything stands. */
export function certificatePoster(design: Design, { user, defaultAvatar, standing }: Holder, code: string) {
  const { frame, bg_pic, head, img, qr_code } = design
  const texts = {
    name: user?.nickname || '暂无用户名',
    mobile: user?.mobile ?? '',
    number: `${standing?.number ?? ''}${design.id}`,
    user_level: standing?.level || '暂无等级',
    text: design.text?.text || '长按识别小程序码进入',
  }
  const written = (Object.keys(texts) as (keyof typeof texts)[]).flatMap((name): PosterText[] => {
    const spot = design[name]
    if (!isShown(spot)) return []
    return [
      {
        text: texts[name],
        x: Number(spot.left),
        y: Number(spot.top),
        color: spot.color || '#2c2d2e',
        fontSize: Number(spot.font),
        maxW: Number(spot.max_left) || undefined,
        maxLines: 4,
      },
    ]
  })
  return {
    width: Number(frame.width),
    height: Number(frame.height),
    items: [
      ...(bg_pic ? [{ url: bg_pic.url, x: 0, y: 0, w: Number(bg_pic.width), h: Number(bg_pic.height) }] : []),
      ...(isShown(head) ? [portrait(user?.avatar_url || defaultAvatar || '', head)] : []),
      ...written,
      ...(isShown(img) && img.url ? [picture(img.url, img)] : []),
      ...(qr_code ? [picture(code, qr_code)] : []),
    ],
  } satisfies Poster
}
