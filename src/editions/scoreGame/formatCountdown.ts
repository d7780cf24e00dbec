/** Minutes and seconds, also above an hour: "62:05". */
export function formatCountdown(seconds = 0) {
  const whole = Math.max(0, Math.floor(seconds))
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':')
}
