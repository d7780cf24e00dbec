import type { ActivityPreview, CreatedOrder, SubmitRequest } from '@/utils/api/records/checkout'
import type { CartGroup } from '@/utils/api/records/cart'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface CartLine {
  goods_id: number
  attr_id: number
  num: number
}

/** What the activity takes off stands among the deductions; whether it applies is the server's to say. */
export interface FullGiftPreview extends ActivityPreview {
  extends_fields?: {
    FullGiftActivity?: {
      not_allowed_create_order?: boolean
      message?: { message: string[]; is_show_message?: boolean }
    }
  }
}

export const fullDeliveryApi = coreApi('full-gift-activity/v1', {
  numbers: ['not_allowed_create_order'],
  home: get<{}, { carousel: { url: string }[]; cate: { id: number; name: string }[] }>('default/index', {
    showLoading: true,
  }),
  goods: get<PageQuery & { cate_id: number }, PageList<GoodsRow>>('goods/list'),
  cart: {
    list: get<{}, CartGroup[]>('cart/list'),
    add: post<CartLine, null>('cart/add'),
    update: post<CartLine, null>('cart/update-cart'),
    remove: post<{ list: { attr_id: number }[] }, null>('cart/del'),
  },
  preview: post<SubmitRequest, FullGiftPreview>('order/preview'),
  create: post<SubmitRequest, CreatedOrder>('order/create'),
})

/** Refuses, with its reason, where a mall keeps no carts for a person. */
export const cartTypeApi = coreApi('v1/goods/cart', { types: get<{}, unknown>('get-cart-type-list') })
