import { reactive, toValue } from 'vue'
import type { MaybeRefOrGetter } from 'vue'
import { usePendingPictures } from '@/components/pictures/pendingPictures'
import { toast } from '@/platform/toast'
import { $form } from '@/utils/values/form'
import { useSubmit } from '@/utils/server/useSubmit'
import type { AnyField, FieldFor } from './fieldTypes'

function problemWith({ required, check }: AnyField, value: unknown) {
  if ($form._isNullOrEmpty(value)) return required
  return (check as ((value: unknown) => string | undefined) | undefined)?.(value)
}

/** What is wrong with the first field that isn't right, in the order of the fields. */
export function firstProblem(fields: readonly AnyField[], values: object) {
  for (const field of fields) {
    const problem = problemWith(field, Reflect.get(values, field.name))
    if (problem) return problem
  }
  return undefined
}

interface FormOptions<Values> {
  values: Values
  fields: MaybeRefOrGetter<readonly FieldFor<NoInfer<Values>>[]>
  /** Sends the checked values and moves on; a refusal is shown and leaves everything as it was typed. */
  send: (values: Values) => Promise<unknown>
}

/** The values of a form that `FormFields` draws, and its one way out. */
export function useForm<Values extends object>({ values, fields, send }: FormOptions<Values>) {
  const typed = reactive(values) as Values
  const picturesPending = usePendingPictures()

  const { submit, busy } = useSubmit(async () => {
    const problem = firstProblem(toValue(fields) as readonly AnyField[], typed)
    if (problem) return toast(problem)
    if (picturesPending.value) return toast('图片还没有上传完成')
    return send(typed)
  })
  return { values: typed, submit, busy }
}
