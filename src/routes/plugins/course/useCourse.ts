import { reactive, ref, watch } from 'vue'
import { SellType } from '@/decorate/courses'
import { saveVideo } from '@/platform/album'
import { startLoading } from '@/platform/loading'
import { askModal } from '@/platform/modal'
import { onPageShowAgain, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useAppEvent } from '@/utils/page/eventHub'
import { useLoad } from '@/utils/server/useLoad'
import { turnRound } from '@/utils/server/sendOnce'
import { useSubmit } from '@/utils/session/useSubmit'
import { requireLogin } from '@/utils/session/session'
import { $share, sharePage } from '@/utils/sharing/share'
import { courseApi, RelayType } from './api'
import { backRefresh, take } from './flags'
import { useCoursePlayer } from './useCoursePlayer'

const setLike = turnRound(
  (course_id) => courseApi.thumbs({ course_id }),
  async (course_id) => (await courseApi.detail({ course_id })).is_likes === 1,
)

/** A course with its chapters, its player, and what one can do with it. */
export function useCourse(courseId: number) {
  const page = usePage()
  const call = { course_id: courseId }
  const isOpen = ref(false)
  const player = useCoursePlayer(courseId, () => isOpen.value)

  const chapters = useLoad(async () => (await courseApi.chapters(call)) ?? [], { immediate: false })
  const course = useLoad(async () => {
    const [detail] = await Promise.all([courseApi.detail(call), chapters.load()])
    isOpen.value = detail.is_can_play === 1 || detail.is_bought === 1
    void player.begin(detail, chapters.data ?? [])
    const { name = '', course_name = name, is_bought } = detail.course
    // What is one's own shows no price.
    const shown = { ...detail.course, course_name, is_bought: detail.is_bought ?? is_bought }
    return { ...detail, course: shown }
  })
  watch(
    () => chapters.data,
    (late) => {
      if (late && course.data && !course.loading) void player.begin(course.data, late)
    },
  )
  useAppEvent('loginSuccess', () => void course.load())
  onPageShowAgain(() => take(backRefresh) && void course.load())

  const { submit: tapLike } = useSubmit(async () => {
    if (!requireLogin() || !course.data) return
    const { is_likes, course: shown } = course.data
    await setLike(courseId, !is_likes)
    const likes = (shown.likes ?? 0) + (is_likes ? -1 : 1)
    course.data = { ...course.data, is_likes: is_likes ? 0 : 1, course: { ...shown, likes } }
  })

  const { submit: downLoad } = useSubmit(async () => {
    if (!requireLogin()) return
    const { chapter } = player
    if (!chapter) return toast('暂无章节可以下载')
    if (!player.isWhole) return toast('请购买后再下载')
    if (course.data?.course.can_download === 0)
      return askModal({ content: '该视频/音频暂不支持下载', showCancel: false })
    const { video_url } = player.media ?? (await courseApi.play({ ...call, chapter_id: chapter.id }))
    const stop = startLoading('下载中...')
    const isSaved = await saveVideo(video_url).finally(stop)
    if (!isSaved) return
    const log = courseApi.addDownloadLog({ ...call, chapter_id: chapter.id })
    log.catch((failure: unknown) => console.info('download not counted', failure))
  })

  const { submit: share } = useSubmit(async () => {
    if (!course.data) return
    const { course_name, introduce, logo, sell_type } = course.data.course
    const content = $share.initShareUrl({
      share_title: course_name,
      share_desc: introduce,
      share_pic: logo,
      share_url: `/plugins/course/details?courseId=${courseId}`,
    })
    if (!(await sharePage(content))) return
    const told = await courseApi.courseRelay({ ...call, relay_type: RelayType.course })
    // Others than these aren't opened by being shared.
    if (told?.is_can_play !== 1 || sell_type !== SellType.byRelay || isOpen.value) return
    isOpen.value = true
    await player.restart()
  })

  const openFor = (route: string) => () => {
    if (requireLogin()) page.open(route, { courseId })
  }

  return reactive({
    state: course,
    chapters,
    isOpen,
    player,
    tapLike,
    downLoad,
    share,
    comment: openFor('/plugins/course/comment/comment'),
    subscribe: openFor('/plugins/course/payment/payment'),
  })
}
