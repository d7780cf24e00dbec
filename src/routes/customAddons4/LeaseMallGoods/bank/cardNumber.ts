/** "6228480402564890018" shows as "6228 **** **** 0018"; a short one shows whole. */
export function maskedNumber(number: string | number = '') {
  const digits = String(number).replace(/\s/g, '')
  return digits.length > 8 ? `${digits.slice(0, 4)} **** **** ${digits.slice(-4)}` : digits
}
