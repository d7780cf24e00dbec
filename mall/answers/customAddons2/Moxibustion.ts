/*
 * Keeps the moxibustion devices of each member and a log of the commands sent to them. Connecting
 * creates or refreshes a device and returns its id, which the other device requests then need.
 * Those go through deviceOf, which looks only among the visitor's own devices. Command frames are
 * stored as readable words in two languages, newest first.
 */
import { moxibustionApi } from '@/routes/customAddons2/Moxibustion/api'
import { link } from '../../decoration/block'
import { answer, refuse, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { moxibustionDevices } from '../../stock/people/moxibustionDevices'

const folder = '/customAddons2/Moxibustion'
sample(`${folder}/index`, {}, { title: '艾灸仪' })
sample(`${folder}/operationList`, { deviceId: 1, deviceName: 'moxibustion_01' })

const seconds = (ms: number) => Math.floor(ms / 1000)

const ownDevices = (visit: Visit) =>
  visit.of(moxibustionDevices).filter(({ userId }) => userId === visit.user.user_id)

const deviceOf = (visit: Visit, id: number) =>
  ownDevices(visit).find((device) => device.id === id) ?? refuse('设备不存在')

answer(moxibustionApi.getConfig, (_, visit) => ({
  banner: [
    { img_url: '/static/banner/therapy.svg', img_link: { params: link('/plugins/pages/goods/list') } },
    { img_url: '/static/banner/tea.svg' },
  ],
  device_log: ownDevices(visit).map(({ id, device_num, connect_time, end_time }) => ({
    id,
    device_num,
    connect_time,
    end_time,
  })),
  is_translation: 1,
  contact: ['400-820-0000', 'moxa-care'],
}))

answer(moxibustionApi.connectDevice, ({ device_num }, visit) => {
  const connect_time = seconds(visit.now)
  // A device the member has connected before keeps its id and its log and only gets a new time.
  // The same number under another member counts as a separate device.
  const known = ownDevices(visit).find((device) => device.device_num === device_num)
  if (known) return { id: Object.assign(known, { connect_time }).id }
  const devices = visit.of(moxibustionDevices)
  // Counts the devices of all members, not just the visitor's. The ids stay unique only while
  // devices are never removed from the list.
  const id = devices.length + 1
  devices.push({ id, userId: visit.user.user_id, device_num, connect_time, commands: [] })
  return { id }
})

answer(moxibustionApi.disconnectDevice, ({ device_id }, visit) => {
  deviceOf(visit, device_id)
  return null
})

const switched: Record<string, [string, string]> = {
  '0x80': ['点火', 'Ignition'],
  '0x82': ['旋转', 'Rotation'],
  '0x83': ['语音', 'Voice'],
}

/** What a frame has told the device, in both languages. */
function wordsOf(frame: string) {
  // Only the fourth and the sixth field matter. With '0x80' and '0x01' there, Number gives 1 and
  // the words are "Ignition on"; a sixth field of '0x00' makes it "off". A code not in the table
  // is read as a gear, so '0x03' becomes "Gear 3".
  const [, , , code = '', , value] = frame.split(',')
  const gear = Number(value)
  const [desc, command_desc] = switched[code] ?? []
  if (!desc) return { desc: `调至${gear}档`, command_desc: `Gear ${gear}` }
  return { desc: `${gear ? '开启' : '关闭'}${desc}`, command_desc: `${command_desc} ${gear ? 'on' : 'off'}` }
}

answer(moxibustionApi.setCommandData, ({ device_id, command_data }, visit) => {
  const { commands } = deviceOf(visit, device_id)
  const created_at = seconds(visit.now)
  // Frames of one request keep their order and go before the older ones: A and B, then C, are
  // stored as C, A, B. This changes the device's own array, which getCommandData pages through.
  commands.unshift(...command_data.map((frame) => ({ ...wordsOf(frame), created_at, status: 1 })))
  return null
})

answer(moxibustionApi.getCommandData, ({ device_id, ...page }, visit) =>
  paged(deviceOf(visit, device_id).commands, page),
)
