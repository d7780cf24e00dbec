/** Finds what the compiler accepts and the architecture doesn't: imports that go up, and words in the wrong place. */
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'
import { pathToFileURL } from 'node:url'
import { lateOpeningsOf } from './lateOpenings.ts'
import { leaksOf } from './scopedStyles.ts'

/** Lowest first: a file imports from its own layer and those before it. */
const layers = [
  ['src/platform'],
  ['src/utils', 'src/store'],
  ['src/components'],
  ['src/decorate'],
  ['src/modules'],
  ['src/editions'],
  ['src/routes'],
  ['src'],
]

/**
 * A rule applies to a file whose path matches `files` and doesn't match `except`. Where `except`
 * is /^$/, no path is exempt.
 */
interface Rule {
  words: RegExp
  /** The files that the rule is for, and those of them where the words belong. */
  files: RegExp
  except: RegExp
  instead: string
}

const olderPhones = 'phones with iOS 15.4 or Chrome 99 lack it'

/**
 * Each pattern sees one line at a time, and ^ means the start of that line. None may carry the g
 * flag: test and exec would then remember a position and begin the next line in its middle.
 */
const rules: Rule[] = [
  {
    words: /\b(localStorage|sessionStorage)\b/,
    files: /^src\//,
    except: /^src\/platform\/|\.test\.ts$/,
    instead: 'name the entry with storedText or storedRecord of @/platform/storage',
  },
  {
    words: /\bstored(Text|Record)\(/,
    files: /^src\/routes\/.*(\.vue|\.page\.ts)$/,
    except: /^$/,
    instead: 'name the storage entry in a .ts file beside the page and import it',
  },
  {
    words: /['"`][\w/-]*\bv[12]\/\w/,
    files: /^src\/.*(\.vue|\.page\.ts)$/,
    except: /^$/,
    instead: 'describe the call as an endpoint in the api.ts beside it and import that',
  },
  {
    words: /\bv-html=/,
    files: /^src\//,
    except: /\/RichText\.vue$/,
    instead: 'show server HTML with RichText, which cleans it',
  },
  {
    words: /:\s*v-bind\(/,
    files: /^src\/.*\.vue$/,
    except: /^$/,
    instead:
      "hand the value over in the element's `:style`, as `'--name'`: this makes the first load of all longer",
  },
  {
    words: /\bwindow\.open\(/,
    files: /^src\//,
    except: /^src\/platform\//,
    instead: 'open pages with openPage, web addresses with @/platform/browser',
  },
  {
    words: /\bas unknown as\b/,
    files: /^(src|mall)\//,
    except: /^$/,
    instead: 'give the value its type where it comes in',
  },
  {
    words:
      /\bAbortSignal\.(timeout|any)\b|\.to(Reversed|Sorted|Spliced)\(|\bwithResolvers\b|\b(Object|Map)\.groupBy\b|\bArray\.fromAsync\b|\bcanParse\(|\.(union|intersection|difference)\(|\.(values|keys|entries)\(\)\.[a-z]|\(\?<[=!]/,
    files: /^src\//,
    except: /\.test\.ts$/,
    instead: olderPhones,
  },
  {
    words: /\bcolor-mix\(|\d[dsl]v[hw]\b|:has\(|@container\b|@starting-style\b|\blight-dark\(/,
    files: /^src\/.*\.vue$/,
    // A rule of its own, without which pictures only stand a little narrower.
    except: /\/decorateGoodsParse\.vue$/,
    instead: `${olderPhones}; see --accent-rgb and --app-height in src/styles.css`,
  },
  {
    words: /^\s*(translate|rotate|scale): .*;/,
    files: /^src\/.*\.vue$/,
    except: /^$/,
    instead: `${olderPhones}; write it as a transform`,
  },
  {
    words: /\bfrom '[^']*\/answers\//,
    files: /\.test\.ts$/,
    except: /^$/,
    instead:
      'what the mall answers for all would load after it and take its place: ask the mall, or import it within a test that has called it',
  },
]

/**
 * The first group is the path as written, from `from '…'`, `import '…'`, `import('…')` or
 * `glob('…')`. It has no g flag because faultsOf runs it afresh on each line; matchAll demands the
 * flag, so the checks of whole texts make a copy with it.
 */
const importPattern = /(?:\bfrom|\bimport|\bimport\(|\bglob(?:<.*>)?\()\s*['"]([^'"]+)['"]/
/**
 * Only the start of a line counts: code with a comment behind it is still checked.
 */
const comment = /^\s*(\/\/|\/?\*|<!--)/

// A folder may be imported by its own name.
const layerOf = (file: string) =>
  layers.findIndex((folders) => folders.some((folder) => `${file}/`.startsWith(`${folder}/`)))

/** The folder of the add-on that a file belongs to: `src/routes/plugins/bargain`. */
const addonOf = (file: string) => dirname(file).split('/').slice(0, 4).join('/')

/**
 * Turns an import into a path from the repository's root, or undefined for a package. From
 * src/modules/cart/a.ts, '../orders/b' becomes src/modules/orders/b, and '@/modules/goods/c'
 * becomes src/modules/goods/c. An ending is neither added nor removed.
 */
function imported(file: string, written: string) {
  if (written.startsWith('@/')) return join('src', written.slice(2))
  if (/^@(mall|tests)\//.test(written)) return written.slice(1)
  return written.startsWith('.') ? normalize(join(dirname(file), written)) : undefined
}

function importFault(file: string, target: string) {
  const isTest = file.endsWith('.test.ts')
  // Must come first: tests may import the demo mall and reach into any layer, which the checks
  // below would refuse.
  if (/^(mall|tests)\//.test(file) || isTest) return undefined
  if (target.startsWith('mall/')) return 'the app never imports the demo mall: they share the endpoints'
  // A higher index is a higher layer: src/platform/toast.ts is in 0 and src/store/root in 1, so
  // that import is a fault. The first match counts, which is why plain `src`, matching everything
  // under it, has to stay last in the list.
  if (layerOf(target) > layerOf(file)) {
    return `imports go down only: ${layers.flat().reverse().join(' → ')}; pass it in, or move it down`
  }
  // Both files are in the top folder for routes here, so the layers alone would let them meet. The
  // slash after the add-on's folder keeps a neighbour whose name merely begins the same from
  // passing as its own.
  if (
    file.startsWith('src/routes/') &&
    target.startsWith('src/routes/') &&
    !target.startsWith(`${addonOf(file)}/`)
  ) {
    return 'add-ons meet through routes, events, src/modules and src/editions: move what they share there'
  }
  return undefined
}

/** The faults of one file, as `file:line: words: what to do instead`. */
export function faultsOf(file: string, text: string) {
  return text.split('\n').flatMap((line, index) => {
    if (comment.test(line)) return []
    const target = imported(file, importPattern.exec(line)?.[1] ?? '')
    // A rule reports a line once, with the first words that match, however often they stand there.
    const found = rules
      .filter(({ files, except, words }) => files.test(file) && !except.test(file) && words.test(line))
      .map(({ words, instead }) => `${words.exec(line)?.[0]}: ${instead}`)
    const fault = target && importFault(file, target)
    return [...found, ...(fault ? [`import of ${target}: ${fault}`] : [])].map(
      (words) => `${file}:${index + 1}: ${words}`,
    )
  })
}

/** The room that a file lies in: `src/modules/orders`. */
const roomOf = (file: string) => /^src\/(store|(utils|modules|editions)\/\w+)(?=\/)/.exec(file)?.[0]

/** Rooms that need each other can't be understood, or changed, one at a time. */
export function circlesOf(files: Record<string, string>) {
  // From each room to the other rooms it imports from. Files outside a room, and tests, add
  // nothing.
  const uses = new Map<string, Set<string>>()
  for (const [file, text] of Object.entries(files)) {
    const user = roomOf(file)
    if (!user || file.endsWith('.test.ts')) continue
    for (const [, written = ''] of text.matchAll(new RegExp(importPattern, 'g'))) {
      const used = roomOf(imported(file, written) ?? '')
      // Imports within a room are left out, else it would seem to need itself and be reported as a
      // circle.
      if (used && used !== user) uses.set(user, (uses.get(user) ?? new Set()).add(used))
    }
  }
  // Follows the uses from room to room until it meets `to`. All branches share `seen`, so a room
  // is followed once and the search ends even in a circle that `to` isn't part of: form goes to
  // orders, goods, cart, and stops at orders again. `to` is compared before `seen` is asked.
  const leadsBack = (from: string, to: string, seen = new Set<string>()): boolean =>
    [...(uses.get(from) ?? [])].some(
      (next) => next === to || (!seen.has(next) && leadsBack(next, to, seen.add(next))),
    )
  return [...uses.keys()]
    .filter((name) => leadsBack(name, name))
    .map((name) => `${name}: needs a room that needs it: move what they share below both`)
}

/** Components that were written and never put to use, such as a block that the editor's names don't lead to. */
export function unusedOf(files: Record<string, string>) {
  // An import from any of the given files counts, tests included. Paths are compared whole, so a
  // component is found by an import that writes its .vue ending.
  const used = new Set(
    Object.entries(files).flatMap(([file, text]) =>
      [...text.matchAll(new RegExp(importPattern, 'g'))].map(([, written = '']) => imported(file, written)),
    ),
  )
  // Files that end in .page.vue are never reported, whether or not something imports them.
  return Object.keys(files)
    .filter((file) => /(?<!\.page)\.vue$/.test(file) && !used.has(file))
    .map((file) => `${file}: nothing shows it; a block has a line in src/decorate/furtherBlocks.ts`)
}

// Runs only when this is the program that was started, so that the test can import the functions
// without reading the whole tree.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  // The folders are relative, so it has to be started from the repository's root; the rules and
  // layers expect paths that begin this way.
  const files = ['src', 'mall', 'tests']
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
    )
    .filter((file) => /\.(ts|vue)$/.test(file))
  // Read once and shared, as circles and unused components show only with all the texts at hand.
  const texts = Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]))
  const faults = [
    ...Object.entries(texts).flatMap(([file, text]) => faultsOf(file, text)),
    ...circlesOf(texts),
    ...unusedOf(texts),
    ...leaksOf(texts),
    ...lateOpeningsOf(texts),
  ]
  // Without faults the joined text is empty, and the number of files is printed instead.
  console.log(faults.join('\n') || `${files.length} files keep to the rules`)
  // Sets the code rather than calling process.exit, so that a long list of faults is written out
  // before Node ends.
  process.exitCode = faults.length ? 1 : 0
}
