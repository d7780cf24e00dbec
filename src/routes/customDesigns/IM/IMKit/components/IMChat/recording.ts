/*
 * Turns a press on the voice bar into a voice message. A press that lasts long enough asks for the
 * microphone and starts the recorder; moving the finger decides between sending and dropping, and
 * releasing it, or the time limit, ends the recording. Since opening the microphone takes time,
 * every press has an object of its own, and a recorder that is ready only after its press has
 * ended isn't started.
 */
import { computed, onScopeDispose, ref } from 'vue'
import { onPageHide } from '@/platform/pages'
import { dropRecording, startRecorder, stopRecorder } from '@/platform/recorder'
import { toast } from '@/platform/toast'
import { sendUnchecked } from './sending'
import { showMicDeniedModal, withMicPermission } from './microphone'
import { useRoom } from './room'

const pressMs = 350
const shortestMs = 1000
const longestMs = 60_000

/** What releasing the finger will do, by how far it has slid up in px. */
function slideOf(px: number) {
  // Exactly 150 px still sends, 151 cancels. Sliding down gives a negative number and changes
  // nothing.
  if (px > 150) return { touchBarText: '抬起取消', modalText: '松开手指 取消发送', cancels: true }
  return { touchBarText: '抬起发送', modalText: px > 50 ? '继续上滑可取消' : '正在录音', cancels: false }
}

/** Records as long as a finger holds the bar, and sends that. `giveUp`: the person won't lend the microphone. */
export function useRecording(giveUp: () => void) {
  const { conversation } = useRoom()
  const isRecording = ref(false)
  const slid = ref(0)
  const slide = computed(() => slideOf(slid.value))

  /** The press that holds the bar; the recorder may start long after it has ended. */
  let press: object | undefined
  let pressTimer: ReturnType<typeof setTimeout> | undefined
  let limit: ReturnType<typeof setTimeout> | undefined
  let startedAt = 0
  /** Where the finger came down. */
  let referenceHeight = 0

  function resetRecorder() {
    clearTimeout(limit)
    isRecording.value = false
    slid.value = 0
  }

  function onRecordError(error: unknown) {
    console.info('[Audio] Recorder error:', error)
    resetRecorder()
    const text = error instanceof Error ? error.message : ''
    // The recorder's errors are told apart by their message only: one that speaks of permission
    // opens the settings dialog, another is shown as it is.
    if (/auth|permission/i.test(text)) void showMicDeniedModal(giveUp)
    else toast(text || '录音失败，请重试')
  }

  async function start(mine: object) {
    try {
      // Asked by identity, not by whether any finger is down: a second press meanwhile has another
      // object and can't revive the first one's start.
      if (!(await startRecorder(() => press === mine))) return
      startedAt = Date.now()
      isRecording.value = true
      limit = setTimeout(stop, longestMs)
    } catch (error) {
      onRecordError(error)
    }
  }

  // The default is worked out at the call, before `resetRecorder` sets the slide back to 0. The
  // time limit calls without an argument, so a finger at 200 px drops the recording then too.
  async function stop({ drops = slide.value.cancels } = {}) {
    // Lets the ending come twice: when the limit has already sent the recording, the later release
    // finds nothing to do.
    if (!isRecording.value) return
    const isTooShort = Date.now() - startedAt < shortestMs
    // Kept before the waiting, so that the voice goes to the chat as it was when the recording
    // ended.
    const chat = conversation.value
    resetRecorder()
    try {
      if (drops || isTooShort) {
        if (!drops) toast('录音时间太短')
        return await dropRecording()
      }
      const { file, duration } = await stopRecorder()
      const voice = { tempFilePath: file.path, fileSize: file.size, duration }
      if (chat) await sendUnchecked(chat, { type: 'voice', payload: { file: voice } })
    } catch (error) {
      onRecordError(error)
    }
  }

  const heightOf = ({ changedTouches }: TouchEvent) => changedTouches[0]?.clientY ?? 0
  function handleTouchStart(event: TouchEvent) {
    const mine = (press = {})
    referenceHeight = heightOf(event)
    pressTimer = setTimeout(() => withMicPermission(() => start(mine), giveUp), pressMs)
  }
  function handleTouchMove(event: TouchEvent) {
    // Measured from where the finger came down: from 700 to 500 is 200 px up. Moves before the
    // recorder runs are ignored.
    if (isRecording.value) slid.value = referenceHeight - heightOf(event)
  }
  function release(ending?: { drops: boolean }) {
    // Each step ends another stage: the timer a press under 350 ms, the cleared `press` a
    // microphone that is still opening, and `stop` a running recording.
    clearTimeout(pressTimer)
    press = undefined
    void stop(ending)
  }
  // Leaving the page, the end of the component and a cancelled touch were not meant as sending, so
  // they drop whatever the slide says.
  const drop = () => release({ drops: true })
  onPageHide(drop)
  onScopeDispose(drop)

  return {
    isRecording,
    touchBarText: computed(() => (isRecording.value ? slide.value.touchBarText : '按住说话')),
    modalText: computed(() => slide.value.modalText),
    /** For the bar. */
    holding: {
      onTouchstart: handleTouchStart,
      onTouchmove: handleTouchMove,
      onTouchend: () => release(),
      // A call comes in, say.
      onTouchcancel: drop,
    },
  }
}
