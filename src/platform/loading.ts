import { computed, ref } from 'vue'

const callers = ref(0)

/** The indicator itself is drawn once, by the root component. */
export const isLoading = computed(() => callers.value > 0)

/** Shows the loading indicator until the returned function is called; it stays while any caller still needs it. */
export function startLoading() {
  let running = true
  callers.value += 1
  return () => {
    if (running) callers.value -= 1
    running = false
  }
}
