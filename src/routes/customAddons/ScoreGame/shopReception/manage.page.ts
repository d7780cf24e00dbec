import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { choose } from '@/platform/choice'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { frontDeskApi, WorkState, type ManagedDevice, type ManagedTherapist } from './api'
import SeatStates from './SeatStates.vue'

const tones: Record<number, Tone> = {
  [WorkState.free]: 'good',
  [WorkState.busy]: 'waiting',
  [WorkState.out]: 'over',
}

async function techSet({ id, nickname }: ManagedTherapist) {
  const service_status = await choose(
    [
      { text: '可以接单', value: WorkState.free },
      { text: '停止服务', value: WorkState.out },
    ],
    { title: nickname },
  )
  if (service_status === undefined) return undefined
  await frontDeskApi.setTherapist({ id, service_status })
  toast('设置成功')
  return 'changed'
}

/** A seat that is taken stays as it is until it is free. */
async function deviceSet({ id, device, shopDeviceDetail: seats }: ManagedDevice) {
  const changes = seats
    .filter(({ device_status }) => device_status !== WorkState.busy)
    .map(({ code, device_status }) => {
      const isOut = device_status === WorkState.out
      const value = { id, code, device_status: isOut ? WorkState.free : WorkState.out }
      return { text: `${code}号位 ${isOut ? '恢复使用' : '暂停使用'}`, value }
    })
  if (!changes.length) return toast('所有号位都在使用中')
  const change = await choose(changes, { title: device?.device_name })
  if (!change) return undefined
  await frontDeskApi.setSeat(change)
  toast('设置成功')
  return 'changed'
}

const projects = ledgerList({
  list: frontDeskApi.projects,
  emptyText: '暂无项目',
  row: ({ cover_pic, is_on_sale, project_name, sales_volume = 0 }) => ({
    goods: [{ pic_url: cover_pic, goods_name: project_name, note: told`销量：${sales_volume}` }],
    note: is_on_sale === 0 ? { text: '已下架', tone: 'over' as const } : undefined,
  }),
})
const therapists = ledgerList({
  list: frontDeskApi.therapists,
  emptyText: '暂无理疗师',
  row(therapist) {
    const { avatar_url, nickname, service_status, service_status_text = '', wait_time = '' } = therapist
    const { good_reviews = 0, medium_reviews = 0, bad_reviews = 0 } = therapist
    const waits = service_status === WorkState.busy ? ` ${wait_time}` : ''
    return {
      person: { avatar_url, nickname },
      status:
        service_status in tones
          ? { text: service_status_text + waits, tone: tones[service_status] }
          : undefined,
      lines: {
        已服务: `${therapist.service_quantity ?? 0}单`,
        评价: `好评${good_reviews} | 中评${medium_reviews} | 差评${bad_reviews}`,
      },
      note: therapist.introduce,
      actions: [{ name: '设置', run: () => techSet(therapist) }],
    }
  },
})
const devices = ledgerList({
  list: frontDeskApi.devices,
  emptyText: '暂无设备',
  row: (device) => ({
    goods: device.device && [{ pic_url: device.device.cover_pic, goods_name: device.device.device_name }],
    lines: { 号位情况: h(SeatStates, { seats: device.shopDeviceDetail }) },
    actions: [{ name: '设置', run: () => deviceSet(device) }],
  }),
})

/** What a shop offers, and who and what serves there; `type` counts the tabs from 1. */
export default withQuery({ type: 1 }, ({ type }) =>
  defineLedger({
    title: '店铺管理',
    tabs: [
      { name: '项目', own: projects },
      { name: '理疗师', own: therapists },
      { name: '设备', own: devices },
    ],
    firstTab: type - 1,
  }),
)
