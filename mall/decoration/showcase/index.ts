import type { Visit } from '../../engine'
import { nav } from '../block'
import { campaignBlocks } from './campaigns'
import { contentBlocks } from './content'
import { serviceBlocks } from './services'

/** Every kind of block that the app draws, for who decorates pages or works on a block. */
export function showcase(visit: Visit) {
  return [
    nav({ name: '装修模块', mainPage: { defColor: '#f5f6f8', paddingBottom: '12px' } }),
    {
      funcListItem: { type: 'invitation-bonus' },
      isShow: true,
      data: { value: true, bgUrl: 'banner/invite-tall.svg', bgBtn: 'activity/start_btn.svg' },
    },
    ...campaignBlocks(visit),
    ...contentBlocks(visit),
    ...serviceBlocks(visit),
  ]
}
