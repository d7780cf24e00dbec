import { defineComponent } from 'vue'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { accepted } from '@/utils/server/failure'
import { qrCodeQueueApi } from '../../api'
import { joinedText } from '../../queueWords'
import { useQueueCode } from '../../useQueueCode'

/** Whoever comes by the code of an activity joins its queue. */
export const JoinByCode = defineComponent({
  name: 'JoinByCode',
  emits: { changed: () => true },
  setup(_, { emit }) {
    const page = usePage()

    const { spend } = useQueueCode(async (qr_code_id) => {
      const call = qrCodeQueueApi.toJoinQueue.reply({ qr_code_id }, { showLoading: true })
      // They may have joined even if nobody says so.
      const joined = await accepted(spend(call)).finally(() => emit('changed'))
      // Who has gone on to another page finds the place in the list.
      if (page.isLeaving()) return
      const goesOn = await askModal({ title: '恭喜您！', content: joinedText(joined) })
      if (goesOn) page.open('/customAddons3/QrCodeQueue/personal/activity/detail', { id: joined.id })
    })
    return () => null
  },
})
