/*
 * Holds what a store's staff can set: its profile, notices, profit rate and application for split
 * payments. Each store's settings are made on first use from the store itself and kept in a map by
 * its id. The caller's store decides which entry is read or changed, so no request names one.
 * Saving the profile also writes part of it back to the shared store, which keeps the two in step.
 */
import { storeProfitApi, type RoutingForm } from '@/routes/plugins2/Store/admin/api'
import { storeConfigApi, type StoreConfig } from '@/routes/plugins2/Store/storeConfig/api'
import { StoreStyle } from '@/utils/api/records/store'
import { answer, refuse, slice, type Mall, type Visit } from '../../../engine'
import { sample } from '../../../engine/samples'
import { districtIn } from '../../../stock/regions'
import { staff } from '../../../stock/people/staff'
import { openingHours, storeKinds, stores, type Store } from '../../../stock/shops/stores'

const asStaff = { staff: 'store' } as const
sample('/plugins2/Store/storeConfig/storeConfig', {}, asStaff)
sample('/plugins2/Store/admin/surrenderSetting', {}, asStaff)
sample('/plugins2/Store/admin/routingApply', {}, asStaff)

const storeAt = (mall: Mall, storeId: number) =>
  mall.of(stores).find(({ id }) => id === storeId) ?? refuse('门店不存在')

function firstConfig({ id, name, categoryId, address, latitude, longitude }: Store): StoreConfig {
  // The district is read out of the address text. If none is found, the region is null, and the
  // form has to cope with that.
  const district = districtIn(address)
  return {
    store_name: name,
    c_id: categoryId,
    shop_owner: '林小满',
    store_desc: '好好生活，慢慢挑选。店里的每一件都可以先看后买。',
    logo_img: `/static/store/${id}.svg`,
    store_background: '/static/banner/tea.svg',
    bannar_pic: [],
    license_img: ['/static/certificate/business.svg'],
    ...openingHours,
    region: district ? { ...district, detail: '' } : null,
    address,
    latitude,
    longitude,
    store_style: StoreStyle.tabs,
    is_show_cashier: 1,
    is_hide_phone: 0,
  }
}

/** What a store's staff have set. */
class Settings {
  config: StoreConfig
  hasNotices = true
  /** In per cent. */
  rate = 5
  routing?: RoutingForm

  /**
   * The profile is copied from the store once, at this point. Later changes made to the store
   * elsewhere don't reach it.
   */
  constructor(readonly store: Store) {
    this.config = firstConfig(store)
  }

  /**
   * Fields left out of the request keep their values. The five that the store also has are then
   * copied to it under its own names, with the category as a number. They are read from the merged
   * profile and not from the request, since a partial save would otherwise blank the missing ones.
   */
  save(changed: Partial<StoreConfig>) {
    this.config = { ...this.config, ...changed }
    const { store_name: name, c_id, address, latitude, longitude } = this.config
    Object.assign(this.store, { name, categoryId: Number(c_id), address, latitude, longitude })
  }
}

const settings = slice(() => new Map<number, Settings>())

/** Those of the store whose staff call. */
function own(visit: Visit) {
  const { id } = staff.store.caller(visit)
  const known = visit.of(settings)
  const found = known.get(id) ?? new Settings(storeAt(visit.mall, id))
  // Needed for the first call, so that what is changed on the returned object is still there on
  // the next.
  known.set(id, found)
  return found
}

answer(storeConfigApi.load, (_, visit) => ({ config: own(visit).config, categories: storeKinds }))
answer(storeConfigApi.save, (config, visit) => {
  own(visit).save(config)
  visit.msg = '保存成功'
  return null
})
answer(storeConfigApi.notices, (_, visit) => ({ is_message: own(visit).hasNotices ? 1 : 0 }))
answer(storeConfigApi.setNotices, ({ is_message }, visit) => {
  // Only the number 1 turns notices on; any other value turns them off.
  own(visit).hasNotices = is_message === 1
  return null
})

const lowest = 3
const highest = 20

answer(storeProfitApi.concession, (_, visit) => ({ rate: own(visit).rate, min: lowest, max: highest }))
answer(storeProfitApi.setConcession, ({ new_rate }, visit) => {
  const rate = Number(new_rate)
  // Both limits are allowed: 3 and 20 pass, 21 doesn't. The negation also refuses text that isn't
  // a number, which becomes NaN. The concession answer sends the same limits to the client.
  if (!(rate >= lowest && rate <= highest)) refuse('让利比例不在允许的范围内')
  own(visit).rate = rate
  return null
})

answer(storeProfitApi.routing, (_, visit) => ({
  routing_url: 'https://pay.example.com/merchant/apply',
  link_tips: '还没有分账账户的，请先打开链接申请',
  bank_account_tips: '请填写申请时绑定的银行卡账户',
  account_list: [
    { name: '对公账户', value: '1' },
    { name: '对私账户', value: '2' },
  ],
  apply: own(visit).routing,
}))
answer(storeProfitApi.applyRouting, (form, visit) => {
  // The form is kept whole and replaces an earlier one. The routing answer hands it back as apply,
  // which is undefined until a form has been sent.
  own(visit).routing = form
  visit.msg = '提交成功'
  return null
})
