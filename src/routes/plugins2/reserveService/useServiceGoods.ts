import { onPageShowAgain, onReturn, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useAppEvent } from '@/utils/page/eventHub'
import { nearPlace } from '@/utils/place/nearPlace'
import { Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useScene } from '@/utils/session/entry'
import { logGoodsInviter } from '@/utils/session/goodsInviter'
import { reserveApi, type bookingQuery, type ReserveGoods } from './api'
import { EmployeeSelection } from './providers'

export interface ServiceGoods {
  goods: ReserveGoods
  /** 0: the mall itself serves. */
  storeId: number
  /** `EmployeeSelection` */
  selection: number
}

/** The service that somebody opened by a link or a scanned code. */
export function useServiceGoods(opened: typeof bookingQuery) {
  const page = usePage()
  const findScene = useScene()
  void logGoodsInviter(opened.goods_id)

  async function ofStore(goods_id: number, store_id: number): Promise<ServiceGoods> {
    const { goods, reserve, store } = await reserveApi.storeGoods({ goods_id, store_id, ...nearPlace() })
    if (store && !store.id) {
      const closed = { code: 1, msg: '当前门店已关闭服务', data: null }
      toast(closed.msg)
      page.backLater()
      throw new Refusal(closed)
    }
    // A store that doesn't say so sends nobody of its own choice.
    const selection = reserve?.reserve_setting?.employee_selection || EmployeeSelection.required
    return { goods, storeId: store_id, selection }
  }

  const service = useLoad(async (): Promise<ServiceGoods> => {
    const found = await findScene()
    const scene = found === 'no' ? undefined : found
    const goods_id = scene?.item_id || opened.goods_id
    const store_id = scene?.store_id || (opened.pageType === 1 && opened.store_id)
    if (store_id) return ofStore(goods_id, store_id)
    const goods = await reserveApi.goods({ goods_id, addonsFields: ['system_score'] })
    return { goods, storeId: 0, selection: goods.employee_selection ?? 0 }
  })
  /** The earliest of a service's own times comes with it: it may have gone by, or been taken, meanwhile. */
  function refreshTimes() {
    if (service.data && service.data.goods.reserve?.reserve_type !== 1) void service.load()
  }
  onPageShowAgain(refreshTimes)
  onReturn(refreshTimes)
  // Members have prices of their own.
  useAppEvent('loginSuccess', () => void service.load())
  return service
}
