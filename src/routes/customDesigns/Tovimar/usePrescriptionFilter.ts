/*
 * Keeps the chosen prescription itself and derives the rest from its place in the current list,
 * where -1 stands for all of them.
 */
import { computed, shallowRef } from 'vue'
import { chooseOnWheels } from '@/components/wheels'
import type { Prescription } from './records/prescriptions'

const all = '全部处方'

/** Narrows prescriptions to one of them, for as long as that is there. */
export function usePrescriptionFilter(prescriptions: () => readonly Prescription[]) {
  const chosen = shallowRef<Prescription>()
  // Compared by identity: once the list no longer holds that very object, the place is -1 and
  // everything shows again.
  const place = computed(() => prescriptions().findIndex((one) => one === chosen.value))
  const nameOf = ({ prescription_name }: Prescription, index: number) =>
    prescription_name || `处方${index + 1}`

  return {
    shown: computed(() => prescriptions().filter((_, index) => place.value < 0 || place.value === index)),
    name: computed(() => [all, ...prescriptions().map(nameOf)][place.value + 1]),
    async choose() {
      const options = [all, ...prescriptions().map(nameOf)].map((text, value) => ({ text, value }))
      const [option] = (await chooseOnWheels(options, { title: '处方', selected: [place.value + 1] })) ?? []
      // Option 2 takes index 1; option 0 reads index -1, which is undefined and so clears the
      // choice.
      if (option) chosen.value = prescriptions()[option.value - 1]
    },
    showAll: () => void (chosen.value = undefined),
  }
}
