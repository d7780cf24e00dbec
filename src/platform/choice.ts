import { loadDialog } from './dialogs'

export interface Choice<Value> {
  text: string
  note?: string
  value: Value
}

export interface ChoiceOptions {
  title?: string
  description?: string
  cancelText?: string
}

/** Offers a few actions at the bottom of the screen; answers the chosen one's value, or nothing. */
export async function choose<Value>(choices: readonly Choice<Value>[], options: ChoiceOptions = {}) {
  return loadDialog<Value>(() => import('./ChoiceSheet.vue'), { choices, ...options })
}
