import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountFigure, personOf } from '@/modules/ledger/recordParts'
import { clerkApi } from '@/modules/writeOff/api'
import { scanTicket } from '@/modules/writeOff/scanTicket'
import { askModal } from '@/platform/modal'
import { confirmed } from '@/utils/server/failure'
import { writeOffClerkApi } from './api'
import { incomeRow } from './incomeRow'
import RecentHead from './RecentHead.vue'

async function clerk() {
  const clerk_code = await scanTicket()
  if (!clerk_code || !(await askModal({ content: '确认核销!' }))) return undefined
  await confirmed(clerkApi.writeOff.reply({ clerk_code }, { showLoading: true }), '核销成功')
  return 'changed'
}

export default defineLedger({
  title: '核销员',
  info: writeOffClerkApi.home,
  head: ({ user, accountList = [] }) => ({
    person:
      personOf(
        user,
        user?.level_name && `等级：${user.level_name}`,
        user?.store_name && `门店：${user.store_name}`,
      ) ?? false,
    buttons: [{ name: '扫码核销', run: clerk }],
    figures: accountList.map(accountFigure),
  }),
  panel: (home) => h(RecentHead, { home }),
  list: writeOffClerkApi.recent,
  unpaged: true,
  row: incomeRow,
})
