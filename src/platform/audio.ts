import { onScopeDispose, readonly, ref } from 'vue'
import { onPageHide, onPageShow } from './pages'
import { toast } from './toast'

/** Whoever only passes through a page hears nothing of it. */
const resumeMs = 300

/** Whatever starts silences what was heard before. */
let heard: HTMLAudioElement | undefined

interface AudioOptions {
  /** Goes on when the page comes back to the front. */
  resumes?: boolean
  ended?: () => void
}

/** Plays sound for a component: silent while its page is hidden, gone with it. */
export function useAudio({ resumes = false, ended }: AudioOptions = {}) {
  const audio = new Audio()
  const isPlaying = ref(false)
  let wasPlaying = false

  audio.addEventListener('play', () => {
    if (heard !== audio) heard?.pause()
    heard = audio
    isPlaying.value = true
  })
  audio.addEventListener('pause', () => (isPlaying.value = false))
  audio.addEventListener('ended', () => {
    isPlaying.value = false
    ended?.()
  })
  audio.addEventListener('error', () => audio.hasAttribute('src') && toast('播放错误'))

  /** Plays another sound, or goes on with the present one. */
  async function play(address?: string) {
    if (address) audio.src = address
    try {
      await audio.play()
    } catch (error) {
      // Phones let sound start by itself only after the first tap: then there is the button.
      console.info('sound not started', error)
    }
  }

  let resumption: ReturnType<typeof setTimeout> | undefined
  onPageHide(() => {
    clearTimeout(resumption)
    wasPlaying ||= isPlaying.value
    audio.pause()
  })
  onPageShow(() => {
    if (!resumes || !wasPlaying) return
    resumption = setTimeout(() => {
      wasPlaying = false
      void play()
    }, resumeMs)
  })
  onScopeDispose(() => {
    clearTimeout(resumption)
    audio.pause()
    audio.removeAttribute('src')
  })
  return { isPlaying: readonly(isPlaying), play, pause: () => audio.pause() }
}
