import { computed, ref } from 'vue'

const atOnce = 30

/** Of rows that came all at once those that somebody has come to: drawing thousands takes seconds. */
export function useDrawnRows<Row>(all: () => readonly Row[]) {
  const count = ref(atOnce)
  return {
    rows: computed(() => all().slice(0, count.value)),
    drawMore: () => void (count.value += atOnce),
    startAnew: () => void (count.value = atOnce),
  }
}
