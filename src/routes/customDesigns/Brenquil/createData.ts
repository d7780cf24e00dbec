export interface NumberRange {
  /** Both ends are included. */
  start: number
  end: number
  /** Written behind each number: "岁", "cm". */
  unit: string
}

interface NumberOption<Value> {
  value: Value
  label: string
}
/** A lower bound with the upper bounds that go with it. */
interface RangeOption extends NumberOption<number> {
  children?: RangeOption[]
}

/** Whole numbers to choose from: a text for each as "object", options as "array", linked wheels as "range". */
export function createData(options: NumberRange & { format?: 'object' }): Record<number, string>
export function createData(options: NumberRange & { format: 'array' }): NumberOption<string>[]
export function createData(options: NumberRange & { format: 'range' }): RangeOption[]
export function createData({
  start,
  end,
  unit,
  format = 'object',
}: NumberRange & { format?: 'object' | 'array' | 'range' }) {
  const numbers = Array.from({ length: Math.max(0, end - start + 1) }, (_, index) => start + index)
  const label = (number: number) => `${number}${unit}`
  if (format === 'object') return Object.fromEntries(numbers.map((number) => [number, label(number)]))
  if (format === 'array') return numbers.map((number) => ({ value: String(number), label: label(number) }))
  const options = numbers.map((value) => ({ value, label: label(value) }))
  return options.map((option, index) =>
    index < options.length - 1 ? { ...option, children: options.slice(index + 1) } : option,
  )
}
