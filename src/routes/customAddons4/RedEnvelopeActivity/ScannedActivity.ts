import { defineComponent } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageShow, relaunch, useQuery } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { homeRoute } from '@/store/root'
import { logInFirst, Refusal, successText } from '@/utils/server/failure'
import { useSubmit } from '@/utils/server/useSubmit'
import { requireLoginOnce } from '@/utils/session/session'
import { redEnvelopeApi } from './api'

/** Reports the activity whose code has led here, once its person is logged in. */
export const ScannedActivity = defineComponent({
  name: 'ScannedActivity',
  emits: { changed: () => true },
  setup(_, { emit }) {
    const { scene, id } = useQuery({ scene: '', id: 0 })
    let activity_id = scene ? 0 : id
    const isLoggedIn = requireLoginOnce()

    const { submit } = useSubmit(async () => {
      if (!activity_id || !isLoggedIn()) return
      const reply = await redEnvelopeApi.toScanQrcode.reply({ activity_id }, { showLoading: true })
      if (reply.code === logInFirst) throw new Refusal(reply)
      activity_id = 0
      emit('changed')
      if (reply.code === 0) return toast(successText(reply))
      const content = reply.msg || '--'
      if (await askModal({ content, showCancel: false, confirmText: '返回商城' })) relaunch(homeRoute)
    })
    onPageShow(submit)
    return () => null
  },
})
