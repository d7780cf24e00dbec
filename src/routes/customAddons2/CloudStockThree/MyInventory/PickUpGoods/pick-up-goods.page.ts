import { definePickUp } from '@/editions/cloudStock/definePickUp'
import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import type { CstStockItem } from '../../api'

const nothing = { goods_id: 0, goods_name: '', cover_pic: '', num: 0 }

export default withQuery({ goods_infos: '' }, ({ goods_infos }) => {
  const goods = safeParseJSON<CstStockItem>(goods_infos, nothing)
  return definePickUp({
    title: '提货',
    goods: async () => ({ ...goods }),
    next: (wanted) =>
      openPage(
        '/customAddons2/CloudStockThree/preview-of-delivery-order',
        { pick_up_data: JSON.stringify({ ...wanted, goods_id: goods.goods_id, type: 'pick_up' }) },
        // The order takes them at once, also when it isn't paid.
        { on: { update: () => (goods.num -= Number(wanted.number)) } },
      ),
  })
})
