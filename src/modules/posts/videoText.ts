const lineLength = 19

/** Whether a text is longer than the two lines that show below a video. */
export function isFolded(text = '') {
  const lines = text.split('\n')
  if (lines.length > 2) return true
  const isTooLong = lines.join('').length > 2 * lineLength
  return isTooLong || (lines.length === 2 && lines.some((line) => line.length > lineLength))
}
