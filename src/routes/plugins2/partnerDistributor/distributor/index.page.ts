import { formatAddress } from '@/platform/pages'
import { defineAgencyCentre } from '../defineAgencyCentre'

const goodsOf = (id: number, regional_level: number) =>
  formatAddress({
    route: '/plugins2/partnerDistributor/distributor/commodity',
    query: { id, regional_level },
  })

export default defineAgencyCentre({
  type: 'distributor',
  title: '渠道商中心',
  showsRegion: () => true,
  buttons: ({ id, cate_id, regional_level }) =>
    cate_id ? [{ name: '代理商品', opens: goodsOf(id, regional_level) }] : [],
})
