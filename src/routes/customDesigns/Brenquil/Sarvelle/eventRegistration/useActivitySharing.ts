/*
 * Gathers what is told of an event for the page's own share, for a chat and for the poster. The
 * mall's sharing data and the event itself flow into one computed `content`, from which all three
 * read, so data that arrives later changes them together.
 */
import { computed, shallowRef, watch } from 'vue'
import { pageCode, showPoster } from '@/components/poster'
import { formatAddress, onPageShare, usePage } from '@/platform/pages'
import { share } from '@/platform/share'
import { useRootStore } from '@/store/root'
import { useSubmit } from '@/utils/session/useSubmit'
import { $share, webPage } from '@/utils/sharing/share'
import { brenquilApi } from '../../api'
import type { ActivityShareData, DatingActivity } from '../../community'
import { invitation, picturesOf } from './activities'
import { posterData } from './posterData'

type Shown = DatingActivity & { id: number }

/** The ways to tell others of the event that the page shows. */
export function useActivitySharing(activity: () => Shown | undefined) {
  const { route } = usePage()
  const shareData = shallowRef<ActivityShareData>()

  // Until it has come, and where it fails, the event itself tells enough.
  watch(activity, async (shown) => {
    try {
      if (shown) shareData.value = await brenquilApi.activityShare({ id: shown.id })
    } catch (failure) {
      console.info('获取分享配置失败:', failure)
    }
  })

  // `||` rather than `??`, so that an empty title or picture from the mall also gives way to the
  // event's own.
  const content = computed(() => {
    const { id, title, ...shown } = activity() ?? {}
    return {
      title: shareData.value?.title || title || '',
      picture: shareData.value?.share_img || picturesOf(shown)[0] || '',
      route: formatAddress({ route, query: { id } }),
    }
  })
  onPageShare(() => (activity() ? content.value : $share.initShareUrl()))

  /** A chat gets the mall's landing page, which leads on to the event. */
  async function appShareWechat() {
    const { title, picture, route: page } = content.value
    const { app_share_url } = useRootStore().mallConfig
    const url = webPage(page)
    // With a landing page set, the event's web address travels inside its query as `url`;
    // otherwise the chat opens the event directly.
    const href = app_share_url ? formatAddress({ route: app_share_url, query: { url, title } }) : url
    await share({ provider: 'weixin', scene: 'WXSceneSession', type: 0, title, imageUrl: picture, href })
  }

  const { submit: showPreview } = useSubmit(({ id }: Shown) =>
    showPoster(async () => {
      // Asks again only if the watch has brought nothing yet. An empty answer becomes `{}`, so
      // `qrcode_url` can be read below. `content` must be read after this assignment, or the
      // poster would miss the title and picture that just came.
      shareData.value ??= (await brenquilApi.activityShare({ id }, { showLoading: '请求数据中...' })) ?? {}
      const { title, picture, route: page } = content.value
      const scanned = invitation(shareData.value.qrcode_url || page, useRootStore().userInfo?.user_id)
      return posterData({ mainImg: picture, title, codeImg: await pageCode(scanned) })
    }),
  )

  return { appShareWechat, showPreview }
}
