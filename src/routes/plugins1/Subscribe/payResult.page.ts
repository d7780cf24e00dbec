import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { handleTime } from '@/utils/values/dates'
import { listed } from '@/utils/server/failure'
import { subscribeApi } from './api'

const buttons = [{ name: '返回活动列表', leads: '/plugins1/Subscribe/index' }]

export default defineResult({
  title: '预约结果',
  load: async () => ({ reservation: (await listed(subscribeApi.reservations({ page: 1, limit: 1 })))[0] }),
  result({ reservation }): Result {
    if (!reservation || reservation.status_type < 1)
      return { look: 'waiting', title: '正在确认支付结果', buttons }
    const { title, appointment_time, store_name } = reservation
    return {
      look: 'done',
      title: '预约成功',
      lines: { 预约活动: title, 预约时间: handleTime(appointment_time), 预约门店: store_name },
      buttons,
    }
  },
})
