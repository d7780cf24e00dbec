import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { defaultSuccessPage, goOnPaid } from '@/modules/cashier/resultAddress'
import { isPaidOrder } from '@/modules/cashier/trades'
import { playOpenTag } from '@/platform/openTag'
import { usePage } from '@/platform/pages'
import { isWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import type { OrderRecord } from '@/utils/api/records/order'
import { initUnionPayOpenTag, openWeChat } from '@/utils/phone/wechatJsSdk'
import { isLoginMissing, Refusal } from '@/utils/server/failure'
import { loginModel } from '@/utils/session/session'

const patienceMs = 10_000

const notInWeChat = '请在微信中打开此页面'
const refusals = {
  ready: '',
  'refused by the mall': '获取支付配置失败，请稍后重试',
  'refused by WeChat': '支付环境初始化失败，请刷新页面重试',
}

async function prepareTag() {
  await openWeChat()
  if (!window.wx && !(__IS_DEMO__ && isWeChat())) return notInWeChat
  playOpenTag()
  return refusals[await initUnionPayOpenTag()]
}

/** The order, and the button that opens the payment's mini program: `failure` says what keeps it away. */
export function useLaunch(orderId: string) {
  const page = usePage()
  const order = shallowRef<OrderRecord>()
  const loading = ref(true)
  const failure = ref('')
  let patience: ReturnType<typeof setTimeout> | undefined

  const loadOrder = async () => {
    order.value = await mallApi.order.detail({ order_id: orderId }, { showLoading: true })
    return order.value
  }

  function finish(text: string) {
    clearTimeout(patience)
    loading.value = false
    failure.value = text
  }

  async function start() {
    loading.value = true
    try {
      if (orderId && !order.value) await loadOrder()
      // Who comes back from paying may find the page loaded anew.
      if (order.value && isPaidOrder(order.value)) return goOnPaid(page, defaultSuccessPage, {})
    } catch (error) {
      // WeChat's browser doesn't know who is logged in elsewhere.
      if (isLoginMissing(error) && !page.isLeaving()) loginModel({ successCallback: () => void start() })
      return finish(
        error instanceof Refusal ? `获取订单信息失败：${error.message}` : '获取订单信息失败，请重试',
      )
    }
    // A late answer still counts.
    patience = setTimeout(() => finish('初始化超时，请检查网络后重试'), patienceMs)
    try {
      finish(await prepareTag())
    } catch (error) {
      console.info('WeChat’s tag is not ready', error)
      finish(refusals['refused by WeChat'])
    }
  }
  void start()
  onScopeDispose(() => clearTimeout(patience))

  return {
    order,
    loading,
    failure,
    canLaunch: computed(() => !loading.value && !failure.value),
    start,
    loadOrder,
  }
}
