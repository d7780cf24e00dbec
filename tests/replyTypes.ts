/**
 * What a mall sends, what of it it may leave out, and what it writes as number or as text, stands only in the types of
 * the calls. The compiler lists it for the tests: which fields there are and which are optional, for the sweep, and what
 * kind each is.
 */
import { existsSync, mkdirSync, readdirSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import ts from 'typescript'
import type { FieldKinds } from '@/utils/server/fieldKinds'
import { callsWrittenIn, placeOf, readCallFiles } from '../scripts/callTypes'

/**
 * A record's fields, each with the numbers of the records that may stand there. The items of a list go by `[]`, and
 * `*` stands for what a type leaves open of a name.
 */
export type RecordFields = Record<string, number[]>
/** The record that takes anything. */
export const open = 0

/** An exported call: `orderApi.list` of a file. */
export interface CallReply {
  file: string
  call: string[]
  /** The paths of the reply's optional fields: `list.*.user`. */
  optional: string[]
  /** What it may be, by the numbers of the records. */
  records: number[]
}

const fieldTypes = ['number', 'text', 'either'] as const
type FieldType = (typeof fieldTypes)[number]

/** Of a call where it is written: what its fields are by their types, and what stands about them around it. */
export interface CallKinds {
  place: string
  /** Of the reply. */
  types: Record<string, FieldType>
  /** Of the query, where all of it is sent as text. */
  sent: Record<string, FieldType>
  given: FieldKinds[]
}

export interface ReplyTypes {
  replies: CallReply[]
  records: RecordFields[]
  kinds: CallKinds[]
}

export const report = '.cache/replyTypes.json'
const deepest = 6

const isRecord = (type: ts.Type) => Boolean(type.flags & ts.TypeFlags.Object)
const partsOf = (type: ts.Type) => (type.isUnion() ? type.types : [type])
/** Words, such as `'add' | 'sub'`, are no digits. */
const isWord = (type: ts.Type) => type.isStringLiteral() && Number.isNaN(Number(type.value || NaN))

/** In the address, or as a form. */
const isSentAsText = (call: ts.CallExpression) =>
  call.expression.getText().startsWith('get') || call.getText().includes('urlencoded')

const listNames = ['numbers', 'texts', 'asSent'] as const

/** `numbers: ['radio']` of an object in the code. */
function kindsIn(object: ts.ObjectLiteralExpression): FieldKinds {
  const lists = object.properties.flatMap((property): [string, string[] | 'others'][] => {
    const name = listNames.find((known) => known === property.name?.getText())
    if (!name || !ts.isPropertyAssignment(property)) return []
    const { initializer: given } = property
    if (ts.isStringLiteral(given)) return [[name, 'others']]
    if (!ts.isArrayLiteralExpression(given)) return []
    return [[name, given.elements.filter(ts.isStringLiteral).map(({ text }) => text)]]
  })
  return Object.fromEntries(lists)
}

class Reader {
  readonly records: RecordFields[] = [{}]
  private readonly numbers = new Map<ts.Type, number>()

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

  /** Notes the records that a type is made of, each once. */
  recordsIn(type: ts.Type): number[] {
    const given = this.given(type)
    if (given.isUnion()) return [...new Set(given.types.flatMap((part) => this.recordsIn(part)))]
    if (given.flags & (ts.TypeFlags.Any | ts.TypeFlags.Unknown | ts.TypeFlags.NonPrimitive)) return [open]
    if (!(given.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))) return []
    const known = this.numbers.get(given)
    if (known !== undefined) return [known]
    const isList = this.checker.isArrayLikeType(given)
    const nameOf = (key: ts.Type) => ('texts' in key ? (key as ts.TemplateLiteralType).texts.join('*') : '*')
    const items = this.checker
      .getIndexInfosOfType(given)
      .map(({ keyType, type: item }) => [isList ? '[]' : nameOf(keyType), item] as const)
    const named = isList ? [] : given.getProperties()
    const fields = named.map((field) => [field.name, this.checker.getTypeOfSymbol(field)] as const)
    if (!isList && !items.length && !fields.length) return [open]
    const number = this.records.push({}) - 1
    this.numbers.set(given, number)
    this.records[number] = Object.fromEntries(
      [...fields, ...items].map(([name, field]) => [name, this.recordsIn(field)]),
    )
    return [number]
  }

  callsOf(type: ts.Type, name: string[]): Omit<CallReply, 'file'>[] {
    if (!isRecord(type) || name.length > 4) return []
    const reply = this.replyOf(type)
    if (reply)
      return [{ call: name, optional: [...new Set(this.fieldsOf(reply))], records: this.recordsIn(reply) }]
    if (type.getCallSignatures().length) return []
    return type
      .getProperties()
      .flatMap((symbol) => this.callsOf(this.checker.getTypeOfSymbol(symbol), [...name, symbol.name]))
  }

  /** Notes what the fields below a type are by their names; items go by the name of their list. */
  private readKinds(
    type: ts.Type,
    name: string,
    found: Map<string, Set<FieldType>>,
    isReply: boolean,
    depth = 0,
  ) {
    const parts = partsOf(this.given(type))
    // Servers send yes and no as 1 and 0, and the text "0" would be a yes.
    const numbers = ts.TypeFlags.NumberLike | (isReply ? ts.TypeFlags.BooleanLike : 0)
    const isNumber = parts.some(({ flags }) => flags & numbers)
    const isText = parts.some((part) => part.flags & ts.TypeFlags.StringLike && !isWord(part))
    const kind = isNumber && isText ? 'either' : isNumber ? 'number' : isText ? 'text' : undefined
    if (kind) found.set(name, new Set(found.get(name)).add(kind))
    if (depth > deepest + 2) return
    for (const part of parts) {
      if (!(part.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))) continue
      const item = this.checker
        .getIndexInfosOfType(part)
        .find(({ keyType }) => keyType.flags & (ts.TypeFlags.String | ts.TypeFlags.Number))
      // Words by code are no digits.
      const isWords = item && !part.getProperty('concat') && item.type.flags & ts.TypeFlags.StringLike
      if (isWords) continue
      if (item) this.readKinds(item.type, name, found, isReply, depth + 1)
      else
        for (const field of part.getProperties())
          this.readKinds(this.checker.getTypeOfSymbol(field), field.name, found, isReply, depth + 1)
    }
  }

  /** Where records of one reply call a field differently, the narrower type counts. */
  private typesOf(data: ts.Type, isReply: boolean): Record<string, FieldType> {
    const found = new Map<string, Set<FieldType>>()
    this.readKinds(data, 'data', found, isReply)
    const narrowest = (types: Set<FieldType>) => fieldTypes.find((type) => types.has(type)) ?? 'either'
    return Object.fromEntries([...found].map(([name, types]) => [name, narrowest(types)]))
  }

  /** The calls that are written in a file. */
  writtenIn(source: ts.SourceFile): CallKinds[] {
    return callsWrittenIn(this.checker, source).map(({ node, query, reply, groups }) => ({
      place: placeOf(node),
      types: this.typesOf(reply, true),
      sent: query && isSentAsText(node) ? this.typesOf(query, false) : {},
      given: [...node.arguments.filter(ts.isObjectLiteralExpression), ...groups].map(kindsIn),
    }))
  }
}

function readTypes(): ReplyTypes {
  const { checker, sources } = readCallFiles()
  const reader = new Reader(checker)
  const replies = sources.flatMap((source) => {
    const module = checker.getSymbolAtLocation(source)
    const exported = module ? checker.getExportsOfModule(module) : []
    return exported
      .filter((symbol) => symbol.flags & ts.SymbolFlags.Value)
      .flatMap((symbol) => reader.callsOf(checker.getTypeOfSymbol(symbol), [symbol.name]))
      .map((call) => ({ file: source.fileName.replace(/^(.*\/)?src\//, '/src/'), ...call }))
  })
  return { replies, records: reader.records, kinds: sources.flatMap((source) => reader.writtenIn(source)) }
}

const newest = (folder: string) =>
  Math.max(
    ...readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(
      (file) => statSync(join(folder, file)).mtimeMs,
    ),
  )

/** What was listed since the last change of the app still holds. */
export default function listReplyTypes() {
  if (existsSync(report) && statSync(report).mtimeMs > newest('src')) return
  mkdirSync('.cache', { recursive: true })
  writeFileSync(report, JSON.stringify(readTypes()))
}
