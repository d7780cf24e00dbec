/*
 * Answers the request for one live room by its id, refusing an id that is not found and sending
 * the display name of live_status in its place.
 */
import { liveApi } from '@/routes/plugins/wechat_live/api'
import { answer, refuse } from '../../engine'
import { sample } from '../../engine/samples'
import { liveRooms, liveStates } from '../../stock/liveRooms'

sample('/plugins/wechat_live/index', { id: 1 })

answer(liveApi.room, ({ id }, visit) => {
  const found = liveRooms(visit).find((room) => room.id === id) ?? refuse('直播间不存在')
  const { live_status, ...room } = found
  return {
    ...room,
    status_text: liveStates.find(({ status }) => status === live_status)?.name,
    app_id: 'gh_qinghe',
    path: `pages/live/room?id=${room.id}`,
  }
})
