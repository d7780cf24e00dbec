import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountFigure, personOf } from '@/modules/records/recordParts'
import { clerkApi } from '@/modules/writeOff/api'
import { orInRecords } from '@/modules/writeOff/orInRecords'
import RecentHead from '@/modules/writeOff/RecentHead.vue'
import { scanTicket } from '@/modules/writeOff/scanTicket'
import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import { told } from '@/utils/values/told'
import { writeOffClerkApi } from './api'
import { incomeRow } from './incomeRow'

async function clerk() {
  const page = pageInFront()
  const clerk_code = await scanTicket()
  if (!clerk_code || page.isLeaving() || !(await askModal({ content: '确认核销!' }))) return undefined
  await orInRecords(clerkApi.writeOff({ clerk_code }, { showLoading: true, showDone: '核销成功' }))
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
  panel: ({ user, total_num, today_num }) =>
    h(RecentHead, {
      more: '/plugins3/WWriteOff/my_writeoff_list',
      figures: user && [told`核销总次数：${total_num}`, told`今日次数：${today_num}`],
    }),
  list: writeOffClerkApi.recent,
  unpaged: true,
  row: incomeRow,
})
