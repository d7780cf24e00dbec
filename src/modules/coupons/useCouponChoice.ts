import { computed, ref } from 'vue'
import { onReturn } from '@/platform/pages'
import type { PageList } from '@/utils/api/records/page'
import type { UserCouponRecord } from '@/utils/api/records/coupon'
import type { PageRequest } from '@/utils/server/pagedReply'
import { usePagedList } from '@/utils/server/usePagedList'

interface CouponChoice<Data> {
  load(page: PageRequest): Promise<Data>
  /** Shown, but not to be chosen. */
  isClosed?(copy: UserCouponRecord, data: Data): boolean
  /** The copy that is chosen from the start. */
  selectId?: number
  onData?(data: Data): void
}

/** One's own coupons to choose from, for `giftList`. The choice holds for the copies, wherever a reload puts them. */
export function useCouponChoice<Data extends PageList<UserCouponRecord>>({
  load,
  isClosed = () => false,
  selectId = 0,
  onData,
}: CouponChoice<Data>) {
  const ids = ref([selectId])
  const list = usePagedList<UserCouponRecord, Data>({
    load,
    start: 'show',
    limit: 100,
    key: ({ id }) => id,
    rows: (data) =>
      data.list?.map((copy) => {
        const disabled = isClosed(copy, data)
        return { ...copy, disabled, checked: !disabled && ids.value.includes(copy.id) }
      }),
    onData,
  })

  // Whoever was sent a link in another app may have taken some meanwhile.
  onReturn(() => void list.restart())

  /** Told by `giftList`: the places of all that are chosen. */
  function change(indexes: number[]) {
    const further = ids.value.filter((id) => list.rows.every((copy) => copy.id !== id))
    ids.value = [...further, ...list.rows.filter((_, index) => indexes.includes(index)).map(({ id }) => id)]
  }

  /** Waits for what is done with the chosen ones. Where no yes comes back, the list tells what is left. */
  async function settle<Reply>(call: Promise<Reply>) {
    try {
      return await call
    } catch (failure) {
      void list.restart()
      throw failure
    }
  }

  const chosen = computed(() => list.rows.filter(({ id, disabled }) => !disabled && ids.value.includes(id)))
  return { list, chosen, change, settle }
}
