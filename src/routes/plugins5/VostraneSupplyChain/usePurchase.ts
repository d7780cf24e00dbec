import { askPayment } from '@/modules/cashier/askPayment'
import { usePage } from '@/platform/pages'
import { Refusal } from '@/utils/server/failure'
import { exactPriceMultiply } from '@/utils/values/exact'
import type { Amount } from '@/utils/values/money'
import { supplyApi } from './api'
import type { SupplyLine } from './api'

/** Makes an order and takes the money for it. An order that is left unpaid waits in the list of orders. */
export function usePurchase() {
  const page = usePage()
  return {
    /** Refuses what the supplier can't deliver now. */
    async confirm({ sku_id, num }: SupplyLine) {
      const { result } = await supplyApi.confirm({ sku_id, num })
      if (!result) throw new Refusal({ code: 1, msg: '暂时无法下单，请稍后再试', data: null })
    },
    /** Done once the cashier is open: a form that orders closes then. */
    async order(line: SupplyLine, price: Amount, account?: string) {
      const { transaction, surplus_second: secondsLeft } = await supplyApi.create({
        ...line,
        recharge_account: account,
      })
      const total = exactPriceMultiply(price, line.num)
      const successPage = '/plugins5/VostraneSupplyChain/orderList?tabIndex=0'
      void askPayment(transaction, { page, total, secondsLeft, successPage, confirmsLeaving: true })
    },
  }
}
