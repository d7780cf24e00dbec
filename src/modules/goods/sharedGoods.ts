import { formatAddress, parseAddress } from '@/platform/pages'
import type { GoodsRecord } from '@/utils/api/records/goods'
import { $share, type ShareData } from '@/utils/sharing/share'

/** What the page of a goods answers when it is shared. The coupon that it was opened with is the sharer's own. */
export function sharedGoods(
  goods: Pick<GoodsRecord, 'goods_name' | 'subtitle' | 'cover_pic'> | undefined,
  own?: ShareData,
) {
  const { goods_name, subtitle, cover_pic } = goods ?? {}
  const usual = { share_title: goods_name, share_desc: subtitle, share_pic: cover_pic }
  const content = $share.initShareUrl({ ...usual, ...own })
  const { route, query } = parseAddress(content.route)
  return { ...content, route: formatAddress({ route, query: { ...query, coupon_id: undefined } }) }
}
