import { h } from 'vue'
import CodePicture from '@/components/CodePicture.vue'
import { useTrade } from '@/modules/cashier/useTrade'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { showNotice } from '@/modules/notice/showNotice'
import { askModal } from '@/platform/modal'
import { formatAddress, pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import type { QueryOf } from '@/utils/server/contract'
import { electronCouponApi, ElectronCouponStatus, type ElectronCouponRow } from './api'
import { couponRecord, type CouponActions } from './couponRecord'

const { received, activated, redeemed, expired } = ElectronCouponStatus

/** Activates all that waits of a holding, once that is paid. */
function useActivation() {
  const { pay } = useTrade(
    async ({ id }: Pick<ElectronCouponRow, 'id' | 'receive_amount'>) => ({
      bill: await electronCouponApi.activate({ id }),
    }),
    {
      tradeOf: ({ bill }) => bill?.trade,
      isFree: ({ bill }) => !bill?.trade,
      payment: ({ bill }) => ({ total: bill?.pay_money }),
    },
  )
  return async ({ id, receive_amount }: ElectronCouponRow) => {
    const done = await pay({ id, receive_amount })
    if (!done) return undefined
    if (!done.trade) toast('激活成功')
    return 'changed'
  }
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

const actions: Omit<CouponActions, 'toActive'> = {
  qrcodeCreate,
  showRules: ({ e_coupon }) => showNotice({ title: '使用规则', html: e_coupon?.rule || '暂无规则说明' }),
  giving: ({ id }) =>
    formatAddress({ route: '/plugins2/ElectronCoupon/gift', query: { id, status: activated } }),
}

/** With the list that was asked for: which one it is, the reply doesn't say. */
const couponsOf = async (query: QueryOf<typeof electronCouponApi.list>) => ({
  ...(await electronCouponApi.list(query)),
  status: query.status,
})

export default withQuery({}, () => {
  const toActive = useActivation()
  return defineLedger({
    title: (_, { customize_name }) => customize_name || '电子券',
    tabs: [
      { name: '待激活', query: { status: received } },
      { name: '已激活', query: { status: activated } },
      { name: '已兑换', query: { status: redeemed } },
      { name: '已过期', query: { status: expired } },
    ],
    list: couponsOf,
    key: ({ id }) => id,
    row: (coupon, data) => couponRecord(coupon, data, { ...actions, toActive }),
  })
})
