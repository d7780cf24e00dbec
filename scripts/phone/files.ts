import { readFileSync, writeFileSync } from 'node:fs'

type Change = (text: string) => string

export function edit(file: string, ...changes: Change[]) {
  const text = readFileSync(file, 'utf8')
  writeFileSync(
    file,
    changes.reduce((changed, change) => change(changed), text),
  )
}

/** Replaces what a pattern finds. That it finds nothing is said, not passed over. */
export const put =
  (pattern: RegExp, by: string | ((found: string) => string)): Change =>
  (text) => {
    if (text.search(pattern) < 0)
      throw new Error(`The project was changed too much: it lacks ${pattern.source}`)
    return text.replace(pattern, typeof by === 'string' ? () => by : by)
  }
