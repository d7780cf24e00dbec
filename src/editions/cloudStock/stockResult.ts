import { defineResult } from '@/modules/result/defineResult'
import { auditResult } from '@/modules/result/auditResult'
import { backBy, pageStack } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'

const titles: Record<string, string> = {
  setIdentity: '设定代理身份成功',
  replenish_s: '补货成功',
  replenish_f: '支付失败',
  distribution: '配货成功',
  pickup: '提货到线下成功',
}

/** Back to the stock, past the form that has been sent. */
function leavePickUp() {
  const below = pageStack().open.at(-2)?.address.route
  backBy(below?.endsWith('/pickUpGoods') ? 2 : 1)
}

/** How something that an agent has done with stock has ended. */
export default withQuery({ type: '' }, ({ type }) =>
  defineResult({
    title: titles[type] ?? '',
    result: () =>
      auditResult({
        look: type === 'replenish_f' ? 'failed' : 'done',
        title: titles[type] ?? '',
        buttons: [{ name: '返回', ...(type === 'pickup' && { run: leavePickUp, isWayBack: true }) }],
      }),
  }),
)
