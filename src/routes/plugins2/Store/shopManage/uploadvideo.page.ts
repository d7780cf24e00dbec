import VideoField from '@/components/video/VideoField.vue'
import { defineApplication } from '@/modules/application/defineApplication'
import { toast } from '@/platform/toast'
import type { QueryOf } from '@/utils/server/contract'
import { sendOnce } from '@/utils/server/sendOnce'
import { ownVideosApi, storeVideoApi } from './api'

const done = '发布成功'
const publish = sendOnce(
  (video: QueryOf<typeof storeVideoApi.addVideo>) =>
    storeVideoApi.addVideo(video, { showLoading: true, showDone: done }),
  async ({ video_url }) => {
    const { list } = await ownVideosApi.videoList({ page: 1, limit: 10 })
    return list.some((video) => video.video_url === video_url)
  },
)

export default defineApplication({
  title: '发布视频',
  values: () => ({ video_url: '', cover_pic: '', title: '' }),
  fields: () => [
    { name: 'video_url', kind: 'own', component: VideoField, label: '视频', required: '请先上传视频' },
    { name: 'cover_pic', kind: 'picture', label: '视频封面', required: '请上传视频封面' },
    {
      name: 'title',
      kind: 'text',
      label: '视频标题',
      placeholder: '请输入视频标题',
      required: '请输入视频标题',
      maxlength: 30,
    },
  ],
  submitText: '确认发布',
  async send(video) {
    if (await publish(video)) toast(done)
  },
})
