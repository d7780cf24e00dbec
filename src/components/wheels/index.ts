import type { PickerFieldNames } from 'vant'
import { openDialog } from '@/platform/dialogs'
import LinkedWheels from './LinkedWheels.vue'

interface WheelOptions {
  title?: string
  /** Names of the options' fields when they aren't `text`, `value` and `children`. */
  fields?: PickerFieldNames
  /** The value of each wheel to start from. */
  selected?: readonly (string | number)[]
}

/**
 * Lets the person choose at the bottom of the screen and answers the chosen option of each wheel, or nothing.
 * Options with children open a further wheel; turning one wheel starts those right of it anew.
 */
export function chooseOnWheels<Option extends object>(options: readonly Option[], settings: WheelOptions = {}) {
  return openDialog<Option[]>(LinkedWheels, { options, ...settings })
}
