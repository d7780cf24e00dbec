import { defineComponent } from 'vue'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { accepted } from '@/utils/server/failure'
import { qrCodeQueueApi } from '../../api'
import { joinedText } from '../../queueWords'
import { useQueueCode } from '../../useQueueCode'

/** Whoever comes by the code of an activity joins its queue. */
export const JoinByCode = defineComponent({
  name: 'JoinByCode',
  emits: { changed: () => true },
  setup(_, { emit }) {
    const { spend } = useQueueCode(async (qr_code_id) => {
      const call = qrCodeQueueApi.toJoinQueue.reply({ qr_code_id }, { showLoading: true })
      // They may have joined even if nobody says so.
      const joined = await accepted(spend(call)).finally(() => emit('changed'))
      const goesOn = await askModal({ title: '恭喜您！', content: joinedText(joined) })
      if (goesOn) openPage('/customAddons3/QrCodeQueue/personal/activity/detail', { id: joined.id })
    })
    return () => null
  },
})
