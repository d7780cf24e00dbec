/** A moment as the server writes it: seconds since 1970 as number or text, "2024-05-01 10:00:00", or a date alone. */
export type Moment = string | number | Date

const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

// Seconds reach this number in the year 5138, milliseconds did in 1973.
const firstMilliseconds = 1e11

/** In the phone's local time; a date without a time is that day's midnight here, not in Greenwich. */
export function readDate(moment: Moment) {
  if (moment instanceof Date) return moment
  const text = String(moment).trim()
  if (/^-?\d+(\.\d+)?$/.test(text)) {
    const value = Number(text)
    return new Date(Math.abs(value) < firstMilliseconds ? value * 1000 : value)
  }
  return new Date(/^\d{4}-\d{1,2}-\d{1,2}( |$)/.test(text) ? text.replaceAll('-', '/') : text)
}

const defaultPattern = 'YYYY-MM-DD HH:mm:ss'

/** A server's time in a pattern of `YYYY MM DD HH mm ss`; nothing for a time that isn't set. */
export function handleTime(moment: Moment | null | undefined, pattern = defaultPattern) {
  if (moment === undefined || moment === null || moment === '' || Number(moment) === 0) return ''
  const date = readDate(moment)
  if (Number.isNaN(date.getTime())) return String(moment)
  const parts: Record<string, number> = {
    YYYY: date.getFullYear(),
    MM: date.getMonth() + 1,
    DD: date.getDate(),
    HH: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  }
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (token) => String(parts[token]).padStart(token.length, '0'))
}

/** "2024-05-01"; nothing for a time that isn't set. */
export const dayText = (moment: Moment | null | undefined) => handleTime(moment, 'YYYY-MM-DD')

/** When something ends of which the server tells how long it still lasts. */
export const inSeconds = (seconds: number) => Date.now() + seconds * 1000

/** "周日" to "周六"; nothing for a text that is no date. */
export function getWeek(date: Moment) {
  return weekdays[readDate(date).getDay()] ?? ''
}

/** In whole years, today. */
export function calculateAge(birthday: Moment) {
  const born = readDate(birthday)
  const today = new Date()
  const isBeforeBirthday =
    today.getMonth() < born.getMonth() ||
    (today.getMonth() === born.getMonth() && today.getDate() < born.getDate())
  return today.getFullYear() - born.getFullYear() - Number(isBeforeBirthday)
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
