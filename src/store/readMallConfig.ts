import type { Tab } from '@/platform/pages'
import type { MallConfig } from './records'

const lists = ['addons', 'tabbar', 'become_child_way'] satisfies (keyof MallConfig)[]

function withoutNulls(value: unknown): unknown {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value
  const present = Object.entries(value).filter(([, part]) => part !== null)
  return Object.fromEntries(present.map(([name, part]) => [name, withoutNulls(part)]))
}

/** Some page editors leave out the first slash, without which a route would lie beside the open page. */
const fromRoot = (tab: Tab): Tab => ({ ...tab, route: `/${String(tab.route).replace(/^\/+/, '')}` })

/**
 * The configuration as pages read it. Servers write null for what is missing, and a list with gaps as a record; an
 * earlier start may have stored it so.
 */
export function readMallConfig(sent: object | null): MallConfig {
  const config = withoutNulls(sent ?? {}) as Record<string, unknown>
  for (const name of lists) if (name in config) config[name] = Object.values(Object(config[name]))
  const { tabbar, ...others }: MallConfig = config
  return { ...others, ...(tabbar && { tabbar: tabbar.map(fromRoot) }) }
}
