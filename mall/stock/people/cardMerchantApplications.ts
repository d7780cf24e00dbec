import type { MerchantEntryForm } from '@/routes/customAddons2/CardRights/records'
import { slice } from '../../engine'
import { cardMerchants } from '../shops/cardMerchants'
import { Applications } from './applications'

/** Who wants to sell member cards. */
export const cardMerchantApplications = slice(
  (mall) =>
    new Applications(
      (form: MerchantEntryForm, ownerId) =>
        mall.of(cardMerchants).add({
          name: form.merchant_name,
          logo: form.logo_img,
          address: form.address + form.detail_address,
          latitude: Number(form.latitude),
          longitude: Number(form.longitude),
          about: form.merchant_desc,
          phones: form.merchant_phone,
          isOpen: true,
          ownerId,
        }),
      mall,
    ),
)
