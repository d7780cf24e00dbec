import { handleTime } from '@/utils/values/dates'
import { defineCapSources } from './defineCapSources'

export default defineCapSources(({ created_at, user }) => ({
  icon: 'clock-o',
  title: '完成时间',
  time: handleTime(created_at),
  person: user ? { ...user, id: user.id ?? '' } : undefined,
}))
