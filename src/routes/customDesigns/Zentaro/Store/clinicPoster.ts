import { pageCode, showPoster } from '@/components/poster'
import { splicUrl } from '@/utils/sharing/share'
import { useMall } from '@/utils/mall/mall'
import type { ZentaroStaffInfo } from '@/utils/session/backOffices'

const centred = { x: 150, align: 'center', maxW: 260 } as const

/** The poster whose code brings patients to the clinic; it names who recommends it. */
export function showClinicPoster(clinic: string, { account = '', avatar }: Partial<ZentaroStaffInfo>) {
  return showPoster(async () => ({
    width: 300,
    height: 400,
    items: [
      { text: clinic, y: 28, fontSize: 18, bold: true, ...centred },
      { text: '扫码预约检查、查看报告', y: 58, fontSize: 12, color: '#8a9099', ...centred },
      {
        url: await pageCode(splicUrl('/customDesigns/Zentaro/Outpatient/index')),
        x: 55,
        y: 92,
        w: 190,
        h: 190,
      },
      { url: avatar || useMall().default_avatar, x: 130, y: 306, w: 40, h: 40, r: 20, isExtra: true },
      { text: account, y: 358, fontSize: 13, ...centred },
    ],
  }))
}
