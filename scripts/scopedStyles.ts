/** Finds scoped styles that reach further than they look: they also hold for the roots of the components in their file. */
import { dirname, join, normalize } from 'node:path'

interface Tag {
  name: string
  classes: readonly string[]
}

const section = (text: string, name: string) => new RegExp(`^<${name}>\n(.*?)^</`, 'ms').exec(text)?.[1] ?? ''

/** `class="card wide"`, and the names in `:class="{ open: isOpen }"` and `:class="['row', …]"`. */
function readTag([, name = '', attributes = '']: RegExpExecArray): Tag {
  const fixed = /\sclass="([^"]*)"/.exec(attributes)?.[1]?.split(' ') ?? []
  const bound = /\s:class="([^"]*)"/.exec(attributes)?.[1] ?? ''
  return { name, classes: [...fixed, ...(bound.match(/(?<=')[\w-]+(?=')|\w+(?=\s*[:,}])/g) ?? [])] }
}

const tagPattern = (start: string) => new RegExp(`${start}<([\\w.]+)((?:[^>"]|"[^"]*")*)>`, 'gm')

/** Of several elements only one may be drawn: styles from outside reach no others, nor a popup. */
function rootsOf(template: string) {
  const found = [...template.matchAll(tagPattern('^ {2}'))]
  const isOne = found.slice(1).every(([, , attributes = '']) => /\sv-else/.test(attributes))
  return isOne ? found.map(readTag).filter(({ name }) => name !== 'VanPopup') : []
}

/** What the rules are for: the last part of each selector. */
function targetsOf(style: string) {
  const rules = style.replace(/\/\*.*?\*\//gs, '').match(/[^{};]+(?=\{)/g) ?? []
  return rules
    .flatMap((selectors) => selectors.split(','))
    .filter((selector) => !/^\s*@|:(deep|slotted|global)\(/.test(selector))
    .map((selector) => {
      const last =
        selector
          .trim()
          .split(/[\s>+~]+/)
          .at(-1) ?? ''
      const [tag = '', ...classes] = last.replace(/:{1,2}[\w-]+(\([^)]*\))?|\[[^\]]*\]/g, '').split('.')
      return { selector: selector.trim(), tag, classes }
    })
}

function readComponent(file: string, text: string) {
  const template = section(text, 'template')
  const imports = [...text.matchAll(/^import (\w+) from '(.+\.vue)'/gm)]
  return {
    roots: rootsOf(template),
    tags: [...template.matchAll(tagPattern(''))].map(readTag),
    targets: targetsOf(section(text, 'style scoped')),
    imports: new Map(
      imports.map(([, name = '', from = '']) => [
        name,
        from.startsWith('@/') ? join('src', from.slice(2)) : normalize(join(dirname(file), from)),
      ]),
    ),
  }
}

export function leaksOf(files: Record<string, string>) {
  const components = new Map(
    Object.entries(files)
      .filter(([file]) => file.endsWith('.vue'))
      .map(([file, text]) => [file, readComponent(file, text)]),
  )
  /** The elements at a component's root, which may be another component's. */
  function elementsOf(file: string): Tag[] {
    const component = components.get(file)
    return (component?.roots ?? []).flatMap((root) => {
      const inner = component?.imports.get(root.name)
      if (!inner || inner === file) return [root]
      return elementsOf(inner).map(({ name, classes }) => ({ name, classes: [...classes, ...root.classes] }))
    })
  }
  return [...components].flatMap(([file, { tags, imports, targets }]) =>
    tags.flatMap(({ name, classes: given }) =>
      elementsOf(imports.get(name) ?? '').flatMap((root) => {
        const isHit = ({ tag, classes }: (typeof targets)[number]) => {
          const unforeseen = classes.filter((one) => !given.includes(one))
          const isRoots = !tag || tag === root.name
          return isRoots && unforeseen.length > 0 && unforeseen.every((one) => root.classes.includes(one))
        }
        return targets
          .filter(isHit)
          .map(
            ({ selector }) =>
              `${file}: "${selector}" also styles <${name}>: give it that class, or use another`,
          )
      }),
    ),
  )
}
