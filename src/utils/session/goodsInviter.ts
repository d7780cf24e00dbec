import { goodsApi } from '@/utils/api/goods'
import { getScene, visitedAddress } from './entry'
import { reportFailure } from '@/utils/server/failure'

/** Tells the mall whose share or poster led to these goods; says nothing of goods found in another way. */
export async function logGoodsInviter(goodsId: number) {
  const { query } = visitedAddress() ?? {}
  const scene = await getScene()
  if (scene !== 'no') {
    const reply = await goodsApi.setInviter
      .reply({ pid: scene.pid, goods_id: scene.item_id })
      .catch(() => undefined)
    console.info('inviter of the poster', reply?.msg)
  } else if (query?.pid && query.mtaShareFlag === '1') {
    await goodsApi.setInviter({ pid: query.pid, goods_id: goodsId }).catch(reportFailure)
  }
}
