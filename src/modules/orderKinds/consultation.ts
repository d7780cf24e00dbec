import type { WebPage } from '@/components/webPage'
import { formatAddress, handOver } from '@/platform/pages'
import { prescriptionOnly } from '@/utils/api/records/goods'
import type { OrderRecord } from '@/utils/api/records/order'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { reportFailure } from '@/utils/server/failure'
import { isInstallAddons } from '@/utils/mall/addons'
import { getPlatform } from '@/utils/server/platformCode'

export const prescriptionApi = coreApi('cloud-prescription/v1/default', {
  /** The doctor's page for a created order. */
  link: get<{ order_id: number; device_type: string }, { url: string }>('get-prescription-url', {
    texts: ['device_type'],
  }),
})

/** No doctor has decided yet. */
export const awaitsDoctor = ({ goods_subtype, orderPrescriptionDetails }: OrderRecord) =>
  goods_subtype === prescriptionOnly && !orderPrescriptionDetails?.prescription_status

/** What the doctor has decided; empty before that. */
export function consultationResult({ orderPrescriptionDetails }: OrderRecord) {
  const { prescription_status, prescription_err_msg = '' } = orderPrescriptionDetails ?? {}
  if (prescription_status === 1) return '开方成功'
  return prescription_status === -1 ? `开方失败：${prescription_err_msg}` : ''
}

/** Where the payment of goods on prescription leads: to a doctor, who asks the questions. Nowhere if that can't be told. */
export async function consultationPage(orderId: number | undefined) {
  if (!orderId || !isInstallAddons('CloudPrescription')) return undefined
  try {
    const { url } = await prescriptionApi.link({ order_id: orderId, device_type: getPlatform() })
    // He sees and hears them, unlike a page that a mere link names.
    const name = handOver({ url, rights: ['camera', 'microphone'] } satisfies WebPage)
    const route = '/customAddons2/DunmerePharmacy/Telemedicine/index'
    return formatAddress({ route, query: { url, name } })
  } catch (failure) {
    reportFailure(failure)
    return undefined
  }
}
