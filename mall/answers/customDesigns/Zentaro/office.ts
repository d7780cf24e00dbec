/*
 * Runs the clinic's back office: login, choice of clinic, settings, staff, money, goods and sales
 * figures. It also exports caller, on which the other staff handlers rely to learn who is calling
 * and for which clinic. A worker's clinicId is the shared state that steers the rest: change sets
 * it, and configuration, staff lists, till and statistics follow it. Handlers reserved for role 1
 * go through administrator, directly or by way of configOf.
 */
import {
  clinicConfigApi,
  clinicFinanceApi,
  clinicGoodsApi,
  clinicLoginApi,
  clinicOfficeApi,
  clinicStaffApi,
  type ClinicConfig,
} from '@/routes/customDesigns/Zentaro/Store/api'
import { clinicStatisticsApi } from '@/routes/plugins3/Zentaro/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../../engine'
import { dayMs, dayText, priceText, readCents } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { checkPayPassword } from '../../../stock/money/payPassword'
import { leastCents } from '../../../stock/money/withdrawals'
import { clinicById } from '../../../stock/outpatient/clinics'
import { clinicOrders } from '../../../stock/outpatient/clinicOrders'
import { clinicRoles, clinicTeam } from '../../../stock/outpatient/team'
import { people } from '../../../stock/people/people'
import { staff } from '../../../stock/people/staff'
import { districtIn, regions, townsOf } from '../../../stock/regions'
import { setting } from '../../withdrawals'

const office = '/customDesigns/Zentaro/Store'
const asStaff = { staff: 'zentaro' } as const
sample(`${office}/login`)
sample(`${office}/index`, {}, { ...asStaff, title: '门诊管理后台' })
sample(`${office}/index`, {}, { staff: 'zentaro-2' })
sample(`${office}/overview`, {}, { ...asStaff, openedBy: 'links from before its content moved' })
for (const page of ['setting', 'storeConfig/storeConfig', 'person/list', 'person/edit', 'assets/edit'])
  sample(`${office}/${page}`, {}, asStaff)
sample(`${office}/person/edit`, { id: 2 }, asStaff)
sample(`${office}/goods/list`, {}, asStaff)
sample('/plugins3/Zentaro/overview', {}, asStaff)

/** Who calls, in the clinic for which they work now. */
export const caller = (visit: Visit) => visit.of(clinicTeam).find(staff.zentaro.caller(visit).id)

/**
 * Returns the worker as well as checking the role, so callers can take clinicId from the result in
 * one step.
 */
function administrator(visit: Visit) {
  const found = caller(visit)
  return found.role === 1 ? found : refuse('仅门店管理员可以操作')
}

// --- the session ---

answer(clinicLoginApi.login, ({ username, password }, visit) => {
  const team = visit.of(clinicTeam)
  const found = team.logIn(username, password)
  // Login hands out two tokens: one for the staff session and one for the member account linked to
  // the worker.
  return {
    access_zentaro_store_token: staff.zentaro.tokenOf(found.id),
    access_token: visit.of(people).logIn(team.memberOf(found)),
  }
})

/** What each clinic has earned, in cents. */
const tills = slice(() => new Map([[1, { balance: 268_050, unsettled: 0 }]]))
/**
 * A clinic without an entry gets a fresh object on each call that is never stored in the map. Its
 * balance is 0, so a withdrawal above 0 is refused before it could be taken from this throwaway
 * object.
 */
const tillOf = (clinicId: number, visit: Visit) =>
  visit.of(tills).get(clinicId) ?? { balance: 0, unsettled: 36_800 }

answer(clinicOfficeApi.home, (_, visit) => {
  const { clinics, clinicId, role } = caller(visit)
  const { balance, unsettled } = tillOf(clinicId, visit)
  // Only role 1 sees the money. The till counts cents, so 36_800 unsettled is sent as the number
  // 368, while the balance goes out as priceText formats it.
  return {
    ...(role === 1 && { info: { balance: priceText(balance), unsettled_amount: unsettled / 100 } }),
    storeList: clinics.map((type) => ({ type, name: clinicById(visit.mall, type).store_name })),
    currentType: clinicId,
  }
})
answer(clinicOfficeApi.change, ({ type }, visit) => {
  const worker = caller(visit)
  // The check must come before the assignment, since later calls trust clinicId without looking at
  // clinics again.
  if (!worker.clinics.includes(type)) refuse('您不在该门诊工作')
  worker.clinicId = type
  return null
})
answer(clinicOfficeApi.saveAvatar, ({ avatar }, visit) => {
  caller(visit).avatar = avatar
  return null
})

// --- what a clinic says of itself ---

function firstConfig(mall: Mall, clinicId: number): Partial<ClinicConfig> {
  // The starting configuration is the clinic's record without its id, plus fixed fields. If no
  // district is found in the address, region is null.
  const { id: _, ...clinic } = clinicById(mall, clinicId)
  const district = districtIn(clinic.address)
  return {
    ...clinic,
    shop_owner: '周启航',
    region: district ? { ...district, detail: '' } : null,
    is_reserve: 1,
    license_img: ['/static/certificate/business.svg'],
  }
}
/**
 * Holds only configurations that have been saved; until then firstConfig builds one anew for each
 * call.
 */
const configs = slice(() => new Map<number, Partial<ClinicConfig>>())

/**
 * Includes the role check, so load needs none of its own.
 */
function configOf(visit: Visit) {
  const { clinicId } = administrator(visit)
  return visit.of(configs).get(clinicId) ?? firstConfig(visit.mall, clinicId)
}
answer(clinicConfigApi.load, (_, visit) => configOf(visit))
answer(clinicConfigApi.save, (changed, visit) => {
  const { clinicId } = administrator(visit)
  // Changes are laid over the current configuration, so a field that was not sent keeps its value.
  const config = { ...configOf(visit), ...changed }
  visit.of(configs).set(clinicId, config)
  const { store_name, logo_img, shop_mobile, address, latitude, longitude } = config
  const { business_time_start, business_time_end } = config
  // These fields are also copied into the clinic's own record, because other handlers read it
  // through clinicById. Without this the clinic list on the home page would keep the old name
  // after a save.
  Object.assign(clinicById(visit.mall, clinicId), {
    store_name,
    logo_img,
    shop_mobile,
    address,
    latitude,
    longitude,
    business_time_start,
    business_time_end,
  })
  visit.msg = '保存成功'
  return null
})
answer(clinicConfigApi.regions, (_, visit) => {
  caller(visit)
  return Object.fromEntries(regions.map((region) => [region.id, region]))
})
answer(clinicConfigApi.towns, ({ district_id }, visit) => {
  caller(visit)
  return { list: townsOf(district_id) }
})

// --- who works there ---

answer(clinicStaffApi.list, ({ keyword = '', ...page }, visit) => {
  const { clinicId } = administrator(visit)
  const team = visit.of(clinicTeam)
  // A worker is listed when the administrator's current clinic is among their clinics, even if
  // they work in another at the moment.
  const found = team.all.filter(({ clinics, name }) => clinics.includes(clinicId) && name.includes(keyword))
  return paged(
    found.map(({ id }) => team.record(id)),
    page,
  )
})
answer(clinicStaffApi.detail, ({ id }, visit) => {
  administrator(visit)
  return visit.of(clinicTeam).record(id)
})
answer(clinicStaffApi.roles, () => clinicRoles)
answer(clinicStaffApi.save, (typed, visit) => {
  // The administrator check runs while the arguments are worked out, so save is not reached when
  // it refuses.
  visit.of(clinicTeam).save(typed, administrator(visit).clinicId)
  visit.msg = '保存成功'
  return null
})

// --- money, goods and figures ---

answer(clinicFinanceApi.setting, (_, visit) => {
  // Starts from the general balance settings, then puts in the clinic's till and keeps two of the
  // payout types.
  const usual = setting('balance', visit)
  return {
    ...usual,
    balance: priceText(tillOf(administrator(visit).clinicId, visit).balance),
    balance_cash_type: usual.balance_cash_type.filter(({ type }) => ['bank', 'alipay'].includes(type)),
  }
})
answer(clinicFinanceApi.withdraw, ({ price, transaction_password }, visit) => {
  const till = tillOf(administrator(visit).clinicId, visit)
  checkPayPassword(transaction_password, visit)
  const amount = readCents(price)
  // Written as a negated comparison so that NaN is refused too: NaN >= leastCents is false,
  // whereas a test for amount < leastCents would let it through.
  if (!(amount >= leastCents)) refuse(`最少提现${priceText(leastCents)}元`)
  if (amount > till.balance) refuse('可提现金额不足')
  // Changes the object held in the map, so the next call sees the lower balance. Both limits have
  // to be checked before this step.
  till.balance -= amount
  visit.msg = '提现申请已提交'
  return null
})

answer(clinicGoodsApi.list, ({ keyword = '', ...page }, visit) => {
  caller(visit)
  const found = visit
    .of(catalogue)
    .all.filter(({ source, name }) => source === 'Zentaro' && name.includes(keyword))
  // Stock is the sum over the skus, and an item without skus gets 0 and an empty picture. The
  // first item found carries no sales_num.
  return paged(
    found.map(({ id, name, price, sold, skus }, index) => ({
      id,
      goods_name: name,
      cover_pic: skus[0]?.picture ?? '',
      price: priceText(price),
      stock: skus.reduce((sum, { stock }) => sum + stock, 0),
      ...(index > 0 && { sales_num: sold }),
    })),
    page,
  )
})

answer(clinicStatisticsApi.days, ({ start_time, end_time }, visit) => {
  const { clinicId } = administrator(visit)
  // Unpaid orders are dropped here, so paidAt is set wherever figures reads it.
  const sold = visit
    .of(clinicOrders)
    .ofClinic(clinicId)
    .filter(({ paidAt }) => paidAt)
  // Both ends of the range count. Days are compared as text, which gives the right order for the
  // form YYYY-MM-DD. A customer counts once per range, so user_num in sums can be lower than the
  // daily numbers added up.
  const figures = (from: string, to: string) => {
    const found = sold.filter(({ paidAt }) => dayText(paidAt) >= from && dayText(paidAt) <= to)
    return {
      order_num: found.length,
      order_money: priceText(found.reduce((sum, { price }) => sum + price.total, 0)),
      user_num: new Set(found.map(({ userId }) => userId)).size,
    }
  }
  // The 1 counts the first day itself: 2027-01-01 to 2027-01-03 is 2 days apart and gives 3 rows.
  // An end before the start gives an empty list.
  const days = Math.round((Date.parse(end_time) - Date.parse(start_time)) / dayMs) + 1
  return {
    sums: figures(start_time, end_time),
    list: Array.from({ length: Math.max(0, days) }, (_, ago) => {
      // Goes back from the last day, so the newest comes first. Date-only text is parsed as UTC
      // and toISOString writes UTC, so the local time zone cannot shift the day.
      const date = new Date(Date.parse(end_time) - ago * dayMs).toISOString().slice(0, 10)
      return { date, ...figures(date, date) }
    }),
  }
})
