/*
 * Builds the checkout of a gift package from the choice that arrives in the `data` query. The
 * order read from it goes to `previewPackage` for amounts and address, and on submission `body`
 * joins the package and its goods with the receiver from that preview.
 */
import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { addressOf } from '@/modules/checkout/previewRows'
import { readOrder } from '@/modules/checkout/submitQuery'
import { withQuery } from '@/utils/page/withQuery'
import { giftPackageApi } from '../api'
import PackageDelivery from './PackageDelivery.vue'
import { packageOrder, previewPackage } from './packagePreview'

export default withQuery({ data: '' }, ({ data: chosen }) =>
  defineCheckout({
    order: readOrder(chosen),
    preview: previewPackage,
    create: giftPackageApi.create,
    previews: 'once',
    submitName: '去支付',
    remark: 'joined',
    remarkField: { label: '订单备注', placeholder: '请输入与商家协商一致的信息（选填）' },
    successPage: '/customAddons/PriceDifferenceGiftPackage/pay/paysuccess',
    failPage: '',
    // `needsAddress` comes from the preview; without it a bare div takes the place of the delivery
    // block.
    delivery: (checkout, { needsAddress }) => (needsAddress ? h(PackageDelivery, { checkout }) : h('div')),
    body({ data }, preview) {
      // Where the preview has no address, the order goes out with id 0 and a blank name and
      // mobile.
      const address = addressOf(preview)
      return {
        ...packageOrder(data),
        address_id: address?.id ?? 0,
        remark: String(data.remark ?? ''),
        receiver_name: address?.name ?? '',
        receiver_mobile: address?.mobile ?? '',
      }
    },
  }),
)
