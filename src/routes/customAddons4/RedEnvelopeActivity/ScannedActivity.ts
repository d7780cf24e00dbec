/*
 * Draws nothing and works through its setup alone: `useCodeVisit` gets the activity's id, the
 * callback reports it, and `changed` is emitted once the call has ended. A refusal is told in a
 * modal that leads home.
 */
import { defineComponent } from 'vue'
import { useCodeVisit } from '@/modules/codeVisit/useCodeVisit'
import { askModal } from '@/platform/modal'
import { relaunch, usePage, useQuery } from '@/platform/pages'
import { homeRoute } from '@/store/root'
import { isLoginMissing, Refusal } from '@/utils/server/failure'
import { redEnvelopeApi } from './api'

/** Reports the activity whose code has led here, once its person is logged in. */
export const ScannedActivity = defineComponent({
  name: 'ScannedActivity',
  emits: { changed: () => true },
  setup(_, { emit }) {
    const page = usePage()
    const { scene, id } = useQuery({ scene: '', id: 0 })

    // The `id` counts only without a `scene`. The callback uses `spend`, so it mustn't run before
    // `useCodeVisit` has returned.
    const { spend } = useCodeVisit(scene ? 0 : id, async (activity_id) => {
      try {
        const call = redEnvelopeApi.toScanQrcode({ activity_id }, { showLoading: true, showDone: true })
        // `finally` emits after a failure too, and still passes that failure to the catch below.
        await spend(call).finally(() => emit('changed'))
      } catch (failure) {
        // A missing login and whatever isn't a refusal are left to the caller.
        if (!(failure instanceof Refusal) || isLoginMissing(failure)) throw failure
        if (page.isLeaving()) return
        const content = failure.reply.msg || '--'
        if (await askModal({ content, showCancel: false, confirmText: '返回商城' })) relaunch(homeRoute)
      }
    })
    return () => null
  },
})
