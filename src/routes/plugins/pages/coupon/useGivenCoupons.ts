import { computed, reactive, shallowRef } from 'vue'
import { toGoodsDetail, spendGivenCoupon } from '@/modules/coupons/whereToUse'
import { decodeText } from '@/platform/decodeText'
import { onPageShow } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import {
  CouponFromType,
  CouponGivingStatus,
  CouponType,
  type CouponShareLog,
} from '@/utils/api/records/coupon'
import { given } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { requireLogin } from '@/utils/session/session'
import { safeParseJSON } from '@/utils/values/data'
import { giftsOf, type FailedGift } from './api'

/** The ids in a link: "[12,13]" or "12". Chat apps may have encoded them once more. */
export function readShareIds(text: string): number[] {
  return [safeParseJSON<unknown>(decodeText(text)) ?? text]
    .flat()
    .map((id) => Number.parseInt(String(id)))
    .filter((id) => id > 0)
}

/** Why coupons weren't given, and how many for each reason. */
function reasonsOf(failures: readonly FailedGift[]) {
  const counts = new Map<string, number>()
  for (const { msg } of failures) counts.set(msg, (counts.get(msg) ?? 0) + 1)
  return [...counts].map(([msg, num]) => ({ msg, num }))
}

/** Several coupons that came by one link: taken together, and used. */
export function useGivenCoupons(shareIds: number[], form_type: number) {
  const root = useRootStore()
  const gifts = giftsOf(form_type)
  const query = { coupon_share_log_ids: shareIds }
  const offered = useLoad(() => given(gifts.offered(query)), { immediate: false })
  const logs = computed(() => offered.data?.list ?? [])

  /** What the visitor didn't get, once they have asked for all. It is told until they do something else. */
  const failures = shallowRef<FailedGift[]>()
  const takenCount = computed(() => (failures.value ? logs.value.length - failures.value.length : 0))

  const isVisitor = (id?: number | string) => Number(id) === root.userInfo?.user_id
  const isOwn = computed(() => isVisitor(offered.data?.userInfo?.id))
  const isTaken = computed(() => logs.value[0]?.giving_status === CouponGivingStatus.taken)
  const mayTake = computed(() => !isOwn.value && !isTaken.value && !takenCount.value)
  const rows = computed(() =>
    logs.value.map((log) => ({
      ...log,
      isError: failures.value ? failures.value.some(({ id }) => id === log.log_id) : isTaken.value,
    })),
  )

  let hasAskedForLogin = false
  onPageShow(() => {
    if (!shareIds.length) return
    const isAsking = !hasAskedForLogin && !requireLogin()
    hasAskedForLogin ||= isAsking
    if (isAsking) return
    failures.value = undefined
    void offered.load()
  })

  function use({ coupon, coupon_id, from_type, store_id, ...log }: CouponShareLog) {
    const owned = {
      coupon_id,
      from_type: from_type || CouponFromType.platform,
      store_id,
      user_coupon_id: log.get_user_coupon_id,
      appoint_type: coupon?.appoint_type,
    }
    const isExchange = Number(coupon?.type) === CouponType.exchange && isVisitor(log.receive_user_id)
    return isExchange ? toGoodsDetail(owned) : spendGivenCoupon(owned)
  }

  const { submit: obtainCoupon, busy } = useSubmit(async () => {
    if (mayTake.value) {
      failures.value = (await gifts.take(query)) ?? []
      return offered.load()
    }
    const log = logs.value.find(({ receive_user_id }) => isVisitor(receive_user_id)) ?? logs.value[0]
    return log && use(log)
  })

  return reactive({
    offered,
    rows,
    isOwn,
    mayTake,
    /** How taking them went: in words, and how many. */
    outcome: computed(() => {
      const taken = takenCount.value ? [{ msg: '领取成功', num: takenCount.value }] : []
      return failures.value && [...taken, ...reasonsOf(failures.value)]
    }),
    /** Whether each row tells what became of it. */
    showPrompt: computed(() => isTaken.value || failures.value !== undefined),
    busy,
    obtainCoupon,
  })
}
