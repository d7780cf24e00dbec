import { computed, onMounted, ref, shallowRef } from 'vue'
import { returnToMiniProgram } from '@/platform/miniProgram'
import { withinMinute } from '@/platform/pause'
import { toast } from '@/platform/toast'
import { PayType } from '@/utils/api/records/payment'
import { useWeChatCode } from '@/utils/phone/weChatCode'
import { openMiniProgram } from '@/utils/phone/miniProgram'
import { hasMoney, paymentOnPhone, phoneParameters, waitForMoney } from '@/utils/phone/pay'
import { buildConfig } from '@/utils/server/buildConfig'
import { useSubmit } from '@/utils/session/useSubmit'
import { huifuTradeApi, type GuestTrade } from './api'

interface PayCall {
  /** A trade that anybody may pay. */
  trade_id: number
  /** A trade of the provider's own cashier, with the order that waits there. */
  trade_sn: string
  pre_order_id: string
}

const patience = 4
const notYet = '暂未收到这笔付款，请稍后再查询'

/** Pays a trade for whoever a link has led into the app's mini program, and answers the opener. */
export function usePayCall({ trade_id, trade_sn, pre_order_id }: PayCall) {
  const isGuest = trade_id > 0
  const { getWxCode } = useWeChatCode()
  const trade = shallowRef<GuestTrade>()
  const paid = ref(false)
  const answer = { payStatus: 'success', trade_id }

  async function finish() {
    paid.value = true
    toast('已支付完成')
    if (isGuest) await returnToMiniProgram(answer)
  }

  async function payAsGuest() {
    const code = await getWxCode().catch((failure: unknown) => {
      console.info('no code of WeChat', failure)
      toast('获取微信授权失败')
    })
    if (!code) return undefined
    const data = await huifuTradeApi.guestPay({ code, trade_id }, { showLoading: true })
    trade.value = data
    const payment = paymentOnPhone(phoneParameters(data), PayType.huifuCard, () => hasMoney(trade_id))
    const { outcome } = (await withinMinute(payment)) ?? { outcome: 'unknown' }
    if (outcome === 'paid') return finish()
    toast(outcome === 'unknown' ? notYet : '支付失败')
  }

  const isComplete = Boolean(trade_sn && pre_order_id)
  async function askTrade() {
    trade.value ??=
      (await huifuTradeApi.tradeInfo({ trade_no: trade_sn }, { showLoading: true })) ?? undefined
  }
  async function payInCashier() {
    if (!isComplete) return toast('参数错误')
    await askTrade()
    const { payStatus } = await openMiniProgram({
      appId: buildConfig.huifu.cashierAppId,
      path: `/pages/cashier/cashier?p=${pre_order_id}`,
      extraData: trade.value?.pay_info,
    })
    if (payStatus === 'fail') return toast('支付失败')
    if (payStatus !== 'success') return
    const id = trade.value?.trade_id
    if (!id || (await waitForMoney(() => hasMoney(id), patience))) return finish()
    toast(notYet)
  }

  const { submit: pay, busy } = useSubmit(async () => {
    // By an earlier try, also before the page was loaded anew, or by another friend.
    const id = trade_id || trade.value?.trade_id
    if (id && (await hasMoney(id))) return finish()
    return isGuest ? payAsGuest() : payInCashier()
  })
  const { submit: load } = useSubmit(askTrade)
  onMounted(() => {
    void (isGuest || !isComplete ? pay() : load())
  })

  return { isGuest, answer, trade, paid: computed(() => paid.value), pay, busy }
}
