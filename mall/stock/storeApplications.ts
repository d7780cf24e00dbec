/*
 * Keeps the store applications in memory, one per user, and works out the state of each when it is
 * asked for. An entry holds the form, the time it came in and perhaps a reason for refusal; no
 * timer runs. The store itself is opened by the first question that comes after the waiting time,
 * and stays on the entry for later ones.
 */
import { ApplyStep } from '@/utils/api/records/recruitment'
import type { StoreApplication } from '@/utils/api/records/recruitment'
import { refuse, slice } from '../engine'
import type { Mall } from '../engine'
import { stores } from './stores'
import type { Store } from './stores'

interface Applied {
  form: StoreApplication
  at: number
  refusedFor?: string
  store?: Store
}

const reviewMs = 60_000

/** Who wants to open a store. The mall says yes after a minute, unless it has said no. */
export class StoreApplications {
  private readonly all = new Map<number, Applied>()

  constructor(private readonly mall: Mall) {}

  private open({ form }: Applied, ownerId: number): Store {
    const known = this.mall.of(stores)
    // Taken before the object is built, since the account may need it too: with id 57 and a mobile
    // that another store already has as its account, the new account is store57.
    const id = this.mall.nextId()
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
  }

  of(userId: number) {
    const applied = this.all.get(userId)
    if (!applied) return { step: ApplyStep.none }
    const { form, at, refusedFor } = applied
    // Looked at before the time, so a refusal still holds once the minute is over.
    if (refusedFor) return { step: ApplyStep.refused, form, refusedFor }
    if (this.mall.now() - at < reviewMs) return { step: ApplyStep.underReview }
    // Opens the store once: a second call must find it here, else the list would get another one.
    applied.store ??= this.open(applied, userId)
    return { step: ApplyStep.approved, store: applied.store }
  }

  apply(userId: number, form: StoreApplication) {
    const { step } = this.of(userId)
    if (step !== ApplyStep.none && step !== ApplyStep.refused) refuse('您已提交过申请')
    // A new entry replaces the refused one, so the old reason is gone and the minute starts again.
    this.all.set(userId, {
      form: { ...form, id: Number(form.id) || this.mall.nextId() },
      at: this.mall.now(),
    })
  }

  refuse(userId: number, refusedFor: string) {
    const applied = this.all.get(userId)
    if (applied) applied.refusedFor = refusedFor
  }
}

export const storeApplications = slice((mall) => new StoreApplications(mall))
