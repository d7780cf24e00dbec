import type { Named } from './api'

/** One of the setting's names to narrow a list by; "全部" narrows nothing. */
export function oneOf<Query extends object>(
  placeholder: string,
  names: readonly Named[] = [],
  query: (id: number) => Query,
) {
  const all = { name: '全部', query: {} }
  return {
    kind: 'choice' as const,
    title: placeholder,
    placeholder,
    options: [all, ...names.map(({ id, name }) => ({ name, query: query(id) }))],
  }
}
