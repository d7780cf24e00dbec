import { defineComponent, h, ref, shallowRef } from 'vue'
import CodePicture from '@/components/CodePicture.vue'
import krPaymentPopup from '@/modules/cashier/krPaymentPopup.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { showNotice } from '@/modules/notice/showNotice'
import { askModal } from '@/platform/modal'
import { formatAddress, pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { electronCouponApi, ElectronCouponStatus } from './api'
import type { ActivationBill, ElectronCouponRow } from './api'
import { couponRecord } from './couponRecord'
import type { CouponActions } from './couponRecord'

const { received, activated, redeemed, expired } = ElectronCouponStatus

/** The cashier in which the activation of coupons is paid; `pay` answers once it has closed. */
function useActivationCashier() {
  const show = ref(false)
  const bill = shallowRef<ActivationBill>()
  let finish = (_outcome?: 'changed') => {}

  function pay(due: ActivationBill) {
    bill.value = due
    show.value = true
    return new Promise<'changed' | undefined>((resolve) => (finish = resolve))
  }
  const popup = () =>
    h(krPaymentPopup, {
      show: show.value,
      payParams: bill.value?.trade,
      total_pay_money: bill.value?.pay_money,
      noNav: true,
      onColse: () => (show.value = false),
      onClosePop: () => finish(),
      onSubmitPay: () => finish('changed'),
    })
  return { pay, popup }
}

async function qrcodeCreate({ id }: ElectronCouponRow) {
  const page = pageInFront()
  const { code } = await electronCouponApi.code({ id })
  if (page.isLeaving()) return undefined
  await askModal({
    title: '核销码',
    content: () => h(CodePicture, { code }),
    confirmText: '关闭',
    showCancel: false,
  })
  // It may have been scanned meanwhile.
  return 'changed'
}

export default defineComponent(() => {
  const { pay, popup } = useActivationCashier()
  const actions: CouponActions = {
    async toActive({ id }) {
      const bill = await electronCouponApi.activate({ id })
      if (bill) return pay(bill)
      toast('激活成功')
      return 'changed'
    },
    qrcodeCreate,
    showRules: ({ e_coupon }) => showNotice({ title: '使用规则', html: e_coupon.rule || '暂无规则说明' }),
    giving: ({ id }) =>
      formatAddress({ route: '/plugins2/ElectronCoupon/gift', query: { id, status: activated } }),
  }

  const page = defineLedger({
    title: (_, { customize_name }) => customize_name || '电子券',
    panel: popup,
    tabs: [
      { name: '待激活', query: { status: received } },
      { name: '已激活', query: { status: activated } },
      { name: '已兑换', query: { status: redeemed } },
      { name: '已过期', query: { status: expired } },
    ],
    list: electronCouponApi.list,
    key: ({ id }) => id,
    row: (coupon, data) => couponRecord(coupon, data, actions),
  })
  return () => h(page)
})
