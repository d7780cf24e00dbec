/*
 * Lists the movements of the manager's funds, with rows laid out by the shared `balanceChange`.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { balanceChange } from '@/modules/records/recordParts'
import { areaManagementApi } from './api'

export default defineLedger({ title: '资金明细', list: areaManagementApi.funds, row: balanceChange })
