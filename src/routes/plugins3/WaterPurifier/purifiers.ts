import type { RecordContent } from '@/modules/records/types'
import { told } from '@/utils/values/told'
import type { PurifierDevice } from './api'

export const purifierBlue = '#1a66ff'

export const isActivated = ({ activate_status }: PurifierDevice) => activate_status === 1

/** A purifier with its number and how long it serves. */
export function purifierRecord(device: PurifierDevice) {
  const { device_id, device_name, cover_pic, purified_water_volume, activate_at, expire_at, fail_at } = device
  return {
    title: told`设备编号：${device_id}`,
    goods: [
      {
        pic_url: cover_pic,
        goods_name: told`设备名称：${device_name}` ?? '',
        note: `累计净水量：${purified_water_volume || 0}L`,
      },
    ],
    lines: {
      '激活时间：': activate_at || '无',
      '到期时间：': expire_at || '无',
      '失效时间：': fail_at || undefined,
    },
  } satisfies RecordContent
}

/** How the mall calls its state, for records whose signs are coloured alike everywhere. */
export const purifierStatus = (device: PurifierDevice): RecordContent['status'] => ({
  text: device.activate_status_text,
  tone: isActivated(device) ? 'good' : 'bad',
})
