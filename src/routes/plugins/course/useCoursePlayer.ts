import { computed, reactive, ref, shallowRef } from 'vue'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { given, reportFailure } from '@/utils/server/failure'
import { courseApi, type ChapterMedia, type ChapterRecord, type CourseDetail } from './api'
import { allChapters, rewardOf, type ChapterTree } from './chapters'
import { countWatching, nothingWatched, PlayState, playStateOf } from './watching'

/** Plays one chapter of a course, and tells the mall how much of it was really watched. */
export function useCoursePlayer(courseId: number, isOpen: () => boolean) {
  const page = usePage()
  const chapter = shallowRef<ChapterRecord>()
  const media = shallowRef<ChapterMedia>()
  const isTrialOver = ref(false)
  const position = ref(0)
  /** Seconds by chapter, beyond those that the mall has told of. */
  const logged = reactive(new Map<number, number>())
  let count = nothingWatched
  /** Whoever is shown the reward of a chapter has earned it while watching. */
  let wasEarned = false

  const watchedOf = ({ id, watched = 0 }: ChapterRecord) => watched + (logged.get(id) ?? 0)
  const reward = computed(() => chapter.value && rewardOf(chapter.value, watchedOf(chapter.value)))
  const mayWatch = computed(() => chapter.value !== undefined && (isOpen() || chapter.value.can_see === 1))
  const trialSeconds = computed(() => (isOpen() ? 0 : (media.value?.can_see_time ?? 0)))
  const state = computed(() => playStateOf(trialSeconds.value, position.value))

  async function play() {
    const asked = chapter.value
    if (!asked || !mayWatch.value) return
    isTrialOver.value = false
    position.value = 0
    try {
      const found = await given(courseApi.play({ course_id: courseId, chapter_id: asked.id }))
      if (chapter.value === asked) media.value = found
    } catch (failure) {
      reportFailure(failure)
    }
  }

  function start(next: ChapterRecord) {
    media.value = undefined
    isTrialOver.value = false
    count = { ...count, actualWatchTime: 0 }
    chapter.value = next
    wasEarned = reward.value?.isEarned ?? false
    return play()
  }

  /** Goes on with what was chosen before the course was loaded again, else begins with the first chapter. */
  function begin({ is_show_dir, chapter_list }: CourseDetail, directories: ChapterTree) {
    const chapters = allChapters(directories)
    // The mall has counted these; one that doesn't tell leaves them as they are.
    for (const { id, watched } of chapters) if (watched !== undefined) logged.delete(id)
    const chosen = chapters.find(({ id }) => id === chapter.value?.id)
    // Of a course that has been bought meanwhile more can be seen.
    if (chosen && media.value && !(media.value.can_see_time && isOpen())) {
      chapter.value = chosen
      return undefined
    }
    const first = is_show_dir === 1 ? undefined : (chapters[0] ?? chapter_list)
    const next = chosen ?? first
    return next && start(next)
  }

  const addSeconds = (id: number, seconds: number) =>
    logged.set(id, Math.max(0, (logged.get(id) ?? 0) + seconds))

  /** The row of the chapter tells at once what was watched; what the mall doesn't take is taken back. */
  async function watchLog(duration: number) {
    if (!chapter.value || duration <= 0) return
    const { id } = chapter.value
    count = { ...count, actualWatchTime: 0 }
    addSeconds(id, duration)
    try {
      await courseApi.addWatchLog({ course_id: courseId, chapter_id: id, duration })
    } catch (failure) {
      console.info('watch log not taken', failure)
      return addSeconds(id, -duration)
    }
    if (chapter.value.id !== id || wasEarned || !reward.value?.isEarned || page.isLeaving()) return
    wasEarned = true
    await askModal({ title: '观看奖励', content: `恭喜获得${reward.value.prize}`, showCancel: false })
  }

  function timeupdate({ target: player }: Event) {
    if (!(player instanceof HTMLMediaElement) || !media.value) return
    position.value = player.currentTime
    const next = countWatching(count, player.currentTime, state.value === PlayState.whole)
    count = next.count
    if (next.due) void watchLog(next.due)
    if (state.value !== PlayState.over) return
    // It may fill the screen, beside which nothing else would show.
    player.pause()
    media.value = undefined
    isTrialOver.value = true
  }

  return reactive({
    chapter,
    media,
    isTrialOver,
    reward,
    mayWatch,
    isWhole: computed(() => isOpen() || (media.value !== undefined && !trialSeconds.value)),
    watchedOf,
    begin,
    play,
    select: (next: ChapterRecord) => (next.id === chapter.value?.id ? undefined : start(next)),
    restart: () => chapter.value && start(chapter.value),
    timeupdate,
  })
}
