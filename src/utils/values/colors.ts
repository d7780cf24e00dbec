/** The red, green and blue of a hex colour, each from 0 to 255; nothing for a colour written another way. */
export function colourParts(color: string) {
  const digits = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(color.trim())?.[1]
  if (!digits) return undefined
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits
  return [0, 2, 4].map((start) => Number.parseInt(full.slice(start, start + 2), 16))
}

/** A hex colour with an opacity from 0 to 1, as a CSS text. A colour written another way stays as it is. */
export function colorRgbaFun(color: string, opacity: number) {
  const parts = colourParts(color)
  return parts ? `rgba(${parts.join(', ')}, ${opacity})` : color
}
