import { coreApi } from '@/utils/server/addonApi'
import { getRecord } from '@/utils/server/contract'

export interface LiveRoom {
  id: number
  name: string
  cover_img: string
  anchor_name: string
  start_time: string
  /** "直播中" */
  status_text?: string
  /** The mall's mini program, and its page that shows the room. */
  app_id: string
  path: string
}

export const liveApi = coreApi('wechat-live/v1/default', {
  texts: ['app_id'],
  room: getRecord<{ id: number }, LiveRoom>('room'),
})
