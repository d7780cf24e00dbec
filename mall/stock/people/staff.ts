import {
  dravikMerchant,
  kelmontStaff,
  storeAdmin,
  tovimarStaff,
  wageEarner,
  zentaroStaff,
} from '@/utils/session/backOffices'
import type { StoreAdmin } from '@/utils/session/backOffices'
import type { BackOffice } from '@/utils/session/backOffice'
import { answer, refuse } from '../../engine'
import type { Mall, Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { demoPeople } from './people'
import { staffedStore, stores } from '../shops/stores'

const loginNeeded = 406

/** Somebody who works in a back office. */
class Job<Staff> {
  constructor(
    private readonly office: BackOffice<Staff>,
    private readonly record: (mall: Mall, store?: number) => Staff,
  ) {}

  /** One for each office, which survives a restart of the demo mall: its login answers it. */
  get token() {
    return `demo-${this.office.session.token.key}`
  }

  /** The same for one of several stores that share an office. */
  tokenIn(store: number) {
    return `${this.token}-${store}`
  }

  /** Who calls: `const { id } = staff.store.caller(visit)`. Anybody else is asked to log in there. */
  caller(visit: Visit) {
    const token = visit.header(this.office.session.header)
    const store = Number(token.slice(this.token.length + 1)) || undefined
    if (token !== (store ? this.tokenIn(store) : this.token)) refuse('请先登录', loginNeeded)
    return this.record(visit.mall, store)
  }

  /** What their phone has stored. */
  storedSession(mall: Mall) {
    const { token, staff: record } = this.office.session
    return { [token.key]: this.token, [record.key]: JSON.stringify(this.record(mall)) }
  }

  answerRecord() {
    answer(this.office.session.load, (_, visit) => this.caller(visit))
  }
}

/** The shopper's own number: whoever tries the mall has only one to remember. */
const { mobile } = demoPeople.shopper

function adminOf(mall: Mall, storeId: number): StoreAdmin {
  const store = mall.of(stores).find(({ id }) => id === storeId) ?? refuse('门店不存在', loginNeeded)
  return {
    id: storeId,
    store_name: store.name,
    shop_mobile: store.account,
    logo_img: `/static/store/${storeId}.svg`,
    balance: priceText(store.balance),
    unsettled_amount: priceText(store.unsettled),
    is_show_platform_store_clerk: 1,
  }
}

/** Somebody of each back office. */
export const staff = {
  store: new Job(storeAdmin, (mall, store = staffedStore) => adminOf(mall, store)),
  dravik: new Job(dravikMerchant, (mall) => ({ ...adminOf(mall, 2), shop_mobile: mobile })),
  tovimar: new Job(tovimarStaff, () => ({ shop_mobile: mobile })),
  zentaro: new Job(zentaroStaff, () => ({
    id: 1,
    account: '沈知夏',
    username: 'zhixia',
    role: '门店管理员',
    role_id: 1,
    avatar: '/static/avatar/301.svg',
  })),
  kelmont: new Job(kelmontStaff, () => ({
    avatar_url: '/static/avatar/302.svg',
    user_name: '顾明远',
    mobile,
    group: 1,
    group_text: '课程顾问',
    branch_office_name: '杭州分公司',
    total_performance: '36800.00',
    total_commission: '2944.00',
    withdrawable_money: '1280.00',
    no_settlement: '664.00',
    commission_withdrawal: '1000.00',
  })),
  wages: new Job(wageEarner, () => ({ mobile })),
}

export type StaffRole = keyof typeof staff
