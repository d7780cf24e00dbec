import { shallowRef } from 'vue'
import { defineCardShop } from '@/editions/serviceCards/defineCardShop'
import { formatAddress, onPageShare, type ShareContent } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { $share, sharePage } from '@/utils/sharing/share'
import { secondaryCardApi } from './api'

/** Each card is shared by itself; the page's own button then shares the last one again. */
export default withQuery({}, () => {
  const shared = shallowRef<ShareContent>()
  onPageShare(() => shared.value ?? $share.initShareUrl())

  return defineCardShop(secondaryCardApi.cards, ({ id }) => {
    shared.value = $share.initShareUrl({
      share_title: '限时特惠，多项服务一卡享用，多次快乐体验！',
      share_pic: static_img_url('addons/SecondaryCard/share.png'),
      share_url: formatAddress({ route: '/customAddons/SecondaryCard/cardDetail', query: { id } }),
    })
    return sharePage(shared.value)
  })
})
