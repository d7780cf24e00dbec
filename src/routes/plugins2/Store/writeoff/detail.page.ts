import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { pickupOrder } from '@/modules/writeOff/pickupOrder'
import { isInstallAddons } from '@/utils/mall/addons'
import { withQuery } from '@/utils/page/withQuery'
import { apiOf } from './api'
import { nextPage } from './nextPage'

/** With a code the order that it stands for, with an `id` a finished write-off. */
export default withQuery({ clerk_code: '', id: 0, type: '' }, ({ clerk_code, id, type }) => {
  const api = apiOf(type)
  return defineWriteOffDetail({
    load: () => (clerk_code ? api.order({ clerk_code }) : api.logOrder({ id })),
    order: (order) => pickupOrder(order, !clerk_code),
    confirm: (order) =>
      clerk_code
        ? {
            send: () => api.writeOff.reply({ clerk_code }),
            next: () => {
              const earns = isInstallAddons('PlatformStoreClerk') && Boolean(order.clerk_code)
              return nextPage({ type, scanned: clerk_code, earns })
            },
          }
        : undefined,
  })
})
