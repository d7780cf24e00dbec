/*
 * Runs one store's devices and its clerks. Starting a device puts a record at the front of its
 * starts, and the start counts, the record list and the warranty reports all work on those same
 * starts. The clerks are a separate set of member ids; the right to start a device comes from the
 * fixed roles instead, so choosing someone as a clerk doesn't give it.
 */
import {
  clerkApi,
  deviceApi,
  Standing,
  startRecordApi,
  WarrantyStatus,
  type DeviceRecord,
  type StartRecordRow,
} from '@/routes/customDesigns/Obrena/Store/api'
import { pause } from '@/platform/pause'
import { answer, refuse, slice, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, members } from '../../stock/people/people'

const folder = '/customDesigns/Obrena/Store'
sample(`${folder}/index`, {}, { title: '设备门店' })
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/deviceInfo`, { role: 0, code: 'OB-1001' })
sample(`${folder}/deviceInfo`, { role: 1, code: 'OB-1003' })
sample(`${folder}/deviceList`)
sample(`${folder}/startRecord`, { deviceId: 1 })
sample(`${folder}/startRecord`, { deviceId: 4 })
sample(`${folder}/clerkList`)
sample(`${folder}/vipList`)

/** The shopper has both roles, the promoter works there, others have none. */
const roles: Record<number, { standing: string; admin_standing?: string }> = {
  [demoPeople.shopper.user_id]: { standing: '店员', admin_standing: '管理员' },
  [demoPeople.promoter.user_id]: { standing: '店员' },
}

/**
 * The stored form of a device. Its start count isn't kept but taken from starts for each answer,
 * so the two can't drift apart.
 */
interface Device extends DeviceRecord {
  /** Newest first, with who has made each, and in which role. */
  starts: { start: StartRecordRow; by: number; as: number }[]
}

/**
 * Every start gets this duration, the prepared ones as well as those made by deviceApi.start.
 */
const minutes = 45
/** One store's devices: off, running and broken, and one that nobody has started yet. */
const devices = slice((mall): Device[] =>
  (['关机', '开机', '故障', '关机'] as const).map((status, index) => ({
    id: index + 1,
    device: `OB-${1001 + index}`,
    status,
    ...(status === '故障' && { state: '水温传感器无信号' }),
    starts:
      index === 3
        ? []
        : Array.from({ length: 14 - index * 4 }, (_, back) => ({
            start: {
              id: 100 * (index + 1) + 14 - back,
              nickname: members[(back + index) % members.length]?.nickname ?? '',
              created_at: Math.floor(mall.now() / 1000) - (back + 1) * 31_000,
              duration: minutes,
              is_warranty: Number(back < 6),
              // The newest ones haven't been reported.
              ...(back > 1 && { warranty_status: (back - 2) % 3 }),
            },
            by: demoPeople.shopper.user_id,
            as: back % 3 ? Standing.staff : Standing.admin,
          })),
  })),
)

/**
 * Replaces the starts by their number, which is 14, 10, 6 and 0 for the four devices at first.
 */
const recordOf = ({ starts, ...device }: Device) => ({ ...device, start_num: starts.length })
const deviceBy = (visit: Visit, code: string) =>
  visit.of(devices).find(({ device }) => device === code) ?? refuse('没有找到该设备')

answer(deviceApi.me, (_, visit) => {
  const { user_id: id, nickname: nickName, avatar_url } = visit.user
  const role = roles[id]
  // Counts this user's starts in one role over all devices. At first the shopper has 19 as staff
  // and 11 as admin, since every third prepared start, beginning with the newest, is an admin's.
  const startsAs = (standing: number) =>
    visit
      .of(devices)
      .flatMap(({ starts }) => starts)
      .filter((start) => start.by === id && start.as === standing).length
  // For a user without a role both spreads add nothing, so the counts are missing rather than
  // zero.
  return {
    id,
    nickName,
    avatar_url,
    ...role,
    ...(role && { start_num: String(startsAs(Standing.staff)), admin_start_num: startsAs(Standing.admin) }),
  }
})
answer(deviceApi.devices, (page, visit) => paged(visit.of(devices).map(recordOf), page))
answer(deviceApi.device, ({ code }, visit) => recordOf(deviceBy(visit, code)))
answer(deviceApi.start, async ({ code, standing }, visit) => {
  // As long as devices take: the answer comes after both taps of a double one.
  await pause(120)
  // No wait follows from here on, so the status test and the change can't be split by another
  // call: the second of two taps finds the device running and is refused.
  const device = deviceBy(visit, code)
  const { user_id: by, nickname } = visit.user
  if (!roles[by]) refuse('您不是该门店的店员')
  if (device.status === '故障') refuse('设备故障，请联系维修')
  if (device.status === '开机') refuse('设备正在运行')
  device.status = '开机'
  // Added at the front to keep the newest first. It has no warranty_status yet, which is what lets
  // it be reported later. created_at is text here but a number in the prepared starts, both in
  // whole seconds.
  device.starts.unshift({
    start: {
      id: visit.mall.nextId(),
      nickname,
      created_at: String(Math.floor(visit.now / 1000)),
      duration: minutes,
      is_warranty: 1,
    },
    by,
    as: standing,
  })
  return null
})

answer(startRecordApi.list, ({ id, ...page }, visit) => {
  const device = visit.of(devices).find((one) => one.id === id) ?? refuse('没有找到该设备')
  // Only the start itself goes out; by and as stay in the store.
  const rows = device.starts.map(({ start }) => start)
  return { ...paged(rows, page), device: device.device }
})
answer(startRecordApi.reportForWarranty, ({ start_id }, visit) => {
  // The request names no device, so all are searched. The list holds the stored starts themselves,
  // not copies, so the status set below lasts.
  const all = visit.of(devices).flatMap(({ starts }) => starts.map(({ start }) => start))
  const start = all.find(({ id }) => id === start_id) ?? refuse('启动记录不存在')
  // Compared with undefined because a status can be 0: the third newest prepared start has (2 - 2)
  // % 3. A plain truth test would take that one as not reported.
  if (start.warranty_status !== undefined) refuse('该记录已申请保修')
  start.warranty_status = WarrantyStatus.running
  return null
})

/** The members who work in the store. */
const clerks = slice(() => new Set(members.slice(0, 4).map(({ id }) => id)))
/**
 * Without a keyword the empty default is contained in every text, so all members are found.
 */
const found = (keyword = '') =>
  members.filter(({ nickname, mobile }) => nickname.includes(keyword) || mobile.includes(keyword))

answer(clerkApi.clerks, ({ keyword, ...page }, visit) =>
  paged(
    found(keyword)
      .filter(({ id }) => visit.of(clerks).has(id))
      .map(({ id: user_id, nickname, avatar_url, mobile }) => ({ user_id, nickname, avatar_url, mobile })),
    page,
  ),
)
answer(clerkApi.remove, ({ clerkId }, visit) => {
  // Deleting an id that isn't in the set does nothing, so a repeated request has the same result.
  for (const id of clerkId) visit.of(clerks).delete(id)
  return null
})
// Lists members whether they are clerks or not; is_already is 1 for those already in the set and 0
// for the others.
answer(clerkApi.members, ({ keyword, ...page }, visit) =>
  paged(
    found(keyword).map((member) => ({ ...member, is_already: Number(visit.of(clerks).has(member.id)) })),
    page,
  ),
)
answer(clerkApi.choose, ({ clerkId }, visit) => {
  for (const id of clerkId) visit.of(clerks).add(id)
  return null
})
