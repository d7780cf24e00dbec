import { computed, reactive } from 'vue'
import { usePendingPictures } from '@/components/pictures/pendingPictures'
import { keepInput } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { $form } from '@/utils/values/form'
import { useSubmit } from '@/utils/session/useSubmit'
import { deepClone } from '@/utils/values/data'
import type { AnyField, FieldFor } from './fieldTypes'

function isMissing(field: AnyField, value: unknown) {
  switch (field.kind) {
    case 'own':
      return !value || $form._isNullOrEmpty(value)
    // What is no longer offered shows as not chosen.
    case 'radio':
    case 'select':
      return field.options.every((option) => option.value !== value)
    default:
      return $form._isNullOrEmpty(value)
  }
}

const notUploaded = '还有内容没有上传完成'
const mayUpload = ({ kind }: AnyField) => ['picture', 'pictures', 'own'].includes(kind)

function problemWith(field: AnyField, value: unknown, isUploading: boolean) {
  // A picture or film on its way has been chosen: asking for it would read as if it had been lost.
  if (isMissing(field, value))
    return field.required && isUploading && mayUpload(field) ? notUploaded : field.required
  return (field.check as ((value: unknown) => string | undefined) | undefined)?.(value)
}

/** What somebody has changed in a form since it was filled in. */
function changesOf<Values extends object>(typed: Values, begun: Values) {
  const text = (values: Values, name: string) => JSON.stringify(Reflect.get(values, name))
  const changed = Object.entries(typed).filter(([name]) => text(typed, name) !== text(begun, name))
  return Object.fromEntries(changed) as Partial<Values>
}

/** What is wrong with the first field that isn't right, in the order of the fields. */
export function firstProblem(fields: readonly AnyField[], values: object, isUploading = false) {
  for (const field of fields) {
    const problem = problemWith(field, Reflect.get(values, field.name), isUploading)
    if (problem) return problem
  }
  return undefined
}

/** One that a condition leaves out is false: `[asksName && { name: 'name', … }]`. */
export type Fields<Values> = readonly (FieldFor<Values> | false)[]

export interface FormOptions<Values> {
  values: Values
  /** What they were before somebody typed, where that isn't what the form begins with. */
  begun?: Values
  /** A function where they depend on what was typed, or on what has still to come. */
  fields: Fields<NoInfer<Values>> | ((values: NoInfer<Values>) => Fields<NoInfer<Values>>)
  /** Told before anything else while pictures are uploaded; unless given, the fields are checked first. */
  uploadingText?: string
  /**
   * Sends the checked values and moves on; a refusal is shown and leaves everything as it was typed. What others may have
   * changed since it was loaded goes out as `changes` alone.
   */
  send: (values: Values, changes: Partial<Values>) => Promise<unknown>
}

/** What `SubmitForm` and `FormFields` draw. */
export interface Form<Values extends object = object> {
  readonly values: Values
  readonly fields: readonly AnyField[]
  readonly busy: boolean
  submit: () => Promise<void>
}

/** A form: what is typed, the fields that edit it, and its one way out. */
export function useForm<Values extends object>({
  values,
  begun = deepClone(values),
  fields,
  uploadingText,
  send,
}: FormOptions<Values>): Form<Values> {
  const typed = reactive(values) as Values
  keepInput(typed)
  const present = computed(() => {
    const given: readonly (object | false)[] = typeof fields === 'function' ? fields(typed) : fields
    return given.filter(Boolean) as AnyField[]
  })
  const picturesPending = usePendingPictures()

  const { submit, busy } = useSubmit(async () => {
    if (uploadingText && picturesPending.value) return toast(uploadingText)
    const problem = firstProblem(present.value, typed, picturesPending.value)
    if (problem) return toast(problem)
    if (picturesPending.value) return toast(notUploaded)
    const changes = changesOf(typed, begun)
    // It may arrive though no reply comes: what is put back afterwards has to go out, too.
    for (const name of Object.keys(changes)) Reflect.deleteProperty(begun, name)
    return send(typed, changes)
  })
  return {
    values: typed,
    submit,
    get fields() {
      return present.value
    },
    get busy() {
      return busy.value
    },
  }
}
