/**
 * Prints what the app calls on a mall's server, what it sends, and what it reads of the answer: all calls, or those with
 * one of these words in their path:
 * npm run calls -- v1/mall/config passport
 */
import { resolve } from 'node:path'
import { createPinia, setActivePinia } from 'pinia'
import ts from 'typescript'
import { createServer, type Plugin } from 'vite'
import type { AnyEndpoint, Endpoint } from '../src/utils/server/contract'
import type { Transport } from '../src/utils/server/transport'
import { callsWrittenIn, placeOf, readCallFiles, typesOfCall, type WrittenCall } from './callTypes.ts'
import { mallRunner } from './demoMall.ts'
import { typeWriter } from './typeText.ts'

type Call = Endpoint<object, unknown>

/** What any call may carry, as `docs/server.md` tells. */
const usualHeaders = [
  'content-type',
  'x-access-kelmont-token',
  'x-access-token',
  'x-app-platform',
  'x-mall-sign',
  'x-parent-id',
]

const words = process.argv.slice(2)
const { program, checker, sources } = readCallFiles()
const files = sources.map(({ fileName }) => resolve(fileName))
const written = sources.flatMap((source) => callsWrittenIn(checker, source))
const writer = typeWriter(program)

/** A call's types are known where it is written, its path only when the app's code runs: there it has this number. */
const numberCalls: Plugin = {
  name: 'number-calls',
  enforce: 'pre',
  transform(code, id) {
    const source = sources[files.indexOf(id)]
    if (!source) return undefined
    const own = [...written.entries()].filter(([, { node }]) => node.getSourceFile() === source)
    const numbered = own.reduceRight((text, [number, { node }]) => {
      const [start, end] = [node.getStart(), node.end]
      return `${text.slice(0, start)}numbered(${number}, ${text.slice(start, end)})${text.slice(end)}`
    }, code)
    return `${numbered}\nfunction numbered(number, call) { return { ...call, options: { ...call.options, number } } }`
  },
}

const server = await createServer({ ...mallRunner, plugins: [...mallRunner.plugins, numberCalls] })
const load = <Module>(file: string) => server.ssrLoadModule(file) as Promise<Module>

interface Found extends WrittenCall {
  /** The same, as shoppers and as a back office's staff send it. */
  calls: Call[]
}
const found = new Map<string, Found>()

function note(call: Call, type?: ts.Type) {
  const { number = -1 } = call.options as { number?: number }
  const place = written[number]
  // The demo mall has some of its own.
  if (!place || (words.length && !words.some((word) => call.path.includes(word)))) return
  const key = `${call.path} ${call.method} ${number}`
  const known = found.get(key) ?? { ...place, ...(type && typesOfCall(checker, type)), calls: [] }
  found.set(key, { ...known, calls: [...known.calls, call] })
}

const isCall = (value: unknown): value is Call =>
  typeof value === 'function' && 'url' in value && 'reply' in value

/** Notes the calls of a group and of the groups in it, each with the type that it has there. */
function noteAll(value: unknown, type?: ts.Type) {
  if (isCall(value)) return note(value, type)
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return
  for (const [name, item] of Object.entries(value)) {
    const field = type?.getProperty(name)
    noteAll(item, field && checker.getTypeOfSymbol(field))
  }
}

const modules = await Promise.all(files.map((file) => load<Record<string, unknown>>(file)))
for (const [index, source] of sources.entries()) {
  const symbol = checker.getSymbolAtLocation(source)
  for (const one of symbol ? checker.getExportsOfModule(symbol) : [])
    noteAll(modules[index]?.[one.name], checker.getTypeOfSymbol(one))
}
// The demo mall knows those, too, that no module exports.
await load('/mall/index.ts')
const engine = await load<{ answeredCalls: () => Promise<AnyEndpoint[]> }>('/mall/engine/index.ts')
for (const call of await engine.answeredCalls()) noteAll(call)

let headers = ''
setActivePinia(createPinia())
const transport = await load<{ useTransport: (other: Transport) => void }>('/src/utils/server/transport.ts')
transport.useTransport(async (call) => {
  headers = Object.keys(call.headers)
    .filter((name) => !usualHeaders.includes(name))
    .join(' and ')
  return { status: 200, text: '{"code":0}' }
})

async function headersOf(calls: Call[]) {
  const all = new Set<string>()
  for (const call of calls) {
    await call.reply({})
    all.add(headers)
  }
  const named = [...all].filter(Boolean)
  return named.length && `header ${named.join(' or ')}${all.has('') ? ' or none' : ''}`
}

/** What is said of a call where it is written. */
function noteOn({ parent }: ts.Node) {
  const symbol = ts.isPropertyAssignment(parent) && checker.getSymbolAtLocation(parent.name)
  return symbol && writer.noteOf(symbol)
}

const indented = (text: string) => text.replace(/^/gm, '  ')

// Somebody may have read enough: `npm run calls | less`.
process.stdout.on('error', () => process.exit())
for (const [, { node, query, reply, calls }] of [...found].sort(([one], [other]) => (one < other ? -1 : 1))) {
  const [{ method, path, options }] = calls as [Call]
  const about = [
    placeOf(node),
    noteOn(node),
    await headersOf(calls),
    `sends ${query ? writer.write(query) : '{}'}`,
    `answers ${writer.write(reply)}`,
    options.beside && `beside data, not in it: ${options.beside.join(', ')}`,
  ]
  console.log(`${method} ${path}\n${indented(about.filter(Boolean).join('\n'))}\n`)
}
if (!found.size) console.log('The app has no such call.')
await server.close()
