/** A character such as "元" is wider than a digit. */
const lengthOf = (text: string) => text.length + (text.match(/[^\x20-\x7e]/g)?.length ?? 0) / 2

/** The length of the longest of some figures, in digits: their size follows from it, so that none is broken in two. */
export const longestLength = (figures: readonly { value?: string | number | null }[]) =>
  Math.max(1, ...figures.map(({ value }) => lengthOf(String(value ?? ''))))
