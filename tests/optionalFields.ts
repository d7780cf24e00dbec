/**
 * Which fields a real mall may leave out of its replies stands only in the types of the calls. The compiler lists them
 * for the sweep, which opens every page without them.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import ts from 'typescript'

/** Of an exported call: `orderApi.list` of a file, and the paths of its reply's optional fields: `list.*.user`. */
export interface OptionalFields {
  file: string
  call: string[]
  fields: string[]
}

export const report = '.cache/optionalFields.json'
const deepest = 6

const isRecord = (type: ts.Type) => Boolean(type.flags & ts.TypeFlags.Object)

class Reader {
  constructor(private readonly checker: ts.TypeChecker) {}

  /** The type without null and undefined. */
  private given(type: ts.Type) {
    return this.checker.getNonNullableType(type)
  }

  /** What a call's promise brings, if the type is a call. */
  private replyOf(type: ts.Type) {
    if (!type.getProperty('types') || !type.getProperty('url')) return undefined
    const [signature] = type.getCallSignatures()
    return signature && this.checker.getAwaitedType(signature.getReturnType())
  }

  fieldsOf(type: ts.Type, path = '', depth = 0): string[] {
    const given = this.given(type)
    if (given.isUnion()) return given.types.flatMap((part) => this.fieldsOf(part, path, depth))
    if (!isRecord(given) || depth > deepest) return []
    const item = this.checker.getIndexTypeOfType(given, ts.IndexKind.Number)
    if (item) return this.fieldsOf(item, `${path}*.`, depth + 1)
    return given.getProperties().flatMap((symbol) => {
      const own = `${path}${symbol.name}`
      const isOptional = symbol.flags & ts.SymbolFlags.Optional
      const deeper = this.fieldsOf(this.checker.getTypeOfSymbol(symbol), `${own}.`, depth + 1)
      return isOptional ? [own, ...deeper] : deeper
    })
  }

  callsOf(type: ts.Type, name: string[]): Omit<OptionalFields, 'file'>[] {
    if (!isRecord(type) || name.length > 4) return []
    const reply = this.replyOf(type)
    if (reply) return [{ call: name, fields: [...new Set(this.fieldsOf(reply))] }]
    if (type.getCallSignatures().length) return []
    return type
      .getProperties()
      .flatMap((symbol) => this.callsOf(this.checker.getTypeOfSymbol(symbol), [...name, symbol.name]))
  }
}

function readFields() {
  const { config } = ts.readConfigFile('tsconfig.json', (file) => readFileSync(file, 'utf8'))
  const { options, fileNames } = ts.parseJsonConfigFileContent({ ...config, include: ['src'] }, ts.sys, '.')
  const files = fileNames.filter((file) => !file.endsWith('.test.ts'))
  const program = ts.createProgram(files, options)
  const checker = program.getTypeChecker()
  const reader = new Reader(checker)
  return files
    .filter((file) => /\b(get|post)</.test(readFileSync(file, 'utf8')))
    .flatMap((file) => {
      const source = program.getSourceFile(file)
      const module = source && checker.getSymbolAtLocation(source)
      const exported = module ? checker.getExportsOfModule(module) : []
      return exported
        .filter((symbol) => symbol.flags & ts.SymbolFlags.Value)
        .flatMap((symbol) => reader.callsOf(checker.getTypeOfSymbol(symbol), [symbol.name]))
        .filter(({ fields }) => fields.length)
        .map((call) => ({ file: `/${file.slice(file.indexOf('src/'))}`, ...call }))
    })
}

const newest = (folder: string) =>
  Math.max(
    ...readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(
      (file) => statSync(join(folder, file)).mtimeMs,
    ),
  )

/** Before the sweep; what was listed since the last change of the app still holds. */
export default function listOptionalFields() {
  if (existsSync(report) && statSync(report).mtimeMs > newest('src')) return
  mkdirSync('.cache', { recursive: true })
  writeFileSync(report, JSON.stringify(readFields()))
}
