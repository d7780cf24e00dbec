import { computed, h, shallowRef } from 'vue'
import { startLoading } from '@/platform/loading'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { savePicture } from '@/utils/sharing/savePicture'
import { customProApi, type UserCustomConfig } from './api'
import { boxChoice } from './boxChoice'
import { printScene, storeDesign } from './printDesign'
import { savedBefore } from './savedBefore'
import type { Scene } from './scene'
import type { LabelDesign } from './useLabelDesign'

async function locked<Done>(words: string, work: () => Promise<Done>) {
  const stop = startLoading(words, { locks: true })
  try {
    return await work()
  } finally {
    stop()
  }
}

/** Shows a design as it will be, and saves it with the box that it is for: for the order, or until a wine is chosen. */
export function useDesignSaving(
  scene: Scene,
  design: LabelDesign,
  { is_new, fontsCome }: { is_new: string; fontsCome: () => Promise<unknown> },
) {
  const page = usePage()
  const box = boxChoice.get()

  const saved = shallowRef<Partial<UserCustomConfig>>()
  /** Asked for again where it hasn't come: without it a save would take away the wine that was chosen before. */
  const savedConfig = async () => (saved.value ??= await savedBefore(is_new))
  savedConfig().catch(reportFailure)

  const { submit: preview } = useSubmit(async () => {
    const drawn = await locked('生成中...', async () => {
      await fontsCome()
      return printScene(scene, design)
    })
    if (page.isLeaving()) return
    const picture = URL.createObjectURL(drawn)
    // Whoever has seen the box goes on with the bottle.
    design.show('bottle')
    const isWanted = await askModal({
      title: '效果预览',
      content: () => h('img', { src: picture, alt: '', style: 'width: 100%' }),
      confirmText: '保存到相册',
      cancelText: '继续定制',
    })
    if (isWanted) await savePicture(picture)
    URL.revokeObjectURL(picture)
  })

  const { submit: save, busy } = useSubmit((next: 'order' | 'wine') =>
    locked('上传配置中...', async () => {
      const { wine_config = {} } = await savedConfig()
      await fontsCome()
      const { goods_id, num, attr_id, attrValue } = box
      const preview_pic = await storeDesign(scene, design)
      const wine_box_config = { goods_id, num, attr_id, attrValue, preview_pic }
      await customProApi.toSaveConfig({ wine_config, wine_box_config })
      if (next === 'order') page.open('./orderSubmit', { type: 'buy_now' })
      else page.open('./wineBody/index', { is_new: 0, capacity: attrValue, num })
    }),
  )

  return {
    /** What is being ordered: the box, or the wine that was chosen before it. */
    params: computed(() => (is_new === '1' ? box : (saved.value?.wine_config ?? {}))),
    preview,
    save,
    busy,
  }
}
