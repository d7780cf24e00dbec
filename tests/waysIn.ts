/** Follows the links that stand in the code of the app and of its demo mall, to tell which pages people can get to. */
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'

const comments = /^\s*(\/\/|\/?\*|<!--).*$/gm
/** What the sweep opens, nobody can tap on. */
const samples = /(?:\bfor \((?:[^()]|\([^()]*\))*\) \{?\s*)?\bsample\((?:[^()]|\([^()]*\))*\)/g
const typeImports = /^(import|export) type [^'"]*? from '[^']+'/gm
const imports = /^(?:import|export) (?:[^'"]*? from )?'([^']+)'|\bimport\('([^']+)'\)/gm
const constants = /\bconst (\w+) = ['`]([^'`\n]+)['`]/g
/** `/plugins/bargain/index`, `./detail`, `${edition.folder}/detail`: without their query, but with gaps. */
const links = /['"`]((?:\/|\.\.?\/|\$\{[\w.]*[Ff]older\}\/)(?:[\w/-]|\$\{[^{}]*\})+)(?=['"`?])/g
const gaps = /\$\{[^{}]*\}/g
/** What may stand in the gaps. */
const words = /['"`]([\w/-]+)/g

const found = (text: string, pattern: RegExp) => [
  ...new Set([...text.matchAll(pattern)].flatMap(([, ...groups]) => groups.find(Boolean) ?? [])),
]

/** With the texts that have a name in the places where it is used; a later one may contain those before it. */
const spellOut = (code: string) =>
  [...code.matchAll(constants)]
    .reverse()
    .reduce((text, [, name, value = '']) => text.replaceAll(`\${${name}}`, () => value), code)

function readModule(file: string, text: string) {
  const code = text.replace(comments, '').replace(samples, '').replace(typeImports, '')
  const rest = spellOut(code.replace(imports, ''))
  const needs = found(code, imports).map((path) =>
    path.startsWith('.') ? join(dirname(file), path) : path.replace(/^@\//, 'src/'),
  )
  return { file, needs, links: found(rest, links), words: found(rest, words) }
}

const home = '/pages/index/index'

/** The texts of the code in some folders, by file. */
export function readCode(...folders: string[]) {
  const files = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  )
  const code = files.filter((file) => /\.(ts|vue)$/.test(file) && !/\.test(-d)?\.ts$/.test(file))
  return Object.fromEntries(code.map((file) => [file, readFileSync(file, 'utf8')]))
}

/** The code by what people see of it on each page, given the texts by file. */
export class Code {
  /** By the names under which others import them. */
  private readonly modules: Map<string, ReturnType<typeof readModule>>
  private readonly pages: Map<string, string>
  readonly routes: string[]
  /** What no page imports, with the beginning of the routes that show it: replies of an add-on, and all else at home. */
  private readonly shown: { name: string; on: string }[]

  constructor(texts: Record<string, string>) {
    this.modules = new Map(
      Object.entries(texts).map(([file, text]) => [
        file.replace(/(\/index)?\.ts$/, ''),
        readModule(file, text),
      ]),
    )
    const names = [...this.modules.keys()]
    this.pages = new Map(
      names.flatMap((name) => {
        const route = /^src\/routes(\/.*)\.page(\.vue)?$/.exec(name)?.[1]
        return route ? [[route, name] as const] : []
      }),
    )
    this.routes = [...this.pages.keys()]
    this.shown = names
      .filter((name) => /^mall\/answers\/|^src\/main$|\/entry\.\w+$/.test(name))
      .map((name) => {
        const addon = /^mall\/answers(\/\w+\/\w+)/.exec(name)?.[1]
        return { name, on: addon && this.routes.some((route) => route.startsWith(addon)) ? addon : home }
      })
  }

  get all() {
    return [...this.modules.values()]
  }

  /** The modules that take part in a page. */
  of(route: string) {
    const shown = this.shown.filter(({ on }) => route.startsWith(on)).map(({ name }) => name)
    const names = new Set([this.pages.get(route) ?? '', ...shown])
    for (const name of names) this.modules.get(name)?.needs.forEach((needed) => names.add(needed))
    return [...names].flatMap((name) => this.modules.get(name) ?? [])
  }
}

const foldersOf = (route: string) =>
  route.split('/').map((_, depth, steps) => steps.slice(0, depth).join('/'))

/** The pages that nobody reaches who starts at home or at one of the `entries`, and the links that mean no page. */
export function followLinks(texts: Record<string, string>, entries: readonly string[]) {
  const code = new Code(texts)
  const folders = new Set(code.routes.flatMap(foldersOf))
  /** What an address may mean: a part of one, too, such as `/plugins/bargain`. */
  const places = new Set([...code.routes, ...folders])

  const matches = new Map<string, string[]>()
  function placesLike(link: string, fills: readonly string[]) {
    if (!link.includes('$')) return places.has(link) ? [link] : []
    const pattern = `^${link.replace(gaps, `(?:${fills.join('|')}|)`)}$`
    const known = matches.get(pattern) ?? [...places].filter((place) => new RegExp(pattern).test(place))
    matches.set(pattern, known)
    return known
  }

  const leading = new Set<string>()
  function waysFrom(route: string) {
    const modules = code.of(route)
    const named = modules.flatMap((module) => module.words.filter((word) => folders.has(word)))
    return modules.flatMap(({ file, links: written, words: own }) =>
      written.flatMap((link) => {
        const target = link.startsWith('.') ? normalize(join(dirname(route), link)) : link
        const clear = placesLike(target, own)
        // A module that many share has its folder from the page.
        const meant = clear.length ? clear : placesLike(target, [...own, ...named])
        if (meant.length) leading.add(`${file} ${link}`)
        return meant
      }),
    )
  }
  const ways = new Map(code.routes.map((route) => [route, waysFrom(route)]))
  const reached = new Set([home, ...entries])
  for (const route of reached) ways.get(route)?.forEach((next) => reached.add(next))

  /** Other addresses are of pictures and calls; what `${folder}` means in shared modules, only their pages know. */
  const isOfPage = (file: string, link: string) =>
    link.startsWith('$')
      ? /^(src\/routes|mall)\//.test(file)
      : link.startsWith('.') || folders.has(link.split('/', 2).join('/'))
  return {
    unreached: code.routes.filter((route) => !reached.has(route)),
    lost: code.all.flatMap(({ file, links: written }) =>
      written
        .filter((link) => isOfPage(file, link) && !leading.has(`${file} ${link}`))
        .map((link) => ({ file, link })),
    ),
  }
}
