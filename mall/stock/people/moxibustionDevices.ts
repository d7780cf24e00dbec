import type { CommandRecord, KnownDevice } from '@/routes/customAddons2/Moxibustion/api'
import { slice } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from './people'

interface LinkedDevice extends KnownDevice {
  userId: number
  commands: CommandRecord[]
}

const seconds = (ms: number) => Math.floor(ms / 1000)

/** Who has linked which device: the first is known, the second has expired, and nobody has met the third. */
export const moxibustionDevices = slice((mall): LinkedDevice[] => {
  const now = mall.now()
  const common = { userId: demoPeople.shopper.user_id, connect_time: seconds(now - 3 * dayMs) }
  const used = (ageMinutes: number, desc: string, command_desc: string, status = 1) => ({
    desc,
    command_desc,
    created_at: seconds(now - 3 * dayMs) - ageMinutes * 60,
    status,
  })
  return [
    {
      ...common,
      id: 1,
      device_num: 'moxibustion_01-5F9B34FB',
      end_time: seconds(now + 300 * dayMs),
      commands: [
        used(1, '关闭点火', 'Ignition off'),
        used(2, '关闭点火', 'Ignition off', 0),
        used(25, '调至4档', 'Gear 4'),
        used(30, '开启点火', 'Ignition on'),
      ],
    },
    {
      ...common,
      id: 2,
      device_num: 'moxibustion_02-5F9B34FB',
      end_time: seconds(now - dayMs),
      commands: [],
    },
  ]
})
