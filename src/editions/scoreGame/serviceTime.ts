/** Minutes and seconds, also above an hour: "62:05". */
export function formatCountdown(seconds = 0) {
  const whole = Math.max(0, Math.floor(seconds))
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}

/** How long one service takes; nothing where that isn't known. */
export const serviceTime = ({ service_min }: { service_min?: number }) =>
  service_min ? `服务时长：${service_min}分钟` : ''
