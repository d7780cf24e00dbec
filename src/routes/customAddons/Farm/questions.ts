import { storedText } from '@/platform/storage'
import type { FarmOption, FarmQuestion } from './api'

/** The day on which no more questions are wanted. */
export const quietDay = storedText('farmQuietDay', { personal: true })

export const hasChoice = ({ type }: FarmQuestion) => type === 1 || type === 2

export const isChosen = ({ checked }: FarmOption) => Number(checked) === 1

/** Of one answer the newest counts; of several each tap adds or takes one. */
export function subjectSelect({ type, options }: FarmQuestion, chosen: FarmOption) {
  const before = isChosen(chosen)
  if (type === 1) options.forEach((option) => (option.checked = false))
  chosen.checked = type === 1 || !before
}

export function isAnswered(question: FarmQuestion) {
  return hasChoice(question)
    ? question.options.some(isChosen)
    : question.options.every(({ name }) => name?.trim())
}
