import { call } from '@/editions/businessCards/contact'
import type { CardClue } from '@/editions/businessCards/records'
import { handleTime } from '@/utils/values/dates'

/** Somebody who may become a customer; a tap tells what they looked at. */
export const clueRow = ({ user_id, nickname, avatar_url, mobile, time }: CardClue) => ({
  person: { avatar_url, nickname: nickname || '昵称', marks: [mobile] },
  time: handleTime(time),
  actions: [{ name: '一键拨号', run: () => void call(mobile) }],
  opens: user_id ? `/plugins/business-card/client/detail?id=${user_id}` : undefined,
})
