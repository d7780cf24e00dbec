/*
 * Carries a coupon from a shared link through its whole visit: it loads what the link names, lets
 * the visitor take it, leads to where it can be spent, and makes the link for passing it on. The
 * ids in `link` are shared by all requests and change on the way, through a scene or a receipt.
 * What the server last said is in `info`; together with `hasReceived` and `refusal` it decides
 * `state`, on which `obtain` and `share` depend. Loading starts when the page is shown, not on
 * setup.
 */
import { computed, reactive, ref } from 'vue'
import { onPageShow, useQuery, type ShareContent } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { CouponType, type SharedCoupon } from '@/utils/api/records/coupon'
import { failureText, given, isLoginMissing, recordOf, Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { useScene } from '@/utils/session/entry'
import { isLogin, loginModel, requireLogin } from '@/utils/session/session'
import { couponApi } from './api'
import type { CouponLanding } from './defineCouponLanding'
import { couponShare } from './giftLink'
import { spendSharedCoupon, toGoodsDetail } from './whereToUse'

/** A coupon that came by a link: shown, taken, used, and passed on. */
export function useSharedCoupon({ route, from_type, counter, tellsLapse }: CouponLanding) {
  const root = useRootStore()
  const query = useQuery({
    coupon_id: '',
    userCouponId: '',
    couponShareLogId: '',
    coupon_share_log_id: '',
    appoint_type: 0,
  })
  // Taken from the address once. Either spelling of the log will do, and '0' stands for a link
  // that is no gift.
  const link = reactive({
    couponId: query.coupon_id,
    logId: query.coupon_share_log_id || query.couponShareLogId || '0',
    /** The giver's copy, and from its receipt on the visitor's. */
    ownedId: query.userCouponId,
  })
  /** Somebody gives a copy of their own away. */
  const isGift = computed(() => Number(link.logId) !== 0)
  // For a coupon that is no gift, this alone tells that the visitor has taken it here.
  const hasReceived = ref(false)
  const refusal = ref('')

  const findScene = useScene()
  // The ids of a scene replace those of the address; without one they stay as they are.
  async function followScene() {
    const found = await findScene()
    if (found === 'no') return
    link.couponId = String(found.coupon_id)
    link.logId = String(found.coupon_share_log_id)
  }

  /** What the coupon's own page knows of a copy; without it the link's words have to do. */
  async function copyDetail({ from_type: from = from_type, store_id = '' }: SharedCoupon) {
    const asked = { coupon_id: link.couponId, from_type: from, store_id, user_coupon_id: link.ownedId }
    // A failure is logged and becomes `undefined`, so the coupon still shows with what the link's
    // own reply told.
    const data = await couponApi
      .detail(asked)
      .catch((failure: unknown) => void console.info('no details of the coupon', failure))
    // The details come either wrapped in `coupon_info` or bare.
    const detail = data?.coupon_info ?? data
    if (!detail) return {}
    return { ...detail, begin_at: detail.start_time, end_at: detail.end_time }
  }

  const info = useLoad(
    async () => {
      // Has to come first, since it may supply the id that the next line checks. An id that is
      // empty, 0 or no number is refused without a request.
      await followScene()
      if (!Number(link.couponId)) throw new Refusal({ code: 1, msg: '优惠券不存在', data: null })
      const { coupon_info } = await given(
        counter(query.appoint_type).info(
          { coupon_id: link.couponId, coupon_share_log_id: link.logId },
          { showLoading: true },
        ),
      )
      const isTaken = isGift.value ? Boolean(coupon_info.receive_user_id) : hasReceived.value
      // An id of 0 or none keeps the one known so far, such as the one that `receive` has just
      // stored.
      if (isTaken) link.ownedId = String(coupon_info.get_user_coupon_id || link.ownedId)
      // The copy's details are spread last and win over the coupon's, its period included.
      return isTaken && link.ownedId ? { ...coupon_info, ...(await copyDetail(coupon_info)) } : coupon_info
    },
    { immediate: false },
  )
  const coupon = computed<Partial<SharedCoupon>>(() => info.data ?? {})

  // A missing id becomes NaN, which equals nothing, so it doesn't match a visitor who isn't logged
  // in either.
  const isVisitor = (id: number | string | undefined) => Number(id) === root.userInfo?.user_id
  const isReceiver = computed(() => isVisitor(coupon.value.receive_user_id))
  const state = computed(() => {
    // A refusal gives way once the reload shows the visitor as the gift's receiver, as after a
    // reply that got lost.
    if (refusal.value && !(isGift.value && isReceiver.value)) return 'refused'
    if (!isGift.value || !coupon.value.receive_user_id) return hasReceived.value ? 'owned' : 'offered'
    // Taken by somebody else: where `tellsLapse` is set this still counts as owned, and `obtain`
    // asks `isOver` first.
    return isReceiver.value || tellsLapse ? 'owned' : 'refused'
  })
  /** The receiver's copy may be good though the link has done its work. */
  const isOver = computed(() => {
    const { is_lapse, is_lapse_by_latest_user_coupon } = coupon.value
    // With `is_lapse` 1 and `is_lapse_by_latest_user_coupon` 0, it is over for others but not for
    // the receiver.
    return Boolean(is_lapse) && !(isReceiver.value && !is_lapse_by_latest_user_coupon)
  })
  /** Whoever has put a copy up may send its link again until somebody takes it. */
  const isOpenGift = computed(
    () => isGift.value && isVisitor(coupon.value.user_id) && !coupon.value.receive_user_id,
  )
  const mayPassOn = computed(() => {
    const isOwned = state.value === 'owned'
    if (!tellsLapse) return isOwned
    const { is_giving, is_lapse, is_lapse_by_latest_user_coupon } = coupon.value
    // A missing `is_giving` permits it; just an explicit 0 forbids it.
    if (!isGift.value) return isOwned && is_giving !== 0
    if (isOpenGift.value) return !is_lapse && is_giving !== 0
    return isOwned && isReceiver.value && !is_lapse_by_latest_user_coupon
  })

  let hasAskedForLogin = false
  onPageShow(() => {
    // The first showing without a login asks for one and loads nothing. Any later showing loads,
    // logged in or not.
    if (isLogin() !== 'login' && !hasAskedForLogin) {
      hasAskedForLogin = true
      return loginModel()
    }
    // For a gift the reload tells anew who has it. Any other refusal stays, as it would be lost
    // otherwise.
    if (isGift.value) refusal.value = ''
    void info.load()
  })

  async function receive() {
    const { appoint_type, store_id, couponLink, from_type: from = from_type } = coupon.value
    try {
      const { user_coupon_id } = await recordOf(
        counter(appoint_type).receive(
          {
            coupon_id: link.couponId,
            receive_type: isGift.value ? 6 : 4,
            type: isGift.value ? 2 : 1,
            coupon_share_log_id: link.logId,
            from_type: from,
            store_id: store_id || couponLink?.[0] || '',
          },
          { showLoading: true },
        ),
      )
      // Both are set before the reload below, which reads them to fetch the copy's details.
      link.ownedId = String(user_coupon_id)
      hasReceived.value = true
    } catch (failure) {
      // A missing login or a broken connection is no refusal: the state stays as it was, and the
      // visitor can try again.
      if (failure instanceof Refusal && !isLoginMissing(failure)) refusal.value = failureText(failure) ?? ''
      // A reply that got lost may have been a yes.
      if (isGift.value) void info.load()
      throw failure
    }
    await info.load()
  }

  // Login comes first, then the lapse, then the taking. Both the owned and the refused go on to
  // the spending, so whoever came too late for a gift can still be led to a store.
  const { submit: obtain, busy } = useSubmit(async () => {
    if (!requireLogin()) return undefined
    if (tellsLapse && isOver.value) return toast('该优惠券已失效')
    if (state.value === 'offered') return receive()
    const { appoint_type, store_id, type, couponLink } = coupon.value
    const owned = {
      coupon_id: link.couponId,
      from_type,
      store_id,
      user_coupon_id: link.ownedId,
      appoint_type,
      couponLink,
    }
    // The receiver of an exchange goes to the goods directly.
    const isExchange = type === CouponType.exchange && isReceiver.value
    return isExchange ? toGoodsDetail(owned) : spendSharedCoupon(owned)
  })

  /** Puts the visitor's copy up for whoever opens the link first; any other coupon is shared as such. */
  async function share(forMenu = false): Promise<ShareContent> {
    const { couponId: coupon_id, ownedId: userCouponId } = link
    const { appoint_type } = coupon.value
    const shared = { route, coupon_id, appoint_type }
    // Comes before the check for `owned`, so the existing log is sent again instead of a new one
    // being made.
    if (isOpenGift.value) return couponShare({ ...shared, userCouponId, couponShareLogId: link.logId })
    // With `forMenu` nothing is put up: the link goes out without a copy and with log 0.
    if (state.value !== 'owned' || forMenu) return couponShare(shared)
    // If this is refused, the error goes to the caller and no link arises.
    const { coupon_share_log_id: couponShareLogId } = await recordOf(
      counter(appoint_type).give({ coupon_id, user_coupon_id: userCouponId }, { showLoading: true }),
    )
    return couponShare({ ...shared, userCouponId, couponShareLogId })
  }

  // Being reactive, it hands out the refs unwrapped. The words for `refusal` fall back to 已被领取
  // where a gift was gone before the visitor tried.
  return reactive({
    info,
    state,
    refusal: computed(() => refusal.value || '该优惠券已被领取'),
    isOver,
    mayPassOn,
    busy,
    obtain,
    share,
  })
}
