import { defineLedger } from '@/modules/ledger/defineLedger'
import { invitationBonusApi } from '../api'
import { bindingRow } from './centreRow'

export default defineLedger({
  title: '绑定记录',
  list: invitationBonusApi.getBindAuditLog,
  limit: 10,
  row: bindingRow,
})
