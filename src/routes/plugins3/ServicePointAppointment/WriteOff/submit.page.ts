import { h, reactive } from 'vue'
import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { servicePointApi } from '../api'
import { keepPossible, takenInAll, type TakenGroups } from '../groupOrder'
import RedeemedGroups from './RedeemedGroups.vue'

/** With a code the order that it stands for, with an `id` a finished write-off. */
export default withQuery({ clerk_code: '', id: 0 }, ({ clerk_code, id }) => {
  const api = servicePointApi.point
  const taken: TakenGroups = reactive(new Map())
  return defineWriteOffDetail({
    async load() {
      const order = await given(clerk_code ? api.order({ clerk_code }) : api.logOrder({ id }))
      if (clerk_code) keepPossible(order, taken)
      return { ...order, id: clerk_code || id }
    },
    order: (order) => h(RedeemedGroups, { order, taken: clerk_code ? taken : undefined }),
    confirm: () =>
      clerk_code
        ? {
            total: { name: '合计：', text: `${takenInAll(taken)}组` },
            disabled: taken.size === 0,
            send: () => {
              const products = [...taken].map(([product, num]) => ({ id: product, num }))
              return api.writeOff.reply({ clerk_code, products })
            },
            next: (isDone) =>
              isDone ? '/plugins3/ServicePointAppointment/VerificationListLog?type=point' : undefined,
          }
        : undefined,
  })
})
