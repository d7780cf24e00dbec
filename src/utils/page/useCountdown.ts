import { computed, onScopeDispose, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'

/** Whole seconds until a moment in milliseconds since 1970, 0 once it has passed or without one. Runs no longer than its component. */
export function useCountdown(endsAt: MaybeRefOrGetter<number>) {
  const now = ref(Date.now())
  const secondsLeft = computed(() => Math.max(0, Math.ceil((toValue(endsAt) - now.value) / 1000) || 0))
  let timer: ReturnType<typeof setInterval> | undefined

  function tick() {
    now.value = Date.now()
    if (secondsLeft.value === 0) clearInterval(timer)
  }
  watch(
    () => toValue(endsAt),
    () => {
      clearInterval(timer)
      timer = setInterval(tick, 1000)
      tick()
    },
    { immediate: true, flush: 'sync' },
  )
  onScopeDispose(() => clearInterval(timer))
  return secondsLeft
}
