import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import type { Deduction, DeductMap, SubmitRequest } from '@/utils/api/records/checkout'
import { ShippingType } from '@/utils/api/records/order'
import { given } from '@/utils/server/failure'
import { static_img_url } from '@/utils/mall/mall'
import { customProApi, type CustomOrderPreview } from './api'
import CustomDesign from './CustomDesign.vue'

/** All that changes the price is shown, also what the server leaves without a name. */
const namedDeductions = (deduct: DeductMap) =>
  Object.fromEntries(
    Object.entries(deduct).map(([key, row]: [string, Deduction | undefined]) => {
      const usual = key === 'shipping_fee' ? '运费' : row?.is_show_radio ? '抵扣' : '--'
      return [key, { money: 0, ...row, name: row?.name || usual }]
    }),
  )

/** The price as orders of the mall have it: what box and wine cost stands below the deductions. */
function asMallPreview(shown: CustomOrderPreview) {
  const { group_order_goods: groups = [], marketing, wine_box_total_pay_money, wine_total_pay_money } = shown
  const goods = groups.flatMap((group) => group.goods)
  const { coupon: _, ...deduct } = marketing?.deduct ?? {}
  return {
    ...shown,
    is_address: 1,
    // Remarks are sent for this one.
    group_order_goods: [
      {
        mch_order_info: { mch_id: 0 },
        goods: Object.fromEntries(
          goods.map(({ goods_name = '--', num = 0, goods_price = 0, goods_details }, place) => {
            const { pic_url, subtitle: goods_attr_name = '--' } = goods_details?.[0] ?? {}
            const line = {
              goods_id: 0,
              attr_id: 0,
              goods_name,
              goods_attr_name,
              pic_url: pic_url || static_img_url('addons/DomesticHotels/room_non.png'),
              num,
              price: goods_price,
            }
            return [place, { num, goods_details: [line] }]
          }),
        ),
      },
    ],
    marketing: marketing?.deduct && {
      deduct: {
        ...namedDeductions(deduct),
        wine_box: { name: '定制酒盒费用', money: wine_box_total_pay_money ?? 0 },
        wine: { name: '定制酒体费用', money: wine_total_pay_money ?? 0 },
      },
    },
  }
}

/** The mall wants the address's fields before there is one, too. */
const wineOrder = ({ type, data }: SubmitRequest) => ({
  type,
  data: {
    ...data,
    address_id: data.address_id || ('' as const),
    contact_name: data.contact_name ?? '',
    contact_phone: data.contact_phone ?? '',
  },
})

export default defineCheckout({
  type: 'cart',
  order: { shipping_type: ShippingType.express, is_use_income_manager_voucher: false },
  deductionSwitch: 'is_use_income_manager_voucher',
  previews: 'once',
  preview: async (request, options) =>
    asMallPreview(await given(customProApi.toPreview(wineOrder(request), options))),
  create: customProApi.toCreateOrder,
  body: ({ type, data: { remark, ...data } }) => ({
    ...wineOrder({ type, data }),
    remark: { 0: '', ...(typeof remark === 'object' && remark) },
  }),
  results: ({ pay_success_page }) => ({
    success: resultRoute(pay_success_page) || '/plugins/pages/order/list?tabIndex=0',
  }),
  remarkField: { label: '订单备注', placeholder: '选填', maxlength: 50 },
  submitName: '去支付',
  panel: (_, { custom_data }) => h(CustomDesign, custom_data),
})
