import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import { parcelApi } from '@/modules/orders/parcelApi'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineParcelPage(
    async () => {
      const { list } = (await parcelApi.search({ order_id })) ?? { list: null }
      return { list }
    },
    { numberName: '运单编号' },
  ),
)
