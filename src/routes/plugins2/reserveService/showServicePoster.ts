import { posterOf, showPoster } from '@/components/poster'
import { formatAddress, parseAddress } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { accepted, orSay } from '@/utils/server/failure'
import type { ServiceGoods } from './useServiceGoods'

/** Its code names who recommends the service. */
async function makePoster({ goods, storeId: store_id }: ServiceGoods) {
  const ofStore = store_id ? { store_id, extra: { marketing_type: 'Store' } } : {}
  const asked = { source: 3, goods_id: goods.id, ...ofStore }
  const reply = mallApi.default.posterIndex.reply(asked, { showLoading: true })
  const shared = await accepted(orSay(reply, '获取分享数据失败'))
  const { route, query } = parseAddress(shared.qrcode_url)
  const pid = useRootStore().userInfo?.user_id
  const qrcode_url = formatAddress({ route, query: { ...query, pid } })
  return posterOf({ ...shared, qrcode_url })
}

export const showServicePoster = (service: ServiceGoods) => showPoster(() => makePoster(service))
