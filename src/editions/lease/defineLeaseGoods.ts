import { usePage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { reportFailure } from '@/utils/server/failure'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { adviseRights, leaseMall } from './adviseRights'
import { leaseApi } from './leaseApi'

const comments = {
  list: mallApi.goods.commentsList,
  page: '/customAddons/FullDeliveryActivity/goodsDetail/comment',
}

async function checkRights(page: ReturnType<typeof usePage>) {
  const { code, data } = await leaseApi.account.reply()
  // A refusal, such as a guest gets, says nothing about rights.
  if (code === 0) await adviseRights(data ?? {}, page)
}

/** The page of goods that an add-on sells through the lease backend. */
export function defineLeaseGoods(submitPage: (leaseType: string) => string) {
  return withQuery({ goods_id: 0, lease_type: '' }, ({ goods_id, lease_type }) => {
    if (lease_type === 'activity') checkRights(usePage()).catch(reportFailure)
    return defineGoodsPage({
      load: () => mallApi.goods.detail({ goods_id }),
      comments,
      unchosen: '默认',
      sales: () => [{ name: '立即下单', submitPage: submitPage(lease_type) }],
      entries: [
        { name: '选购', icons: 'icon-xiazai45', url: leaseMall },
        { name: '客服', icons: 'icon-kefu2', url: 'kefu' },
      ],
    })
  })
}
