import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import PersonLine from '@/modules/records/PersonLine.vue'
import { scoreWalletApi } from './api'
import PartnerWallets from './PartnerWallets.vue'

/** What partners have at the platform. */
export default defineLedger({
  title: '平台积分',
  list: scoreWalletApi.platformWallets,
  reload: 'list',
  row: ({ user, wallet: wallets }) =>
    h(
      PartnerWallets,
      { shopId: 0, wallets, roles: user?.role },
      () => user && h(PersonLine, { person: { avatar_url: user.avatar, nickname: user.nickname } }),
    ),
})
