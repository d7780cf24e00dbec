import { h, type FunctionalComponent } from 'vue'
import NumberBox from '@/components/NumberBox.vue'
import { askForm } from '@/modules/form/askForm'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { exactPriceMultiply } from '@/utils/values/exact'
import { moneyText } from '@/utils/values/money'
import { ProductType, type SupplyGoods } from './api'
import { usePurchase } from './usePurchase'

/** The least that is sold at once. */
export const leastOf = ({ product_type, min_buy_qty }: SupplyGoods) =>
  (product_type === ProductType.quantity && min_buy_qty) || 1

/**
 * Asks how many pieces are wanted. Recharges are ordered as soon as their account is known; anything else is looked at
 * once more first.
 */
export function useGoodsOrder() {
  const purchase = usePurchase()
  /** Stays until its recharge is paid, also where the mall refuses the order. */
  let account = ''
  return async function orderGoods(wanted: SupplyGoods) {
    const isRecharge = wanted.product_type === ProductType.recharge
    const least = leastOf(wanted)
    if ((wanted.stock ?? 0) < least) return toast(`库存不足${least}件`)
    const sku_id = wanted.skus?.[0]?.id ?? 0
    const totalOf = (num: number) => moneyText(exactPriceMultiply(wanted.price, num))
    const CountBox: FunctionalComponent = (_, { attrs }) =>
      h(NumberBox, { modelValue: least, ...attrs, min: least, max: wanted.stock, typing: true })

    let chosen = { num: least, recharge_account: account }
    const isChosen = await askForm({
      title: '立即购买',
      submitText: isRecharge ? '立即充值' : '下一步',
      values: chosen,
      fields: ({ num }) => [
        isRecharge && {
          kind: 'account',
          name: 'recharge_account',
          label: '充值账号',
          placeholder: '请输入充值账户',
          required: '请输入充值账户',
          note: '请仔细核对，充值后无法撤回',
        },
        { kind: 'own', name: 'num', label: '购买数量', component: CountBox, note: `合计：${totalOf(num)}` },
      ],
      async send(values) {
        await purchase.confirm({ sku_id, num: values.num })
        chosen = { ...values }
      },
    })
    if (!isChosen) return
    const { num, recharge_account } = chosen
    const wish = { sku_id, num, price: wanted.price }
    if (!isRecharge) {
      const content = `${wanted.goods_name} × ${num}\n合计：${totalOf(num)}`
      if (await askModal({ title: '确认订单', content, confirmText: '提交订单' })) await purchase.pay(wish)
      return
    }
    account = recharge_account
    if (await purchase.pay({ ...wish, recharge_account: recharge_account.trim() })) account = ''
  }
}
