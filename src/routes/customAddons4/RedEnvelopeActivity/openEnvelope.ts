import { openDialog } from '@/platform/dialogs'
import { pageInFront } from '@/platform/pages'
import { redEnvelopeApi, type EnvelopeActivity } from './api'
import ToReward from './ToReward.vue'

/** Shows the red packet of an activity; a tap on it opens it. */
export async function openEnvelope({ id }: EnvelopeActivity) {
  const page = pageInFront()
  if (!(await openDialog<boolean>(ToReward))) return
  const drawn = await redEnvelopeApi.receiveRedpack({ activity_id: id }, { showLoading: true })
  page.open('/customAddons4/RedEnvelopeActivity/detail', { id, type: 1, info: JSON.stringify(drawn) })
}
