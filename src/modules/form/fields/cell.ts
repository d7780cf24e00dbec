import type { InjectionKey, Ref } from 'vue'
import type { AnyField } from '../fieldTypes'

/** How the row of every field begins. */
export function cellOf({ name, label, required, disabled }: AnyField) {
  const isMarked = Boolean(label && required)
  return { name, label, required: isMarked, disabled, labelAlign: 'top', border: false } as const
}

/** From when on the form may ask for another SMS code. */
export const nextCodeKey: InjectionKey<Ref<number>> = Symbol('next code')
