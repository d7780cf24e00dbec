import type { AnyField } from '../fieldTypes'

/** How the row of every field begins. */
export function cellOf({ name, label, required, disabled }: AnyField) {
  return { name, label, required: Boolean(required), disabled, labelAlign: 'top', border: false } as const
}
