import { defineComponent, h } from 'vue'
import LoadState from '@/components/LoadState.vue'
import SubmitForm from '@/modules/form/SubmitForm.vue'
import { useForm, type FormOptions } from '@/modules/form/useForm'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { useLoad } from '@/utils/server/useLoad'
import type { BankCard } from './bankCardApi'

interface CardForm<Values> extends Omit<FormOptions<Values>, 'send'> {
  /** The card's id, where the reply has one, lets the picker that led here take the card at once. */
  send: (card: Values) => Promise<Pick<BankCard, 'id'> | null>
  /** What the fields offer, where the mall has to tell it first. */
  needs?: ReturnType<typeof useLoad<unknown>>
}

/** A page that adds a bank card: its fields, of which `cardFields` holds the usual ones, and its call. */
export function defineCardForm<Values extends object>(define: () => CardForm<Values>) {
  return defineComponent({
    name: 'CardFormPage',
    setup() {
      const page = usePage({ title: '添加银行卡' })
      const { values, fields, send, needs } = define()
      const form = useForm<Values>({
        values,
        fields,
        async send(card) {
          const added = await send(card)
          toast('添加成功')
          page.answer('openBankPopup', added?.id)
          page.back()
        },
      })
      const shown = () => h(SubmitForm, { form, submitText: '确认' })
      return () => (needs ? h(LoadState, { of: needs }, { default: shown }) : shown())
    },
  })
}
