import { $form } from '@/utils/values/form'

/**
 * What a form sends back of a saved record. A field that the record came without, and that is still empty or as the form
 * has `begun` with, isn't known: it would overwrite what the mall has.
 */
export function withoutUnknown<Values extends object>(
  values: Values,
  saved: object,
  begun: Partial<Values> = {},
): Partial<Values> {
  const known = Object.entries(values).filter(
    ([name, value]) =>
      Reflect.get(saved, name) !== undefined ||
      !($form._isNullOrEmpty(value) || value === Reflect.get(begun, name)),
  )
  return Object.fromEntries(known) as Partial<Values>
}
