import { sample } from '../../engine/samples'

sample('/customAddons2/AreaPartner/order/OrderSubmit', {
  params: JSON.stringify({ goods_id: 3, num: 1 }),
})
