/** A choice for each text, by the value that servers know it under: `{ 1: '男', 2: '女' }`. */
export const optionsFrom = (texts: Record<string, string> = {}) =>
  Object.entries(texts).map(([value, text]) => ({ value, text }))
