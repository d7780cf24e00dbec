import { defineComponent } from 'vue'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { sendOneMore } from '@/utils/server/sendOnce'
import { qrCodeQueueApi, type QrQueueJoinResult } from '../../api'
import { joinedText, joinedWords } from '../../queueWords'
import { useQueueCode } from '../../useQueueCode'

/** Whoever comes by the code of an activity joins its queue. */
export const JoinByCode = defineComponent({
  name: 'JoinByCode',
  emits: { changed: () => true },
  setup(_, { emit }) {
    const page = usePage()

    let joined: QrQueueJoinResult | undefined
    const join = sendOneMore(
      async (qr_code_id: number) => {
        joined = await qrCodeQueueApi.toJoinQueue({ qr_code_id }, { showLoading: true })
      },
      async () => {
        const { list } = await qrCodeQueueApi.getSchedulingList({ page: 1, limit: 100 })
        return list.flatMap(({ scheduling_list }) => scheduling_list ?? []).length
      },
    )

    const { spend } = useQueueCode(async (qr_code_id) => {
      // They may have joined even if nobody says so.
      await spend(join(qr_code_id)).finally(() => emit('changed'))
      if (!joined) return toast(joinedWords)
      // Who has gone on to another page finds the place in the list.
      if (page.isLeaving()) return
      const goesOn = await askModal({
        title: '恭喜您！',
        content: joinedText(joined),
        confirmText: '查看排位',
        cancelText: '知道了',
      })
      if (goesOn) page.open('/customAddons3/QrCodeQueue/personal/activity/detail', { id: joined.id })
    })
    return () => null
  },
})
