import { watch } from 'vue'
import { usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { keepPhonePlace } from '@/utils/place/location'
import { nearPlace } from '@/utils/place/nearPlace'
import { Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useScene } from '@/utils/session/entry'
import { scoreCardApi } from './api'

/** How far a card's shops are depends on where the person is: asks for them anew once that is known. */
export function locateOnce(located: () => Promise<void>) {
  if (useRootStore().location) return
  keepPhonePlace().then(located, (error) => console.info('获取位置失败:', error))
}

/** The card that the page's link or poster names. */
export function useScoreCard(linked: number) {
  const page = usePage()
  const root = useRootStore()
  const findScene = useScene()

  const card = useLoad(async () => {
    const found = await findScene()
    const id = found === 'no' ? linked : Number(found.id)
    if (!id) throw new Refusal({ code: 1, msg: '参数有误！', data: null })
    const shown = await scoreCardApi.card({ id, ...nearPlace() })
    page.setTitle(shown.name)
    return shown
  })
  locateOnce(card.load)
  watch(
    () => root.token,
    (token) => token && card.load(),
  )
  return card
}
