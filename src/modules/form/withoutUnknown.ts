import { $form } from '@/utils/values/form'

/**
 * What a form sends back of a saved record. A field that the record came without, and that nobody has filled in since,
 * isn't known: an empty one would erase what the mall has.
 */
export function withoutUnknown<Values extends object>(values: Values, saved: object): Partial<Values> {
  const known = Object.entries(values).filter(
    ([name, value]) => Reflect.get(saved, name) !== undefined || !$form._isNullOrEmpty(value),
  )
  return Object.fromEntries(known) as Partial<Values>
}
