import type { ChosenLine } from '@/components/goodsAttr/krGoodsAttr.vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { openDialog } from '@/platform/dialogs'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { leaseMallGoodsApi } from '../api'
import { offeredProviders, type ProviderChoice } from '../providers'
import payType from './payType.vue'

export default withQuery({ goods_id: 0 }, ({ goods_id }) => {
  const page = usePage()
  const askConfig = () => leaseMallGoodsApi.getGoodsConfig({ goods_id })
  const config = useLoad(askConfig)

  async function order(choice: ChosenLine, providers: ProviderChoice[]) {
    const [first, ...others] = providers
    if (!first) return toast('该商品未设置支付方式')
    const provider = others.length ? await openDialog<number>(payType, { list: providers }) : first.value
    if (!provider) return
    page.open('../order/OrderSubmit', {
      type: 'buy_now',
      params: choice,
      goods_ids: [choice.goods_id],
      payType: provider,
    })
  }

  return defineGoodsPage({
    load: () => mallApi.goods.detail({ goods_id }),
    comments: {
      list: mallApi.goods.commentsList,
      page: '/customAddons/FullDeliveryActivity/goodsDetail/comment',
    },
    unchosen: '默认',
    sales: () => [
      {
        name: '分期购',
        async take(choice) {
          const providers = offeredProviders(config.data ?? (await askConfig()))
          // The choice closes meanwhile.
          void order(choice, providers)
        },
      },
    ],
    entries: [
      { name: '商城', icons: 'icon-xiazai45', url: '/pages/index/index' },
      { name: '客服', icons: 'icon-kefu2', url: 'kefu' },
    ],
  })
})
