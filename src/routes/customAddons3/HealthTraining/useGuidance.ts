import { computed, watch } from 'vue'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { showTip } from './tip'
import type { Training } from './training'
import { useTrainerConfig } from './useTrainerConfig'

/** What the mall tells of a training; how it is done by itself, until the person wants that no more. */
export function useGuidance({ guidance, isGuided }: Training) {
  const page = usePage()
  const config = useTrainerConfig()
  const words = computed(() => guidance(config.value))

  const hasVideo = () => Boolean(words.value.video?.videoUrl)
  const showVideo = () =>
    showTip({ title: '指导视频', video: words.value.video, content: hasVideo() ? '' : '暂无视频' })
  const openVideoPopup = () => (hasVideo() ? showVideo() : toast('暂无视频'))
  const explain = () => showTip({ title: '说明', content: words.value.text })

  async function guide() {
    const wantsVideo = await showTip({
      title: '肺活训练指导文案',
      content: words.value.tips,
      buttonText: '观看指导视频',
      hidden: isGuided,
    })
    if (wantsVideo) await showVideo()
  }
  watch(config, () => {
    if (!isGuided.get()) page.later(0, guide)
  })

  return { openVideoPopup, explain }
}
