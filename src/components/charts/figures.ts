/** As replies bring it; what can't be read as a number isn't drawn. */
export type Figure = number | string | null | undefined

export function readFigure(figure: Figure) {
  const value = typeof figure === 'string' && figure.trim() ? Number(figure) : figure
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined
}

const colors = ['#409eff', '#ff9f43', '#2fc25b', '#f04864', '#8d6bf0', '#13c2c2', '#f5c518']

export const colorAt = (index: number) => colors[index % colors.length] ?? 'currentcolor'

const divisions = 5
const roundSteps = [1, 1.5, 2, 3, 4, 5, 6, 8, 10, 15]

/** Round numbers in even steps, from the lowest up, between which all values lie. */
export function scaleFor(values: readonly number[], fromZero: boolean) {
  let low = Math.min(...values, ...(fromZero ? [0] : []))
  let high = Math.max(...values, ...(fromZero ? [0] : []))
  if (low === high) {
    const room = Math.abs(high) / 10 || 1
    high += room
    if (!fromZero) low -= room
  }
  const power = 10 ** Math.floor(Math.log10((high - low) / divisions))
  const start = (step: number) => Math.floor(low / step + 1e-9)
  const step =
    roundSteps.map((size) => size * power).find((size) => (start(size) + divisions + 1e-9) * size >= high) ??
    high - low
  return Array.from({ length: divisions + 1 }, (_, index) =>
    Number(((start(step) + index) * step).toPrecision(12)),
  )
}
