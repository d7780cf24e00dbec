import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import type { LedgerFilter } from '@/modules/ledger/types'
import { oneself } from '@/modules/records/recordParts'
import { useRootStore } from '@/store/root'
import { cardRightsApi } from '../api'
import PersonalCardItem from '../PersonalCardItem.vue'
import { CardStatus, type CardCounts } from '../records'

/** States with how many cards of a kind are in each. */
const states =
  (kind: 'main' | 'sub') =>
  (counts: Partial<CardCounts>): LedgerFilter<{ card_status?: number }>[] => [
    {
      kind: 'choice',
      title: '状态',
      options: [
        { name: `全部(${counts[`total_${kind}_card_count`] ?? 0})`, query: {} },
        {
          name: `可使用(${counts[`total_${kind}_card_available_count`] ?? 0})`,
          query: { card_status: CardStatus.usable },
        },
        {
          name: `已过期(${counts[`total_${kind}_card_expired_count`] ?? 0})`,
          query: { card_status: CardStatus.expired },
        },
      ],
    },
  ]

/** The cards that the shopper holds, and those that they were given. */
export default defineLedger({
  title: '我的主页',
  info: cardRightsApi.getPersonalInfo,
  head: () => ({ person: oneself(`手机号：${useRootStore().userMsg?.mobile || '-'}`) }),
  tabs: [
    {
      name: '主卡',
      own: ledgerList({
        list: cardRightsApi.getPersonalCardList,
        limit: 10,
        filters: states('main'),
        row: (item) => h(PersonalCardItem, { item, isSubCard: 0 }),
      }),
    },
    {
      name: '子卡',
      own: ledgerList({
        list: cardRightsApi.getPersonalSubCardList,
        limit: 10,
        filters: states('sub'),
        row: (item) => h(PersonalCardItem, { item, isSubCard: 1 }),
      }),
    },
  ],
  keepsFilters: true,
})
