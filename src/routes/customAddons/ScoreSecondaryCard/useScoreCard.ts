import { watch } from 'vue'
import { usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { locateOnce } from '@/utils/place/location'
import { nearPlace } from '@/utils/place/nearPlace'
import { Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useScene } from '@/utils/session/entry'
import { scoreCardApi } from './api'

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
