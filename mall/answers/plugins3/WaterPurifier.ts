/*
 * Plays the part of the water purifier service: a member's devices, their activation and exchange,
 * after-sales requests, and the devices of the team. The purifiers slice ties each device to its
 * owner, and recordOf refuses a device id that belongs to another member. Activation takes a code
 * from the visitor's orders and notes it in usedCodes, so that it works once. After-sales requests
 * start from seeds built on that slice, while the team's devices are a slice of their own that
 * activation doesn't touch.
 */
import { purifiersAround } from '@/platform/demoDevices/makersKits'
import {
  purifierApi,
  type PurifierAfterSale,
  type PurifierDevice,
  type TeamPurifierRow,
} from '@/routes/plugins3/WaterPurifier/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { activationCodes, usedCodes } from '../../stock/orders/activationCodes'
import { orders } from '../../stock/orders/orders'
import { demoPeople, friends } from '../../stock/people/people'
import { hasTeam } from '../../stock/people/teamOrders'

const folder = '/plugins3/WaterPurifier'
/**
 * Defaults are evaluated from left to right, so broken can fall back on working when the kit has a
 * single purifier. With none at all, refuse is called while the module loads.
 */
const [working = refuse('附近没有净水器'), broken = working] = purifiersAround

sample(`${folder}/equipment_list`, {}, { title: '净水器' })
sample(`${folder}/equipment_detail`, { id: 1, deviceId: working.deviceId })
sample(`${folder}/activate/index`, { deviceId: 'F4:12:FA:00:00:03' })
sample(`${folder}/Sales/index`, { id: 2 })
sample(`${folder}/Sales/apply_sales`, { id: 2 })
sample(`${folder}/Sales/change_equipment`, { id: 2 })

const picture = '/static/goods/purifier-white.svg'
const active = { activate_status: 1, activate_status_text: '已激活' }
const inactive = { activate_status: 0, activate_status_text: '未激活' }
/**
 * A plain 365 days; leap years are not regarded.
 */
const yearMs = 365 * dayMs

interface Owned {
  userId: number
  device: PurifierDevice
  /** That activated it here. */
  code?: string
}

const purifiers = slice((mall): Owned[] => {
  // The first purifier was activated 45 days ago and has 320 days left. The third started a year
  // earlier, so it ran out 45 days ago, which is also its fail_at.
  const activatedAt = mall.now() - 45 * dayMs
  const devices: PurifierDevice[] = [
    {
      id: 1,
      device_id: working.deviceId,
      device_name: '厨房净水器',
      cover_pic: picture,
      ...active,
      purified_water_volume: '326.5',
      activate_at: timeText(activatedAt),
      expire_at: timeText(activatedAt + yearMs),
    },
    {
      id: 2,
      device_id: broken.deviceId,
      device_name: '办公室净水器',
      cover_pic: picture,
      ...inactive,
    },
    {
      id: 3,
      // Out of reach.
      device_id: 'F4:12:FA:00:00:09',
      device_name: '爸妈家的净水器',
      cover_pic: picture,
      ...active,
      purified_water_volume: 1280,
      activate_at: timeText(activatedAt - yearMs),
      expire_at: timeText(activatedAt),
      fail_at: timeText(activatedAt),
    },
  ]
  return devices.map((device) => ({ userId: demoPeople.shopper.user_id, device }))
})

const ownPurifiers = (visit: Visit) =>
  visit.of(purifiers).filter(({ userId }) => userId === visit.user.user_id)

/**
 * Looks among the visitor's purifiers only, so another member's id reads as not existing.
 */
const ownPurifier = (id: number, visit: Visit) =>
  ownPurifiers(visit).find(({ device }) => device.id === id) ?? refuse('设备不存在')

/** The record of a purifier that has one; refused when it is somebody else's. */
function recordOf(deviceId: string, visit: Visit) {
  // The search has to cover all members. Limited to the visitor's own, it would report somebody
  // else's purifier as not registered. An undefined result means that nobody has it.
  const found = visit.of(purifiers).find(({ device }) => device.device_id === deviceId)
  return found && found.userId !== visit.user.user_id ? refuse('该设备已被其他会员激活') : found
}

answer(purifierApi.devices, (page, visit) =>
  paged(
    ownPurifiers(visit).map(({ device }) => device),
    page,
  ),
)
answer(purifierApi.device, ({ id }, visit) => ownPurifier(id, visit).device)

answer(purifierApi.identify, ({ device_id }, visit) => {
  const found = recordOf(device_id, visit)?.device
  // The empty reply stands both for an unknown device and for the visitor's own one that isn't
  // active yet.
  return found?.activate_status === 1 ? { id: found.id } : {}
})

answer(purifierApi.activate, ({ device_id, activate_code, device_name }, visit) => {
  const known = recordOf(device_id, visit)
  // Its reply got lost.
  if (known?.code === activate_code) return { id: known.device.id }
  // This must come after the test for the same code, or a repeated request would be refused
  // although its first try succeeded.
  if (known?.device.activate_status === 1) return refuse('该设备已激活')
  if (device_id === broken.deviceId) return refuse('设备数据有问题，请申请售后或更换设备')
  // Only codes from the visitor's own orders count, so a code from another member's order is
  // refused as wrong.
  const codes = visit.of(orders).ofUser(visit.user.user_id).flatMap(activationCodes)
  if (!codes.includes(activate_code)) return refuse('激活码有误，请核对订单中的激活码')
  if (visit.of(usedCodes).has(activate_code)) return refuse('激活码已使用')
  // The code is marked as used after the last check, so a refused attempt doesn't spend it.
  visit.of(usedCodes).add(activate_code)
  const device: PurifierDevice = {
    id: visit.mall.nextId(),
    device_id,
    device_name,
    cover_pic: picture,
    ...active,
    activate_at: timeText(visit.now),
    expire_at: timeText(visit.now + yearMs),
  }
  // The code is kept with the record because the test for a lost reply compares against it.
  visit.of(purifiers).unshift({ userId: visit.user.user_id, device, code: activate_code })
  return { id: device.id }
})

answer(purifierApi.change, ({ id, device_id }, visit) => {
  const { device } = ownPurifier(id, visit)
  // Choosing the same device again succeeds without a change. It has to be tested first, since
  // recordOf would find this very purifier and the next line would refuse it.
  if (device.device_id === device_id) return null
  // A device of another member is already refused inside recordOf, so a record found here is the
  // visitor's own.
  if (recordOf(device_id, visit)) return refuse('该设备已在您的设备列表中')
  // The purifier keeps its id and any running term: one with 320 days left still has 320 after the
  // exchange. One that was never activated starts a full year now.
  Object.assign(device, {
    device_id,
    ...active,
    activate_at: device.activate_at ?? timeText(visit.now),
    expire_at: device.expire_at ?? timeText(visit.now + yearMs),
  })
  return null
})

// --- after-sales ---

const afterSales = slice((mall) => {
  // The devices are picked by position, skipping the second. A request whose device is missing is
  // dropped by the flatMap below.
  const [first, , far] = mall.of(purifiers)
  const asked: { device?: PurifierDevice; sale: Omit<PurifierAfterSale, 'order'> }[] = [
    {
      device: first?.device,
      sale: { created_at: timeText(mall.now() - 2 * dayMs), content: '出水变慢了，想请师傅看看滤芯。' },
    },
    {
      device: far?.device,
      sale: {
        created_at: timeText(mall.now() - 60 * dayMs),
        content: '底部有水渗出。',
        pics: `${picture},/static/room/kitchen-1.svg`,
        reply: '师傅已上门更换密封圈，如仍有渗水请随时联系我们。',
      },
    },
  ]
  // The seeds hold the stored device itself and no copy, so an exchange of that device shows in
  // them too.
  return asked.flatMap(({ device, sale }): { userId: number; sale: PurifierAfterSale }[] =>
    device ? [{ userId: demoPeople.shopper.user_id, sale: { order: device, ...sale } }] : [],
  )
})

answer(purifierApi.afterSales, (page, visit) => {
  const own = visit.of(afterSales).filter(({ userId }) => userId === visit.user.user_id)
  return paged(
    own.map(({ sale }) => sale),
    page,
  )
})
answer(purifierApi.askAfterSale, ({ device_id, content, pics }, visit) => {
  // An unknown device is refused here, and one of another member already in recordOf.
  const { device } = recordOf(device_id, visit) ?? refuse('设备不存在')
  // The device is copied as it is now, because a later exchange writes into the stored object and
  // would otherwise alter this request.
  const sale: PurifierAfterSale = { order: { ...device }, created_at: timeText(visit.now), content, pics }
  visit.of(afterSales).unshift({ userId: visit.user.user_id, sale })
  return null
})

// --- the team ---

const teamPurifiers = slice((mall) =>
  friends.flatMap((buyer, index) =>
    [0, 1].slice(index % 2).map((second): TeamPurifierRow => {
      // Each further friend's devices are 70 days older. At index 4 that makes 300 days, still
      // within the year; index 5 would give 370, so the term has ended and fail_at is set.
      const activatedAt = mall.now() - (20 + index * 70) * dayMs
      const hasEnded = activatedAt + yearMs < mall.now()
      return {
        id: 100 + index * 2 + second,
        device_id: `F4:12:FA:00:01:${10 + index * 2 + second}`,
        device_name: second ? '办公室净水器' : '家里的净水器',
        cover_pic: picture,
        ...(second && index % 3 === 0
          ? inactive
          : {
              ...active,
              purified_water_volume: 90 + index * 137,
              activate_at: timeText(activatedAt),
              expire_at: timeText(activatedAt + yearMs),
              ...(hasEnded && { fail_at: timeText(activatedAt + yearMs) }),
            }),
        buyUser: {
          id: buyer.id,
          nickname: buyer.nickname,
          mobile: buyer.mobile,
          ...(index !== 2 && { avatar_url: buyer.avatar_url }),
        },
        ...(index + second === 0 && {
          note: [{ created_at: timeText(mall.now() - 3 * dayMs), note: '已提醒更换前置滤芯' }],
        }),
      }
    }),
  ),
)

answer(purifierApi.team, (page, visit) => {
  // A visitor without a team gets an empty list, and all three counts are then 0.
  const devices = hasTeam(visit) ? visit.of(teamPurifiers) : []
  // Counted over all devices before paging, so the figures don't depend on the page.
  const activated = devices.filter(({ activate_status }) => activate_status === 1).length
  return {
    ...paged(devices, page),
    total_count: devices.length,
    activated_count: activated,
    inactivated_count: devices.length - activated,
  }
})
answer(purifierApi.addNote, ({ id, note }, visit) => {
  const device = visit.of(teamPurifiers).find((one) => one.id === id) ?? refuse('设备不存在')
  // The newest note goes first, and a device without notes starts from an empty list. The row
  // belongs to the slice, so later team replies show the note.
  device.note = [{ created_at: timeText(visit.now), note }, ...(device.note ?? [])]
  return null
})
