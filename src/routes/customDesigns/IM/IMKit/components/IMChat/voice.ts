import { computed, ref } from 'vue'
import { useAudio } from '@/platform/audio'

/** Plays the voice messages of a chat, one at a time. */
export function useVoice() {
  const started = ref('')
  const { isPlaying, play, pause } = useAudio()
  const playing = computed(() => (isPlaying.value ? started.value : ''))

  function toggle(messageID: string, address: string) {
    if (playing.value === messageID) return pause()
    started.value = messageID
    void play(address)
  }
  return { playing, toggle }
}
