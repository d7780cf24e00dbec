/** The app's calls as the compiler knows them: what each sends and is answered stands only in their types. */
import { readFileSync } from 'node:fs'
import ts from 'typescript'

/** The app, and its files in which calls are described. */
export function readCallFiles() {
  const { config } = ts.readConfigFile('tsconfig.json', (file) => readFileSync(file, 'utf8'))
  const { options, fileNames } = ts.parseJsonConfigFileContent({ ...config, include: ['src'] }, ts.sys, '.')
  const files = fileNames.filter((file) => !/\.test(-d)?\.ts$/.test(file))
  const program = ts.createProgram(files, options)
  const sources = files
    .filter((file) =>
      /\b(get|getRecord|post|createBackOffice)<|(Api|[cC]alls\w*)\(/.test(readFileSync(file, 'utf8')),
    )
    .flatMap((file) => program.getSourceFile(file) ?? [])
  return { program, checker: program.getTypeChecker(), sources }
}

export interface CallTypes {
  query?: ts.Type
  reply: ts.Type
}

/** What a call sends and is answered, if the type is one. */
export function typesOfCall(checker: ts.TypeChecker, type: ts.Type): CallTypes | undefined {
  const types = type.getProperty('types')
  // A group may have a call of that name.
  if (!types || !type.getProperty('path')) return undefined
  const [signature] = checker.getNonNullableType(checker.getTypeOfSymbol(types)).getCallSignatures()
  const [query] = signature?.getParameters() ?? []
  return signature && { query: query && checker.getTypeOfSymbol(query), reply: signature.getReturnType() }
}

/** A call where it is written: `get<…>('list')`. */
export interface WrittenCall extends CallTypes {
  node: ts.CallExpression
  /** The objects around it, from the inside out. */
  groups: ts.ObjectLiteralExpression[]
}

export function callsWrittenIn(checker: ts.TypeChecker, source: ts.SourceFile): WrittenCall[] {
  const calls: WrittenCall[] = []
  const visit = (node: ts.Node, around: ts.ObjectLiteralExpression[]) => {
    const groups = ts.isObjectLiteralExpression(node) ? [node, ...around] : around
    ts.forEachChild(node, (child) => visit(child, groups))
    if (!ts.isCallExpression(node)) return
    const type = checker.getTypeAtLocation(node)
    const types = type.getProperty('url') ? undefined : typesOfCall(checker, type)
    if (types) calls.push({ ...types, node, groups })
  }
  visit(source, [])
  return calls
}

/** `src/utils/api/goods.ts:12` */
export function placeOf(node: ts.Node) {
  const source = node.getSourceFile()
  const { line } = source.getLineAndCharacterOfPosition(node.getStart())
  return `${source.fileName.replace(/^.*\/src\//, 'src/')}:${line + 1}`
}
