import { askModal } from '@/platform/modal'
import { openPage, usePage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { reportFailure } from '@/utils/server/failure'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { leaseApi } from './leaseApi'

const shop = '/customAddons/LeaseMall/index'
const comments = {
  list: mallApi.goods.commentsList,
  page: '/customAddons/FullDeliveryActivity/goodsDetail/comment',
}

/** Goods of an activity are for those who hold a right to take part, which other goods give. */
async function checkRights(page: ReturnType<typeof usePage>) {
  const { code, data } = await leaseApi.account.reply()
  // A refusal, such as a guest gets, says nothing about rights.
  if (code !== 0 || data.num !== 0 || page.isLeaving()) return
  if (await askModal({ title: '', content: '暂无参与权益，请前往选购页购物参与' })) openPage(shop)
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
        { name: '选购', icons: 'icon-xiazai45', url: shop },
        { name: '客服', icons: 'icon-kefu2', url: 'kefu' },
      ],
    })
  })
}
