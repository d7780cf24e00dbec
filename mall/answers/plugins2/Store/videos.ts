import { ownVideosApi, storeVideoApi, type StoreVideo } from '@/routes/plugins2/Store/shopManage/api'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { dayMs, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { ownStore, staffedStore } from '../../../stock/shops/stores'

const folder = '/plugins2/Store/shopManage'
sample(`${folder}/index`, {}, { title: '店铺管理' })
sample(`${folder}/videoManage`)
sample(`${folder}/uploadvideo`)
sample(`${folder}/videoplay`, { id: 1 })

const titles = ['店里的一天', '一杯茶的十二道工序', '新到的紫砂壶']

/** By store, newest first. */
const videos = slice((mall) => {
  const first = titles.map((title, index): StoreVideo => ({
    id: index + 1,
    title,
    cover_pic: '/static/goods/teapot-clay-scene.svg',
    video_url: '/static/video/teahouse.mp4',
    created_at: timeText(mall.now() - (index + 1) * 5 * dayMs),
  }))
  return new Map<number, StoreVideo[]>([[staffedStore, first]])
})
const ownVideos = (visit: Visit) => visit.of(videos).get(ownStore(visit).id) ?? []

answer(ownVideosApi.videoList, (page, visit) => paged(ownVideos(visit), page))
answer(ownVideosApi.delVideo, ({ id }, visit) => {
  const left = ownVideos(visit).filter((video) => video.id !== id)
  visit.of(videos).set(ownStore(visit).id, left)
  return null
})
answer(
  storeVideoApi.video,
  ({ id }, visit) => ownVideos(visit).find((video) => video.id === id) ?? refuse('视频不存在'),
)
answer(storeVideoApi.addVideo, (video, visit) => {
  const added = { ...video, id: visit.mall.nextId(), created_at: timeText(visit.now) }
  visit.of(videos).set(ownStore(visit).id, [added, ...ownVideos(visit)])
  visit.msg = '发布成功'
  return null
})
