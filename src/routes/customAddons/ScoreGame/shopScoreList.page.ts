import { h } from 'vue'
import StoreLine from '@/components/StoreLine.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { scoreWalletApi } from './api'
import PartnerWallets from './PartnerWallets.vue'

/** What a partner has at each shop. */
export default defineLedger({
  title: '实体店积分',
  list: scoreWalletApi.shopWallets,
  reload: 'list',
  row: ({ shop, wallet_type: wallets }) =>
    h(
      PartnerWallets,
      { shopId: shop?.shop_id ?? 0, wallets, roles: shop?.role },
      () => shop && h(StoreLine, { logo: shop.logo_img, name: shop.shop_name }),
    ),
})
