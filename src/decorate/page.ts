import type { DiyPage } from '@/utils/api/records/decoration'
import { readRpx } from './style'
import type { DiyBlock, DiyPageSettings } from './types'

export interface DecoratedContent {
  id: number | undefined
  /** False: the mall has never decorated the page. */
  isDecorated: boolean
  blocks: DiyBlock[]
  settings: DiyPageSettings
}

/** The settings of the whole page; they come first. */
export const navigationTypes = ['nav', 'nav-location']
/** They open over the page, whether or not they are switched on: their own settings say when. */
export const popupTypes = ['popup-advertisement', 'bargain-popup', 'invitation-bonus']

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

const switches = /^is[A-Z_]|Radio$/
const words = /^\d|^content$|title|text|name|desc|value/i

/** Goes back to the server, which wants it as it was written. */
const sentBack = 'levelSel'

/** Editors write null for what nobody has set, and some their numbers as text. A title such as "618" stays one. */
function readSetting(name: string, value: unknown): unknown {
  if (name === sentBack) return value
  if (Array.isArray(value)) return readSettings(value).map(([, entry]) => entry)
  if (isRecord(value)) return Object.fromEntries(readSettings(value))
  const isNumber = typeof value === 'string' && /^(0|-?[1-9]\d{0,8})$/.test(value)
  return isNumber && (switches.test(name) || !words.test(name)) ? Number(value) : value
}

function readSettings(settings: object) {
  const set = Object.entries(settings).filter(([, value]) => value !== null)
  return set.map(([name, value]): [string, unknown] => [name, readSetting(name, value)])
}

/** Blocks may rely on their `data` and `computedStyle` being there. */
function readBlock(block: Partial<DiyBlock> | null): DiyBlock[] {
  const { funcListItem, isShow = false, data = {}, computedStyle = {} } = block ?? {}
  if (typeof funcListItem?.type !== 'string') return []
  return [
    {
      ...block,
      funcListItem,
      isShow,
      data: isRecord(data) ? data : {},
      computedStyle: isRecord(computedStyle)
        ? (JSON.parse(readRpx(JSON.stringify(computedStyle))) as typeof computedStyle)
        : {},
    },
  ]
}

export function findBlock(blocks: readonly DiyBlock[], ...types: string[]) {
  return blocks.find((block) => types.includes(block.funcListItem.type))
}

/** Does the block stand in the page, among the others? */
export function isInFlow({ funcListItem }: DiyBlock) {
  return ![...navigationTypes, ...popupTypes].includes(funcListItem.type)
}

/** A page that was never decorated may come as nothing at all. Throws on content that is no list of blocks. */
export function readPage(page: DiyPage | null): DecoratedContent {
  const { id, content } = page ?? {}
  const list = content ? (readSetting('', JSON.parse(content)) as Partial<DiyBlock>[]) : []
  if (!Array.isArray(list)) throw new TypeError('the page content is no list of blocks')
  const blocks = list.flatMap(readBlock)
  // Editors keep the navigation block first; where its type is another, the first block still has the settings.
  const settings = (findBlock(blocks, ...navigationTypes) ?? blocks[0])?.data ?? {}
  return { id, isDecorated: Boolean(content), blocks, settings }
}

/** Is the block for this member level? The last entry for it decides; a visitor has level 0. */
export function isForLevel({ permission }: DiyBlock, level: number | string = 0) {
  const groups = Array.isArray(permission) ? permission : []
  const entries = groups.flatMap(({ list }) => list ?? [])
  return entries.filter((entry) => Number(entry.level) === Number(level || 0)).at(-1)?.checked ?? true
}
