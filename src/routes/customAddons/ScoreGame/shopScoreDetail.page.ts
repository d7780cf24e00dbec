import { defineLedger } from '@/modules/ledger/defineLedger'
import { scoreWalletApi } from './api'

/** What is held at each shop. */
export default defineLedger({
  title: '店积分详情',
  list: scoreWalletApi.shopBalances,
  limit: 10,
  emptyText: '',
  row: ({ shop_id, logo_img = '', shop_name, wallet_txt = '', num }) => ({
    goods: [{ pic_url: logo_img, goods_name: shop_name, note: `${wallet_txt}：${num ?? 0}` }],
    opens: `./physicalStore/storeDetails?shop_id=${shop_id}`,
  }),
})
