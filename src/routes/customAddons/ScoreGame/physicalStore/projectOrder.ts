import { usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { nearPlace } from '@/utils/place/nearPlace'
import type { ScoreOrderParams } from './api'

type Chosen = Pick<ScoreOrderParams, 'shop_id' | 'project_id' | 'project_source_id' | 'device_code'>

/** Goes on to the order of a project, with who or what is to serve it; back leads to the page before this one. */
export function useProjectOrder() {
  const page = usePage()
  return (chosen: Chosen) => {
    const params: ScoreOrderParams = {
      num: 1,
      ...chosen,
      location_style: useRootStore().globalLocationStyle,
      address_id: 0,
      ...nearPlace(),
    }
    page.redirect('/customAddons/ScoreGame/physicalStore/submit', { type: 'buy_now', params })
  }
}
