import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { zentaroStaff, type ZentaroStaffInfo } from '@/utils/session/backOffices'
import { officePage } from '../officePage'
import { isAdministrator } from '../roles'
import { customerApi, type Customer } from './api'
import CustomerCard from './CustomerCard.vue'

/** Employees label only whom the clinic looks after. */
const canLabel = (staff: Partial<ZentaroStaffInfo>, { is_bind }: Customer) =>
  isAdministrator(staff) || Boolean(is_bind)

const customers = (is_bind?: number) =>
  ledgerList({
    list: customerApi.list,
    query: { is_bind },
    key: ({ id }) => id,
    filters: [{ kind: 'search', placeholder: '请输入客户姓名', query: (keyword) => ({ keyword }) }],
    row: (customer, _, staff: Partial<ZentaroStaffInfo>) =>
      h(CustomerCard, { customer, canEdit: is_bind === undefined && canLabel(staff, customer) }),
  })

export default officePage(
  defineLedger({
    title: '客户管理',
    info: () => zentaroStaff.session.load(),
    keepsFilters: true,
    tabs: [
      { name: '全部客户', own: customers() },
      { name: '绑定客户', own: customers(1) },
    ],
  }),
)
