import { relative } from 'node:path'
import ts from 'typescript'

const nothing = ts.TypeFlags.Undefined | ts.TypeFlags.Void
const anything = ts.TypeFlags.Any | ts.TypeFlags.Unknown
const hasFields = ts.TypeFlags.Object | ts.TypeFlags.Intersection

/** No answer holds one: dates go as text, and no text has fields. */
const isOutsideJson = (type: ts.Type) =>
  type.symbol?.name === 'Date' ||
  (type.isIntersection() && type.types.some(({ flags }) => flags & ts.TypeFlags.StringLike))

const fileOf = (node: ts.Node) => relative('.', node.getSourceFile().fileName)

type Declared = ts.VariableDeclaration | ts.TypeAliasDeclaration

function declaredIn({ statements }: ts.SourceFile): Declared[] {
  return statements.flatMap((statement): readonly Declared[] => {
    if (ts.isVariableStatement(statement)) return statement.declarationList.declarations
    return ts.isTypeAliasDeclaration(statement) ? [statement] : []
  })
}

/** The codes of `const State = { open: 1 } as const`, and the words of `type Key = 'name' | 'price'`. */
function codesOf(declared: Declared): readonly ts.Node[] {
  if (ts.isTypeAliasDeclaration(declared)) {
    const { type } = declared
    return ts.isUnionTypeNode(type) && type.types.every(ts.isLiteralTypeNode) ? type.types : []
  }
  const { initializer } = declared
  const codes = initializer && ts.isAsExpression(initializer) && initializer.expression
  return codes && ts.isObjectLiteralExpression(codes) ? codes.properties : []
}

const listsIn = (program: ts.Program) =>
  program
    .getSourceFiles()
    .filter(({ fileName }) => !fileName.includes('node_modules'))
    .flatMap(declaredIn)
    .map((declared) => ({
      name: declared.name.getText(),
      file: fileOf(declared),
      codes: codesOf(declared)
        .map((code) => code.getText())
        .join(', '),
    }))
    .filter(({ codes }) => codes)

/** Writes types with all their fields and what the comments say of them, for people who don't read TypeScript. */
export function typeWriter(program: ts.Program) {
  const checker = program.getTypeChecker()
  const lists = listsIn(program)

  /** Several add-ons may have a list of that name. */
  function codesNamed(name: string, file: string) {
    const addon = file.split('/').slice(0, 4).join('/')
    const places = [file, `${addon}/`, 'src/modules/', 'src/utils/']
    const found = places.map((place) =>
      lists.find((list) => list.name === name && list.file.startsWith(place)),
    )
    return found.find(Boolean)?.codes
  }

  /** What a comment says, with the codes that it names. */
  function noteOf(symbol: ts.Symbol) {
    const note = ts.displayPartsToString(symbol.getDocumentationComment(checker)).replace(/\s+/g, ' ')
    const [declared] = symbol.declarations ?? []
    return note.replace(/`([A-Z]\w+)`/g, (named, name: string) => {
      const codes = declared && codesNamed(name, fileOf(declared))
      return codes ? `${named} (${codes})` : named
    })
  }

  function fieldsText(type: ts.Type, indent: string, around: ts.Type[]) {
    const named = type.getProperties().map((field) => {
      const isOptional = field.flags & ts.SymbolFlags.Optional
      const note = noteOf(field)
      const text = write(checker.getTypeOfSymbol(field), indent, around)
      // Beside the field's name, not where its record ends.
      return `${field.name}${isOptional ? '?' : ''}: ${note ? text.replace(/$/m, () => `  // ${note}`) : text}`
    })
    const others = checker
      .getIndexInfosOfType(type)
      .map((info) => `[${checker.typeToString(info.keyType)}]: ${write(info.type, indent, around)}`)
    return [...named, ...others]
  }

  function write(type: ts.Type, indent = '', around: ts.Type[] = []): string {
    if (type.flags & anything) return 'anything'
    if (type.isUnion()) {
      const parts = type.types.filter((part) => !(part.flags & nothing) && !isOutsideJson(part))
      return [...new Set(parts.map((part) => write(part, indent, around)))].join(' | ')
    }
    if (type.flags & ts.TypeFlags.BooleanLiteral) return 'boolean'
    if (!(type.flags & hasFields)) return checker.typeToString(type)
    // A category has categories.
    if (around.includes(type)) return `(${(type.aliasSymbol ?? type.symbol).name} as above)`
    const item = checker.isArrayLikeType(type) && checker.getIndexTypeOfType(type, ts.IndexKind.Number)
    if (item) {
      const text = write(item, indent, around)
      return item.isUnion() && text.includes(' | ') ? `(${text})[]` : `${text}[]`
    }
    const fields = fieldsText(type, `${indent}  `, [...around, type])
    return fields.length
      ? ['{', ...fields.map((field) => `${indent}  ${field}`), `${indent}}`].join('\n')
      : '{}'
  }

  return { write: (type: ts.Type) => write(type), noteOf }
}
