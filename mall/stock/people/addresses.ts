import { emptyAddress } from '@/modules/account/addresses'
import type { AddressRecord } from '@/utils/api/records/account'
import { $form } from '@/utils/values/form'
import { refuse, slice, type Mall } from '../../engine'
import { demoPeople } from './people'
import { districtIn } from '../regions'

type AddressForm = Partial<AddressRecord>
type Receiver = Omit<AddressRecord, 'id' | 'is_default' | `${string}_id`>

/** As an order tells of it: without the ids of its region. */
export const receiverOf = (address: Receiver): Receiver => ({
  name: address.name,
  mobile: address.mobile,
  province: address.province,
  city: address.city,
  district: address.district,
  town: address.town,
  community: address.community,
  detail: address.detail,
  latitude: address.latitude,
  longitude: address.longitude,
})

/** As its price tells of it: another one may be chosen. */
export type OrderAddress = Receiver & Pick<AddressRecord, 'id'>
const forOrder = (address: AddressRecord): OrderAddress => ({ id: address.id, ...receiverOf(address) })

/** Everybody's delivery addresses; one of each book is the default. */
export class AddressBook {
  private readonly books = new Map<number, AddressRecord[]>()

  constructor(private readonly mall: Mall) {}

  /** The default first, then the newest. */
  records(userId: number): readonly AddressRecord[] {
    const book = this.books.get(userId) ?? []
    return [...book].sort((a, b) => b.is_default - a.is_default || b.id - a.id)
  }

  record(userId: number, id: number) {
    return this.records(userId).find((address) => address.id === id) ?? refuse('地址不存在')
  }

  of(userId: number) {
    return this.records(userId).map(forOrder)
  }

  find(userId: number, id: number) {
    return forOrder(this.record(userId, id))
  }

  save(userId: number, { id, ...form }: AddressForm) {
    if (!form.name?.trim()) refuse('请输入收货人姓名')
    if (!$form._isMobile(form.mobile)) refuse('请输入正确的手机号码')
    if (!form.district_id) refuse('请选择城市')
    if (!form.detail?.trim()) refuse('请输入详细的收货地址')
    const known = id ? this.record(userId, id) : emptyAddress()
    const others = this.records(userId).filter((address) => address.id !== known.id)
    const isDefault = form.is_default === 1 || !others.some((address) => address.is_default)
    const saved = { ...known, ...form, id: known.id || this.mall.nextId(), is_default: isDefault ? 1 : 0 }
    this.books.set(userId, [
      ...others.map((address) => (isDefault ? { ...address, is_default: 0 } : address)),
      saved,
    ])
    return saved
  }

  remove(userId: number, id: number) {
    const gone = this.record(userId, id)
    const [next, ...others] = this.records(userId).filter((address) => address !== gone)
    this.books.set(userId, next ? [{ ...next, is_default: 1 }, ...others] : [])
  }
}

const seeded = [
  {
    name: '林小满',
    mobile: '13800000001',
    place: '江苏省南京市秦淮区',
    detail: '贡院街 152 号听雨楼 3 层',
  },
  {
    name: '林建国',
    mobile: '13800000011',
    place: '江苏省苏州市姑苏区',
    detail: '平江路 88 号桂香里 3 幢 201 室',
  },
  {
    name: '林小满',
    mobile: '13800000001',
    place: '浙江省杭州市余杭区',
    detail: '文一西路 969 号 6 号楼前台',
  },
  {
    name: '林小满',
    mobile: '13800000001',
    place: '浙江省杭州市西湖区',
    detail: '文三路 478 号青禾公寓 2 幢 1203 室',
  },
]

export const addresses = slice((mall) => {
  const books = new AddressBook(mall)
  for (const { place, ...fields } of seeded) {
    books.save(demoPeople.shopper.user_id, { ...fields, ...districtIn(place), is_default: 1 })
  }
  return books
})
