import { ref, watch } from 'vue'
import type { FieldFor } from '@/modules/form/fieldTypes'
import { useForm } from '@/modules/form/useForm'
import { startLoading } from '@/platform/loading'
import type { ApiReply } from '@/utils/server/contract'
import { confirmed } from '@/utils/server/failure'

interface AccountForm<Values extends object> {
  /** The account that the page holds, or what the provider knows of one; false while the form is a new one. */
  isKnown: () => boolean
  values: () => Values
  fields: (values: NoInfer<Values>, isEditing: boolean) => readonly (FieldFor<NoInfer<Values>> | false)[]
  /** The fields by which the provider knows whose account it is: they never change. */
  identity: readonly (keyof NoInfer<Values>)[]
  open: (values: NoInfer<Values>) => Promise<ApiReply>
  edit: (values: NoInfer<Values>) => Promise<ApiReply>
  updated: () => void
}

/** The form of an account: a new one is typed and opened, one that exists is shown, and edited on demand. */
export function useAccountForm<Values extends object>(account: AccountForm<Values>) {
  const isEditMode = ref(false)

  function isLocked({ name }: { name: string }) {
    return account.isKnown() && (!isEditMode.value || account.identity.some((known) => known === name))
  }
  /** What the provider has sent couldn't be mended here, so nobody is asked to. */
  function lock(field: FieldFor<Values>): FieldFor<Values> {
    return { ...field, disabled: true, required: undefined, check: undefined }
  }

  async function save(values: Values) {
    const stop = startLoading('保存中...')
    await confirmed(account.edit(values), '保存成功').finally(stop)
    isEditMode.value = false
  }
  const form = useForm<Values>({
    values: account.values(),
    fields: (values) =>
      account
        .fields(values, isEditMode.value)
        .map((field) => (field && isLocked(field) ? lock(field) : field)),
    async send(values) {
      if (isEditMode.value) await save(values)
      else await confirmed(account.open(values), '绑定成功')
      account.updated()
    },
  })

  const show = () => Object.assign(form.values, account.values())
  // The page loads the account each time it shows: what was typed meanwhile stays.
  watch(account.values, () => account.isKnown() && !isEditMode.value && show())

  function cancelEdit() {
    isEditMode.value = false
    show()
  }
  return { form, actions: { isEditMode, addInfo: form.submit, saveEdit: form.submit, cancelEdit } }
}
