import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import type { CardShop } from './api'
import CardShopCard from './CardShopCard.vue'

/** The shops that serve a project, as its card's page knows them. */
export default withQuery({ storeList: '' }, ({ storeList }) => {
  const list: CardShop[] = safeParseJSON(storeList, [])
  return defineLedger({
    title: '适用门店',
    list: () => Promise.resolve({ list }),
    unpaged: true,
    row: (shop) => h(CardShopCard, { shop }),
  })
})
