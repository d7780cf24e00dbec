import type { CreatedOrder, OrderPreview, PricePreview, SubmitRequest } from '@/utils/api/records/checkout'
import { defineEndpoints, post, type Sender } from '@/utils/server/contract'
import { defineCheckout } from './defineCheckout'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

declare const send: Sender
const api = defineEndpoints(
  '',
  {
    preview: post<SubmitRequest, OrderPreview & { is_far?: 0 | 1 }>('preview'),
    create: post<SubmitRequest, CreatedOrder & { group_id: number }>('create'),
    buyPackage: post<{ package_id: number }, CreatedOrder>('buy-package'),
    priceOfRoom: post<SubmitRequest, PricePreview & { room: string }>('price-of-room'),
  },
  send,
)
const { preview, create, buyPackage, priceOfRoom } = api

defineCheckout({
  preview,
  create,
  obstacle: ({ is_far }) => (is_far ? '超出配送范围' : undefined),
  results: ({ group_id }) => ({ success: `/group?id=${group_id}` }),
})
defineCheckout({ preview, create: buyPackage, body: ({ data }) => ({ package_id: Number(data.package_id) }) })
defineCheckout({
  preview: async (request) => ({ ...(await priceOfRoom(request)), total_pay_money: '268.00' }),
  create: buyPackage,
  body: (_, { room }) => ({ package_id: room.length }),
  order: {},
  failPage: '/rooms',
  findLost: async ({ room }) => (room ? undefined : { order_ids: [1], trade: () => ({ trade_no: 'A' }) }),
})

// @ts-expect-error: without goods nobody knows where such an order would be found
defineCheckout({ preview: priceOfRoom, create, order: {} })
// @ts-expect-error: the preview has no such field
defineCheckout({ preview, create, obstacle: ({ is_near }) => (is_near ? undefined : '超出配送范围') })
// @ts-expect-error: nor has the created order
defineCheckout({ preview, create, results: ({ team_id }) => ({ success: `/group?id=${team_id}` }) })
// @ts-expect-error: the call takes a package, not an order
defineCheckout({ preview, create: buyPackage })
// @ts-expect-error: it takes its number
defineCheckout({ preview, create: buyPackage, body: () => ({ package_id: 'A' }) })
