import { trainingApi, type ExerciseVideo } from '@/routes/customAddons3/HealthTraining/api'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'

const exercises = `
腹式呼吸入门 躺着就能学会
缩唇呼吸 吸气四秒，呼气六秒
晨起扩胸操 打开肩背，五分钟
坐姿转体 办公室里也能做
上肢伸展 跟着节拍，不憋气
太极云手 慢动作跟练
原地踏步 十分钟微微出汗
八段锦·双手托天 调理三焦
靠墙站桩 配合深长的呼吸
弹力带划船 练背，也练呼吸肌
爬楼梯的呼吸法 两步一吸，三步一呼
睡前放松 从脚到头，慢慢松开`

const videos = slice(() =>
  exercises
    .trim()
    .split('\n')
    .map((line, index): ExerciseVideo => {
      const [title = '', subtitle] = line.split(' ')
      const video = { id: index + 1, title, subtitle, video_url: '/static/video/teahouse.mp4' }
      // Nobody has seen the newest yet.
      if (!index) return video
      return {
        ...video,
        thumb_url: '/static/banner/therapy.svg',
        view_num: 960 - index * 71,
        like_num: 88 - index * 6,
      }
    }),
)
/** Who likes what: "101 3". */
const likes = slice(() => new Set<string>())
const likeKey = (id: number, visit: Visit) => `${visit.user.user_id} ${id}`

const find = (id: number | string, visit: Visit) =>
  visit.of(videos).find((video) => video.id === Number(id)) ?? refuse('视频不存在')

answer(trainingApi.videos, ({ title = '', ...page }, visit) => {
  const found = visit.of(videos).filter((video) => video.title.includes(title))
  const { list, page_count } = paged(found, page)
  const isLiked = ({ id }: ExerciseVideo) => visit.of(likes).has(likeKey(id, visit))
  return { list: list.map((video) => ({ ...video, is_like: isLiked(video) ? 1 : 0 })), page_count }
})

answer(trainingApi.viewVideo, ({ video_id }, visit) => {
  const video = find(video_id, visit)
  video.view_num = (video.view_num ?? 0) + 1
  return null
})

answer(trainingApi.likeVideo, ({ video_id }, visit) => {
  const video = find(video_id, visit)
  const key = likeKey(video.id, visit)
  const isLiked = visit.of(likes).delete(key)
  if (!isLiked) visit.of(likes).add(key)
  video.like_num = (video.like_num ?? 0) + (isLiked ? -1 : 1)
  return null
})

answer(trainingApi.shareVideo, ({ video_id }, visit) => {
  const video = find(video_id, visit)
  video.transpond_num = (video.transpond_num ?? 0) + 1
  return null
})
