import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { pemroseApi } from '../api'
import { bodyReport } from '../bodyReport'
import { dateFilter } from '../dateFilter'
import { managerBar } from './managerBar'

export default defineLedger({
  title: '店长管理',
  info: pemroseApi.managedStore,
  infoFirst: true,
  gate: ({ code, msg }) => (code === 0 ? undefined : { notice: msg }),
  panel: ({ id }) => (id ? managerBar(id) : undefined),
  tabs: ({ id }) => [{ query: { store_id: id } }],
  list: pemroseApi.storeReports,
  limit: 5,
  query: { keyword: '', mobile: '', start_date: '', end_date: '' },
  filters: [
    { kind: 'search', placeholder: '用户ID/昵称', query: (keyword) => ({ keyword }) },
    { kind: 'search', placeholder: '手机号', query: (mobile) => ({ mobile }) },
    dateFilter,
  ],
  row: (report) => ({
    person: personOf({ ...report.user, user_id: report.user_id }, `手机号：${report.user?.mobile ?? ''}`),
    time: report.created_at,
    ...bodyReport(report, report.bodyShapeText),
  }),
})
