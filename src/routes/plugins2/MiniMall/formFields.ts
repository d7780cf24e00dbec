import { Checkbox as VanCheckbox } from 'vant'
import VideoField from '@/components/video/VideoField.vue'
import type { AnyField } from '@/modules/form/fieldTypes'
import type { MiniMallFormField } from './formApi'

const nameOf = ({ id }: MiniMallFormField) => String(id)

/** What a reward form begins with; each field has a value of its own. */
export const firstValues = (fields: readonly MiniMallFormField[]): Record<string, string | boolean> =>
  Object.fromEntries(
    fields.map((field) => [nameOf(field), field.form_type === 'checkbox' ? Number(field.value) === 1 : '']),
  )

/** Ticked is 1, as the server keeps it. */
export const answersOf = (fields: readonly MiniMallFormField[], values: Record<string, string | boolean>) =>
  fields.map((field) => {
    const value = values[nameOf(field)] ?? ''
    return { id: field.id, value: typeof value === 'boolean' ? Number(value) : value.trim() }
  })

/** A field as the form draws it, with what filling it in brings below. */
export function fieldOf(field: MiniMallFormField): AnyField {
  const { form_type, title: label, is_required, reward_remark: note } = field
  const required = (verb: string) => (is_required === 1 ? `请${verb}${label}` : undefined)
  const common = { name: nameOf(field), label, note: note || undefined }
  switch (form_type) {
    case 'checkbox':
      return { ...common, kind: 'own', component: VanCheckbox, required: required('勾选') }
    case 'image':
      return { ...common, kind: 'picture', required: required('上传') }
    case 'video':
      return { ...common, kind: 'own', component: VideoField, required: required('上传') }
    default:
      return { ...common, kind: 'textarea', required: required('填写') }
  }
}
