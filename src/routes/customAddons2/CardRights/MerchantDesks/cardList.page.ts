import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { OfferType } from '../offers'
import DeskOffers from './DeskOffers.vue'
import { offerKinds } from './offerKinds'

export default withQuery({ type: '1', merchantId: 0 }, ({ type: asked, merchantId }) => {
  const type = asked === OfferType.card ? OfferType.card : OfferType.service
  const { name, list } = offerKinds[type]
  return defineLedger({
    title: name,
    list,
    limit: 10,
    rows: (offers) => h(DeskOffers, { offers, type, merchantId }),
  })
})
