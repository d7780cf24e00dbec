/** A size as the kit's props take it: a bare number is rpx, a text with a unit is used as it is. */
export function sizeText(size: string | number | undefined) {
  if (size === undefined || size === '') return undefined
  const text = String(size).trim()
  const rpx = /^(-?\d*\.?\d+)(rpx)?$/.exec(text)?.[1]
  return rpx === undefined ? text : `calc(${rpx} * var(--rpx))`
}
