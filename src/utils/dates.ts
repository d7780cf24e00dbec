/** A moment as the server writes it: "2024-05-01 10:00:00", a date alone, or milliseconds since 1970. */
export type Moment = string | number | Date

const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

/** The phone's local time; a date without a time is that day's midnight here, not in Greenwich. */
export function readDate(moment: Moment) {
  if (typeof moment !== 'string') return new Date(moment)
  const text = moment.trim()
  return new Date(/^\d{4}-\d{1,2}-\d{1,2}( |$)/.test(text) ? text.replaceAll('-', '/') : text)
}

/** "周日" to "周六"; nothing for a text that is no date. */
export function getWeek(date: Moment) {
  return weekdays[readDate(date).getDay()] ?? ''
}

/** 1小时2分5秒, 1分5秒, 5秒. */
export function formatWatchTime(seconds: number) {
  const whole = Math.max(0, Math.floor(seconds))
  const hours = Math.floor(whole / 3600)
  const minutes = Math.floor((whole % 3600) / 60)
  const rest = `${whole % 60}秒`
  if (hours > 0) return `${hours}小时${minutes}分${rest}`
  return minutes > 0 ? `${minutes}分${rest}` : rest
}
