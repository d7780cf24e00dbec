import { loadDialog } from '@/platform/dialogs'
import { pageInFront } from '@/platform/pages'
import { deepClone } from '@/utils/values/data'
import type { FormOptions } from './useForm'

export interface Question<Values> extends FormOptions<Values> {
  title: string
  submitText?: string
  /** A tap beside the sheet leaves it open. */
  isFirm?: boolean
}

/**
 * Asks for some values in a sheet from below, and answers whether they were sent. A refusal is shown and leaves the
 * sheet open as it was typed; a login in between does so, too.
 */
export async function askForm<Values extends object>(question: Question<Values>) {
  const begun = deepClone(question.values)
  let sent = Promise.resolve(false)
  const asked: Question<Values> = {
    ...question,
    values: { ...question.values },
    begun,
    send(values, changes) {
      const call = question.send(values, changes)
      sent = call.then(
        () => true,
        () => false,
      )
      return call
    },
  }
  const page = pageInFront()
  const isTyped = () => JSON.stringify(asked.values) !== JSON.stringify(begun)
  const ask = () => loadDialog(() => import('./FormSheet.vue'), { question: asked })
  await ask()
  // Who closes the sheet before the reply has come still hears of it.
  while (page.hasLeft() && isTyped() && !(await sent)) {
    await page.comesBack()
    await ask()
  }
  return sent
}
