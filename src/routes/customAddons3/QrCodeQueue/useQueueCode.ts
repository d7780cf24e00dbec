import { useCodeVisit } from '@/modules/codeVisit/useCodeVisit'
import { useQuery } from '@/platform/pages'
import { keepInviter } from '@/store/inviter'
import { qrCodeQueueApi } from './api'

/** The code of a queue, which a scene holds with the person who has shared it. */
export function useQueueCode(use: (codeId: number) => Promise<unknown>) {
  const { scene, qr_code_id: given } = useQuery({ scene: '', qr_code_id: 0 })

  async function readScene() {
    const { qr_code_id, pid } = await qrCodeQueueApi.getSceneInfo({ scene }, { showLoading: true })
    keepInviter(pid)
    return qr_code_id || 0
  }
  return useCodeVisit(scene ? readScene : given, use)
}
