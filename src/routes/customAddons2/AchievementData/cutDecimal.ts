/** At most two decimals, never rounded up: a total claims no more than there is. */
export function cutDecimal(amount: number) {
  const [whole, decimals = '00'] = String(amount).split('.')
  return `${whole}.${decimals.slice(0, 2)}`
}
