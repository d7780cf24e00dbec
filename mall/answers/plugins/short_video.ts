import { watchTaskApi } from '@/utils/api/watchTasks'
import { answer } from '../../engine'
import { videosADay, watch, watchedToday, watchSeconds } from '../../stock/shops/pubs'

answer(watchTaskApi.getShortVideo, (_, visit) => {
  const complete_num = watchedToday(visit)
  return {
    read_second: watchSeconds,
    read_second_list: { 5: 5, 10: 10, [watchSeconds]: watchSeconds },
    task_list: [
      {
        title: '每日任务',
        data: [
          {
            name: '观看短视频',
            complete_num,
            short_video_num: videosADay,
            is_complete: complete_num < videosADay ? 0 : 1,
          },
        ],
      },
    ],
  }
})
answer(watchTaskApi.setTransferGrain, ({ video_id, read_second }, visit) => {
  watch(Number(video_id), Number(read_second), visit)
  return null
})
