import { existsSync, readFileSync } from 'node:fs'
import { loadEnv } from 'vite'

export const platforms = ['android', 'ios'] as const
export type Platform = (typeof platforms)[number]

/** What the mall's settings say of its phone app. */
export interface PhoneSettings {
  id: string
  name: string
  version: string
  /** What the app compares with the mall's newest version. */
  versionCode: string
  /** The file of a picture; empty where the app's own does. */
  icon: string
  /** The host of the mall's web pages, whose links open the app; empty where they don't. */
  linkHost: string
}

const rules: Record<string, [RegExp, string]> = {
  api_root: [/^https:/, "the address of the mall's server, with https: phones refuse others"],
  STATIC_DOMAIN: [/^https:/, "the address of the mall's pictures, with https"],
  APP_ID: [
    /^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i,
    'words of letters and digits with dots between: com.example.mall',
  ],
  APP_NAME: [/\S/, 'the name under the icon'],
  APP_VERSION: [/^\d+(\.\d+){1,2}$/, 'numbers with dots between: 1.0.0'],
  APP_VERSION_CODE: [/^[1-9]\d*$/, 'a whole number that grows with each version: 100'],
  APP_LINKS: [/^(https:\/\/[^/\s]+\/?)?$/, 'an address without a path: https://mall.example.com'],
}

/** iOS takes one icon for all sizes, and none with an alpha channel. */
function isIcon(file: string) {
  if (!existsSync(file)) return false
  const head = readFileSync(file).subarray(0, 26)
  if (head.length < 26 || head.toString('latin1', 1, 4) !== 'PNG') return false
  const hasAlpha = [4, 6].includes(head.readUInt8(25))
  return head.readUInt32BE(16) === 1024 && head.readUInt32BE(20) === 1024 && !hasAlpha
}

/** Throws with all that is missing or wrong. */
export function readSettings(given = loadEnv('production', process.cwd(), '')): PhoneSettings {
  const value = (name: string) => given[name]?.trim() ?? ''
  const faults = Object.entries(rules)
    .filter(([name, [pattern]]) => !pattern.test(value(name)))
    .map(([name, [, wanted]]) => `${name}: ${wanted}`)
  if (value('APP_ICON') && !isIcon(value('APP_ICON')))
    faults.push('APP_ICON: a PNG of 1024 x 1024 pixels without an alpha channel')
  if (faults.length)
    throw new Error(
      `These settings are missing or wrong in .env.local; .env.example has them all.\n  ${faults.join('\n  ')}`,
    )
  return {
    id: value('APP_ID'),
    name: value('APP_NAME'),
    version: value('APP_VERSION'),
    versionCode: value('APP_VERSION_CODE'),
    icon: value('APP_ICON'),
    linkHost: value('APP_LINKS') && new URL(value('APP_LINKS')).host,
  }
}
