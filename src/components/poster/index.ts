import { loadDialog } from '@/platform/dialogs'
import { startLoading } from '@/platform/loading'
import { pageInFront } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import type { PosterQuery, PosterReply } from '@/utils/api/records/poster'
import { dollarsSymbol, moneyText } from '@/utils/values/money'
import { goodsPoster, type Poster } from '@/utils/sharing/poster'
import { qrCode } from '@/utils/sharing/qrCode'
import { splicUrl, webPage } from '@/utils/sharing/share'

/**
 * Makes a poster and shows it, for the person to save; settles once it is there. Who has gone on to another page
 * meanwhile has thought better of it.
 */
export async function showPoster(make: () => Promise<Poster>) {
  const page = pageInFront()
  const poster = await make()
  if (!page.isLeaving()) void loadDialog(() => import('./PosterDialog.vue'), { poster })
}

/** The code that opens a page of the mall on another phone. */
export function pageCode(page: string) {
  return qrCode(webPage(page))
}

/** The poster of what a server describes; `symbol` when not in the mall's own currency. */
export async function posterOf(shared: PosterReply, symbol = dollarsSymbol()) {
  const { default_avatar = '' } = useRootStore().mallConfig
  const { price = '', original_price, qrcode_url, nickname = '' } = shared
  return goodsPoster({
    picture: shared.share_img ?? '',
    title: shared.share_title ?? '',
    price: moneyText(price, symbol),
    originalPrice: Number(original_price) > Number(price) ? moneyText(original_price, symbol) : '',
    avatar: shared.avatar_url || default_avatar,
    nickname,
    code: await pageCode(qrcode_url),
  })
}

/** The poster of some goods; it names the person as inviter. */
export async function makeGoodsPoster(query: PosterQuery) {
  return posterOf(await mallApi.default.posterIndex({ source: 3, ...query }))
}

/** Makes and shows the poster of some goods. */
export async function showGoodsPoster(query: PosterQuery) {
  const stop = startLoading('海报生成中…')
  try {
    await showPoster(() => makeGoodsPoster(query))
  } finally {
    stop()
  }
}

type OwnFields = 'qrcode_url' | 'avatar_url' | 'nickname'

/** Makes and shows the poster of a page that the person shares in their own name. */
export async function showPagePoster({ route, ...shown }: Omit<PosterReply, OwnFields> & { route: string }) {
  const { avatar_url, nickname } = useRootStore().userInfo ?? {}
  await showPoster(() => posterOf({ ...shown, avatar_url, nickname, qrcode_url: splicUrl(route) }))
}
