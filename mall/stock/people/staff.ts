import {
  dravikMerchant,
  kelmontStaff,
  storeAdmin,
  tovimarStaff,
  wageEarner,
  zentaroStaff,
  type KelmontStaff,
  type StoreAdmin,
} from '@/utils/session/backOffices'
import { OrderStatus } from '@/utils/api/records/order'
import type { BackOffice } from '@/utils/session/backOffice'
import { answer, refuse, type Mall, type Visit } from '../../engine'
import { priceText, readCents } from '../../engine/format'
import { sellerPayouts } from '../courses/sellerPayouts'
import { orders } from '../orders/orders'
import { refunds } from '../orders/refunds'
import { demoPeople } from './people'
import { staffedStore, stores } from '../shops/stores'
import { placeOfStaff, staffMember } from '../clinic/team'
import { clinicTeam } from '../outpatient/team'

const loginNeeded = 406

/** Who works in a back office: several people, or stores, have a number there and a token each. */
class Office<Staff, Known extends Staff> {
  constructor(
    private readonly office: BackOffice<Staff>,
    /** Who has this number, in the store that they have chosen; somebody, where none is named. */
    private readonly record: (mall: Mall, who?: number, workplace?: number) => Known,
    /** What the office itself is told, where the mall knows more. */
    private readonly told: (known: Known) => Staff = (known) => known,
  ) {}

  /** The office's login answers it; it survives a restart of the demo mall. */
  tokenOf(who?: number) {
    return ['demo', this.office.session.token.key, who].filter(Boolean).join('-')
  }

  /** Who calls: `const { id } = staff.store.caller(visit)`. Anybody else is asked to log in there. */
  caller(visit: Visit) {
    const token = visit.header(this.office.session.header)
    const who = Number(token.slice(this.tokenOf().length + 1)) || undefined
    if (token !== this.tokenOf(who)) refuse('请先登录', loginNeeded)
    const { workplace } = this.office.session
    return this.record(visit.mall, who, workplace ? Number(visit.header(workplace)) : undefined)
  }

  /** What their phone has stored. */
  storedSession(mall: Mall, who?: number) {
    const { token, staff: record } = this.office.session
    return { [token.key]: this.tokenOf(who), [record.key]: JSON.stringify(this.told(this.record(mall, who))) }
  }

  answerRecord() {
    answer(this.office.session.load, (_, visit) => this.told(this.caller(visit)))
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
    unsettled_amount: priceText(store.unsettled + mall.of(refunds).unsettledOf(storeId)),
    is_show_platform_store_clerk: 1,
  }
}

/** How many paid orders a store has to hand over. */
function waitingIn(mall: Mall, storeId: number) {
  const book = mall.of(orders)
  const paid = book.ofStore(storeId).filter((order) => book.statusOf(order) === OrderStatus.paid)
  const take_num = paid.filter(({ isPickup }) => isPickup).length
  return { take_num, pay_num: paid.length - take_num }
}

/** Colleagues by what they do; who is named by no number is the first of them. */
const colleagues =
  <Person>(first: number, people: Record<number, Person>) =>
  (_: Mall, who = first) =>
    people[who] ?? refuse('请先登录', loginNeeded)

const earned = {
  branch_office_name: '杭州分公司',
  total_performance: '36800.00',
  total_commission: '2944.00',
  withdrawable_money: '1280.00',
  no_settlement: '664.00',
  commission_withdrawal: '1000.00',
}
/** By `group`. */
export const courseSellers: Record<number, KelmontStaff> = {
  2: { ...earned, group: 2, group_text: '分公司', user_name: '杭州分公司', mobile: '13800000032' },
  3: {
    ...earned,
    group: 3,
    group_text: '课程顾问',
    user_name: '顾明远',
    avatar_url: '/static/avatar/302.svg',
    mobile,
  },
  4: { ...earned, group: 4, group_text: '讲师', user_name: '许文清', mobile: '13800000034' },
  5: { ...earned, group: 5, group_text: '协办人', user_name: '方以宁', mobile: '13800000035' },
}

function courseSeller(mall: Mall, who?: number) {
  const seller = colleagues(3, courseSellers)(mall, who)
  const left = readCents(earned.withdrawable_money) - mall.of(sellerPayouts).waiting(seller.group)
  return { ...seller, withdrawable_money: priceText(left) }
}

/** The back offices of the mall. */
export const staff = {
  store: new Office(storeAdmin, (mall, store = staffedStore) => adminOf(mall, store)),
  dravik: new Office(dravikMerchant, (mall, store = staffedStore) => ({
    ...adminOf(mall, store),
    ...waitingIn(mall, store),
  })),
  tovimar: new Office(tovimarStaff, (_, who = 1, workplace) => staffMember(who, workplace), placeOfStaff),
  zentaro: new Office(zentaroStaff, (mall, who = 1) => mall.of(clinicTeam).record(who)),
  kelmont: new Office(kelmontStaff, courseSeller),
  wages: new Office(wageEarner, () => ({ mobile })),
}

type OfficeName = keyof typeof staff
/** Somebody of an office, or who has a number there: 'tovimar-3' hands out the clinic's medicine. */
export type StaffRole = OfficeName | `${OfficeName}-${number}`

export function staffSession(role: StaffRole, mall: Mall) {
  const [office, who] = role.split('-')
  return staff[office as OfficeName].storedSession(mall, Number(who) || undefined)
}
