import { defineLedger } from '@/modules/ledger/defineLedger'
import { ploviMerchantApi } from '../api'
import { changeOf } from '../records'
import { withUnit } from '@/modules/records/recordParts'

export default defineLedger({
  title: '打赏明细',
  list: ploviMerchantApi.gifts,
  row: (gift) => ({
    time: gift.created_at,
    amount: changeOf(gift),
    goods: [{ pic_url: gift.pic_url, goods_name: gift.goods_name }],
    lines: {
      商品金额: withUnit(gift.price),
      订单: gift.order_no,
      打赏方式: gift.reward_method,
      说明: gift.desc,
    },
  }),
})
