import { h, ref } from 'vue'
import { cardCodeApi } from '@/editions/serviceCards/writeOff'
import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { storeBookingApi } from './api'
import CardWriteOff from './CardWriteOff.vue'

/** With a code what it stands for, with an `id` a finished write-off; the one becomes the other here. */
export default withQuery({ clerk_code: '', id: 0 }, ({ clerk_code, id }) => {
  const written = ref(id)
  const clerk_nums = ref(1)
  const load = () =>
    written.value ? storeBookingApi.record({ id: written.value }) : cardCodeApi.code({ clerk_code })

  return defineWriteOffDetail({
    // The record has no number, by which the page knows that there is one.
    load: async () => ({ id: 1, ...(await given(load())) }),
    order: (record) =>
      h(CardWriteOff, {
        record,
        isClerkLog: Boolean(written.value),
        count: clerk_nums.value,
        'onUpdate:count': (count: number) => (clerk_nums.value = count),
      }),
    confirm: () =>
      written.value
        ? undefined
        : {
            async send() {
              const reply = await storeBookingApi.writeOff.reply({ clerk_code, clerk_nums: clerk_nums.value })
              if (reply.code === 0) written.value = reply.data.id
              return reply
            },
            next: () => undefined,
          },
  })
})
