import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { orInRecords } from '@/modules/writeOff/orInRecords'
import RecentHead from '@/modules/writeOff/RecentHead.vue'
import { scanTicket } from '@/modules/writeOff/scanTicket'
import { static_img_url } from '@/utils/mall/mall'
import { clerkApi } from './api'
import { clerkRow } from './clerkRow'

async function clerk() {
  const clerk_code = await scanTicket()
  if (!clerk_code) return undefined
  await orInRecords(clerkApi.clerk({ clerk_code }, { showLoading: true, showDone: '核销成功' }))
  return 'changed'
}

export default defineLedger({
  title: '核销中心',
  info: clerkApi.home,
  infoFirst: true,
  gate: ({ code, msg }) => (code === 0 ? undefined : { content: msg, showCancel: false }),
  head: ({ info }) => ({
    person: personOf(info),
    tiles: [{ name: '扫码核销', icon: static_img_url('addons/Clerk/scan.png'), run: clerk }],
  }),
  panel: () => h(RecentHead, { more: '/plugins/Clerk/detail' }),
  list: clerkApi.log,
  limit: 5,
  unpaged: true,
  row: (row) => clerkRow(row, false),
  reload: 'show',
})
