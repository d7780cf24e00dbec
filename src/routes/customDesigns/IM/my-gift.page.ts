import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { giftApi, GiftLogType } from './giftApi'
import GiftRow from './GiftRow.vue'

const gifts = (type: GiftLogType) =>
  ledgerList({
    list: giftApi.getGiftLog,
    query: { type },
    emptyText: '暂无礼物记录',
    row: (gift) => h(GiftRow, { gift, type }),
  })

export default defineLedger({
  title: '我的礼物',
  tabs: [
    { name: '收礼', own: gifts(GiftLogType.received) },
    { name: '送礼', own: gifts(GiftLogType.sent) },
  ],
})
