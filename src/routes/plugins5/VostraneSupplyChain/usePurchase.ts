import { useTrade } from '@/modules/cashier/useTrade'
import { Refusal } from '@/utils/server/failure'
import { inSeconds } from '@/utils/values/dates'
import { exactPriceMultiply } from '@/utils/values/exact'
import type { Amount } from '@/utils/values/money'
import { supplyApi, type SupplyLine } from './api'
import { supplyTrade } from './supplyOrder'

interface Wish extends SupplyLine {
  recharge_account?: string
  /** As it was shown, for one. */
  price: Amount
}

/** Makes an order and takes the money for it. An order that is left unpaid waits in the list of orders. */
export function usePurchase() {
  async function create({ sku_id, num, recharge_account }: Wish) {
    const { order_id, transaction, surplus_second } = await supplyApi.create({
      sku_id,
      num,
      recharge_account,
    })
    return { order_id, transaction, closesAt: inSeconds(surplus_second) }
  }
  const { pay } = useTrade(create, {
    tradeOf: ({ order_id, transaction }) => supplyTrade(order_id, transaction),
    payment: ({ closesAt }, { price, num }) => ({
      total: exactPriceMultiply(price, num),
      secondsLeft: Math.round((closesAt - Date.now()) / 1000),
      successPage: '/plugins5/VostraneSupplyChain/orderList?tabIndex=0',
      confirmsLeaving: true,
    }),
  })
  return {
    /** Refuses what the supplier can't deliver now. */
    async confirm({ sku_id, num }: SupplyLine) {
      const { result } = await supplyApi.confirm({ sku_id, num })
      if (!result) throw new Refusal({ code: 1, msg: '暂时无法下单，请稍后再试', data: null })
    },
    pay,
  }
}
