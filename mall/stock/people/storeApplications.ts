/*
 * Turns the form of somebody who wants a store into a full store record and adds it to the mall's
 * shared list, where the store's back office looks it up by id.
 */
import type { StoreApplication } from '@/utils/api/records/recruitment'
import { slice } from '../../engine'
import { Applications } from './applications'
import { stores, type Store } from '../shops/stores'

/** Who wants to open a store. */
export const storeApplications = slice(
  (mall) =>
    new Applications((form: StoreApplication, ownerId) => {
      const known = mall.of(stores)
      // Drawn before the record is built, because a mobile that is already some store's account
      // gives way to `store${id}`.
      const id = mall.nextId()
      const store: Store = {
        id,
        name: form.store_name,
        categoryId: Number(form.c_id),
        address: form.address + form.detail_address,
        latitude: Number(form.latitude),
        longitude: Number(form.longitude),
        praise: 5,
        sold: 0,
        goods: [],
        account: known.some(({ account }) => account === form.shop_mobile) ? `store${id}` : form.shop_mobile,
        ownerId,
        balance: 0,
        unsettled: 0,
      }
      known.push(store)
      return store
    }, mall),
)
