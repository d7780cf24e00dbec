import diyAlert from '@/decorate/popups/diyAlert.vue'
import { openDialog } from '@/platform/dialogs'
import { pageInFront } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { redEnvelopeApi } from './api'
import type { EnvelopeActivity } from './api'

/** Shows the red packet of an activity; a tap on it opens it. */
export async function openEnvelope({ id }: EnvelopeActivity) {
  const page = pageInFront()
  const picture = static_img_url('/addons/RedEnvelopeActivity/reward_popup.png')
  if (!(await openDialog<boolean>(diyAlert, { picture, alt: '开红包' }))) return
  const drawn = await redEnvelopeApi.receiveRedpack({ activity_id: id }, { showLoading: true })
  page.open('/customAddons4/RedEnvelopeActivity/detail', { id, type: 1, info: JSON.stringify(drawn) })
}
