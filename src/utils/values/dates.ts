/** A moment as the server writes it: seconds since 1970 as number or text, "2024-05-01 10:00:00", or a date alone. */
export type Moment = string | number | Date

const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

// Seconds reach this number in the year 5138, milliseconds did in 1973.
const firstMilliseconds = 1e11

export const dayMs = 86_400_000
/** How far the malls' clocks are ahead of Greenwich. */
const chinaMs = 8 * 3_600_000

/** Texts tell the mall's time, also to a phone that is abroad; a date alone is that day's midnight there. */
export function readDate(moment: Moment) {
  if (moment instanceof Date) return moment
  const text = String(moment).trim()
  if (/^-?\d+(\.\d+)?$/.test(text)) {
    const value = Number(text)
    return new Date(Math.abs(value) < firstMilliseconds ? value * 1000 : value)
  }
  const [, day, time = '00:00'] = /^(\d{4}[-/]\d{1,2}[-/]\d{1,2})(?:[ T]([\d:.]+))?$/.exec(text) ?? []
  return new Date(day ? `${day.replaceAll('-', '/')} ${time} GMT+0800` : text)
}

/** What a clock in the mall shows at a moment stands in the date's UTC parts. */
const clockAt = (moment: Moment) => new Date(readDate(moment).getTime() + chinaMs)

const defaultPattern = 'YYYY-MM-DD HH:mm:ss'

/** A moment on the mall's clock, in a pattern of `YYYY MM DD HH mm ss`; nothing for a time that isn't set. */
export function handleTime(moment: Moment | null | undefined, pattern = defaultPattern) {
  if (moment === undefined || moment === null || /^(0|0000-00-00.*)?$/.test(String(moment))) return ''
  const date = clockAt(moment)
  if (Number.isNaN(date.getTime())) return String(moment)
  const parts: Record<string, number> = {
    YYYY: date.getUTCFullYear(),
    MM: date.getUTCMonth() + 1,
    DD: date.getUTCDate(),
    HH: date.getUTCHours(),
    mm: date.getUTCMinutes(),
    ss: date.getUTCSeconds(),
  }
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (token) => String(parts[token]).padStart(token.length, '0'))
}

/** "2024-05-01"; nothing for a time that isn't set. */
export const dayText = (moment: Moment | null | undefined) => handleTime(moment, 'YYYY-MM-DD')

/** The mall's day so many days from now: 1 is tomorrow there. */
export const dayAhead = (days: number, now: Date | number = Date.now()) => dayText(Number(now) + days * dayMs)

/** When something ends of which the server tells how long it still lasts. */
export const inSeconds = (seconds: number) => Date.now() + seconds * 1000

/** 0 is Sunday. */
export const weekdayOf = (date: Moment) => clockAt(date).getUTCDay()

/** "周日" to "周六"; nothing for a text that is no date. */
export const getWeek = (date: Moment) => weekdays[weekdayOf(date)] ?? ''

/** In whole years, today. */
export function calculateAge(birthday: Moment) {
  const born = clockAt(birthday)
  const today = clockAt(new Date())
  const isBeforeBirthday =
    today.getUTCMonth() < born.getUTCMonth() ||
    (today.getUTCMonth() === born.getUTCMonth() && today.getUTCDate() < born.getUTCDate())
  return today.getUTCFullYear() - born.getUTCFullYear() - Number(isBeforeBirthday)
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
