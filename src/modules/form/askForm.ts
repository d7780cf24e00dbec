import { loadDialog } from '@/platform/dialogs'
import type { FormOptions } from './useForm'

export interface Question<Values> extends FormOptions<Values> {
  title: string
  submitText?: string
  /** A tap beside the sheet leaves it open. */
  isFirm?: boolean
}

/**
 * Asks for some values in a sheet from below, and answers whether they were sent. A refusal is shown and leaves the
 * sheet open as it was typed.
 */
export async function askForm<Values extends object>(question: Question<Values>) {
  let sent = Promise.resolve(false)
  const asked: Question<Values> = {
    ...question,
    values: { ...question.values },
    send(values, changes) {
      const call = question.send(values, changes)
      sent = call.then(
        () => true,
        () => false,
      )
      return call
    },
  }
  await loadDialog(() => import('./FormSheet.vue'), { question: asked })
  // Who closes the sheet before the reply has come still hears of it.
  return sent
}
