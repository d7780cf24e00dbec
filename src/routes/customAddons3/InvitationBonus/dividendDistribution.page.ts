/*
 * Shows a member's bonus with its rules, and two tabs of what went in and what came out. Both tabs
 * ask the same call and differ in the `type` they send. What came in is drawn by a component that
 * also gets the mall's settings; what went out is a plain record.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { showNotice } from '@/modules/notice/showNotice'
import { handleTime } from '@/utils/values/dates'
import { BonusLogType, invitationBonusApi, type InvitationUserData } from './api'
import IntoItem from './IntoItem.vue'
import { assetName } from './memberAssets'

const movedIn = ledgerList({
  list: invitationBonusApi.getBonusLog,
  query: { type: BonusLogType.in },
  limit: 20,
  key: ({ id }) => id,
  row: (item, _, { config }: Partial<InvitationUserData>) => h(IntoItem, { item, config }),
})

const movedOut = ledgerList({
  list: invitationBonusApi.getBonusLog,
  query: { type: BonusLogType.out },
  limit: 20,
  // The minus is set here as text: 40.50 reads -40.50, and a missing amount reads -0.
  row: ({ created_at, trans_out_price }) => ({
    title: handleTime(created_at),
    amount: { text: `-${trans_out_price || 0}` },
  }),
})

export default defineLedger({
  title: (info) => assetName(info, 'bonus_name'),
  info: invitationBonusApi.getUserInfo,
  head: (info) => ({
    person: false,
    figures: [
      { title: '累计收益', value: info.total_bonus || 0 },
      { title: `当前${assetName(info, 'bonus_name')}`, value: info.bonus_price || 0 },
    ],
    lines: [
      info.config && {
        name: '规则说明',
        icon: 'question-o',
        // Without a rule the notice opens with no text.
        run: () => showNotice({ title: '规则说明', html: info.config?.rule ?? '', button: '我已了解' }),
      },
    ],
  }),
  tabs: [
    { name: '转入记录', own: movedIn },
    { name: '转出记录', own: movedOut },
  ],
})
