import { mkdirSync, writeFileSync } from 'node:fs'
import ts from 'typescript'
import { expect, it } from 'vitest'
import { typeWriter } from './typeText'

const file = '.cache/typeText.ts'

it('writes all fields of a record, with what comments say and the codes that they name', () => {
  mkdirSync('.cache', { recursive: true })
  writeFileSync(
    file,
    `const Size = { small: 1, large: 2 } as const
    interface Named {
      /** In the mall's words. */
      name: string
    }
    interface Category extends Named {
      /** \`Size\` of its tiles. */
      size?: number
      /** Those below it. */
      child: Category[]
      prices: (number | string)[]
      texts: Record<string, string> | null
      sold_at: string | Date
      words: (string | Record<string, string>) & Record<string, string>
    }
    let category: Category`,
  )
  const program = ts.createProgram([file], { strict: true, types: [] })
  const statement = program.getSourceFile(file)?.statements.at(-1)
  if (!statement || !ts.isVariableStatement(statement)) throw new Error('the record is missing')
  const [category] = statement.declarationList.declarations
  const type = category && program.getTypeChecker().getTypeAtLocation(category)
  expect(type && typeWriter(program).write(type)).toBe(`{
  size?: number  // \`Size\` (small: 1, large: 2) of its tiles.
  child: (Category as above)[]  // Those below it.
  prices: (string | number)[]
  texts: null | {
    [string]: string
  }
  sold_at: string
  words: {
    [string]: string
  }
  name: string  // In the mall's words.
}`)
})
