import { cardCodeApi } from '@/editions/serviceCards/writeOff'
import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { pickupOrder } from '@/modules/writeOff/pickupOrder'
import { usePage } from '@/platform/pages'
import { isInstallAddons } from '@/utils/mall/addons'
import { withQuery } from '@/utils/page/withQuery'
import { Refusal } from '@/utils/server/failure'
import { loginNeeded } from '@/utils/session/backOffice'
import { apiOf, isAdmin } from './api'
import { nextPage } from './nextPage'

const isOfCard = (clerk_code: string) =>
  cardCodeApi.code.reply({ clerk_code }).then(
    ({ code }) => code === 0,
    () => false,
  )

/** With a code the order that it stands for, with an `id` a finished write-off. */
export default withQuery({ clerk_code: '', id: 0, type: '' }, ({ clerk_code, id, type }) => {
  const page = usePage()
  const api = apiOf(type)

  /** Who holds a service card shows its code at the same counter. */
  async function orderOf(code: string) {
    try {
      return await api.order({ clerk_code: code })
    } catch (refusal) {
      // Who has left the login isn't led there once more.
      const isAnswer = refusal instanceof Refusal && refusal.reply.code !== loginNeeded
      if (isAnswer && isAdmin(type) && (await isOfCard(code))) {
        page.answer('codeFound', undefined)
        page.redirect('/customAddons/SecondaryCard/writeoffDetail', { clerk_code: code })
      }
      throw refusal
    }
  }

  return defineWriteOffDetail({
    load: () => (clerk_code ? orderOf(clerk_code) : api.logOrder({ id })),
    order: (order) => pickupOrder(order, !clerk_code),
    confirm: (order) =>
      clerk_code
        ? {
            lines: order.detail,
            send: () => api.writeOff.reply({ clerk_code }),
            next: () => {
              const earns = isInstallAddons('PlatformStoreClerk') && Boolean(order.clerk_code)
              return nextPage({ type, scanned: clerk_code, earns })
            },
          }
        : undefined,
  })
})
