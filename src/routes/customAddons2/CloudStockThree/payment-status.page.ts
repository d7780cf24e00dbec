import { auditResult } from '@/modules/result/auditResult'
import { defineResult } from '@/modules/result/defineResult'
import { withQuery } from '@/utils/page/withQuery'

const titles: Record<string, string> = { replenish_s: '提货成功', replenish_f: '支付失败' }

/** How a pick-up or an exchange of stock has ended. */
export default withQuery({ type: '', title: '', msg: '' }, ({ type, title, msg }) =>
  defineResult({
    title,
    result() {
      const hasFailed = ['replenish_f', 'insufficient_stock'].includes(type)
      const inventory = '/customAddons2/CloudStockThree/MyInventory/inventory'
      return auditResult({
        look: hasFailed ? 'failed' : 'done',
        title: type === 'insufficient_stock' ? msg : (titles[type] ?? ''),
        buttons: [{ name: '返回', leads: inventory, isWayBack: !hasFailed }],
      })
    },
  }),
)
