import type { Visit } from '../../engine'
import { invitationPopup, nav } from '../block'
import { campaignBlocks } from './campaigns'
import { contentBlocks } from './content'
import { serviceBlocks } from './services'

/** Every kind of block that the app draws, for who decorates pages or works on a block. */
export function showcase(visit: Visit) {
  return [
    nav({ name: '装修模块', mainPage: { defColor: '#f5f6f8', paddingBottom: '12px' } }),
    invitationPopup,
    ...campaignBlocks(visit),
    ...contentBlocks(visit),
    ...serviceBlocks(visit),
  ]
}
