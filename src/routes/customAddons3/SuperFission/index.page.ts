import { h } from 'vue'
import ShareOrJoin from '@/components/ShareOrJoin.vue'
import { blockApi } from '@/decorate/blocks/api'
import { fissionCard, fissionGoodsPage, shareFissionGoods } from '@/decorate/campaigns/fission'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { onPageShare } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { useSubmit } from '@/utils/session/useSubmit'
import { $share } from '@/utils/sharing/share'

const title = '超级裂变'

export default withQuery({}, () => {
  const { submit: share } = useSubmit(shareFissionGoods)
  onPageShare(() => $share.initShareUrl({ share_title: title }))

  return defineGoodsList({
    title,
    list: blockApi.fissionGoods,
    filters: [{ kind: 'search', placeholder: '请输入商品名称', query: (keyword) => ({ keyword }) }],
    // Goods that are gone may still stand in the campaign.
    card: (one, { config }) => one.goods && fissionCard(one, config),
    link: fissionGoodsPage,
    parts: {
      strip: (one) => h(ShareOrJoin, { share: '立即分享', join: '立即参与', onShare: () => share(one) }),
    },
  })
})
