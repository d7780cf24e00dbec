import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { BonusShopType } from './api'
import { roleOf } from './roles'

/** The stores or the merchants whom the member has brought into the mall. */
export default withQuery({ store_type: 0, type: 0 }, ({ store_type, type }) =>
  defineLedger({
    title: store_type === BonusShopType.merchant ? '招商商户' : '招商门店',
    list: roleOf(type).calls.shops,
    query: { store_type },
    row: (shop) => ({
      person: { nickname: shop.name, avatar_url: shop.logo },
      lines: { 入驻时间: handleTime(shop.created_at), 带来分红: shop.bonus_amount },
    }),
  }),
)
