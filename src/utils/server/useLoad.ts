import { onScopeDispose, reactive, readonly, ref, shallowRef } from 'vue'
import { onPageShow, onReconnect, usePageToast } from '@/platform/pages'
import { failureText, isLoginMissing } from './failure'
import { reloadInDoubt } from './unanswered'

/** Wraps a call so that only the newest answer counts: `undefined` means that a newer call has been made since. */
export function newestOnly<Arguments extends unknown[], Result>(
  call: (...values: Arguments) => Promise<Result>,
) {
  let latest = 0
  onScopeDispose(() => (latest = -1))
  return async (...values: Arguments): Promise<{ result: Result } | undefined> => {
    const mine = ++latest
    const isNewest = () => mine === latest
    try {
      const result = await call(...values)
      return isNewest() ? { result } : undefined
    } catch (failure) {
      if (isNewest()) throw failure
      return undefined
    }
  }
}

interface LoadOptions {
  immediate?: boolean
  /** The page stands without it and shows no failure, so that the first one is told too. */
  isPart?: boolean
  /** A part from which guests hear that they have to log in, where nothing else on the page says so. */
  asksLogin?: boolean
  /** Nothing that can be typed comes from it: in doubt it is asked anew all the same. */
  isHolding?: boolean
  /** Only the mall's staff change it: in doubt it stays as it is. */
  isFixed?: boolean
}

/**
 * What a page shows from one call: `data` stays while it is loaded again, `failure` is the text for `LoadState`.
 * A failed reload is told and keeps what was there. What has failed is tried again when one comes back to the page, or
 * the connection does. After a change, `renew` loads what is known no more: if that fails, it gives way to another try.
 */
export function useLoad<Data>(
  call: () => Promise<Data>,
  { immediate = true, isPart = false, asksLogin = false, isHolding = false, isFixed }: LoadOptions = {},
) {
  const data = shallowRef<Data>()
  const loading = ref(false)
  const failure = ref('')
  const needsLogin = ref(false)
  const newest = newestOnly(call)
  const toast = usePageToast()
  let isStale = false

  /** What the page can't be drawn from counts as not loaded. */
  function show(result: Data) {
    const shown = data.value
    try {
      data.value = result
    } catch (fault) {
      data.value = shown
      throw fault
    }
  }

  async function load() {
    loading.value = true
    try {
      const answer = await newest()
      if (!answer) return
      show(answer.result)
      isStale = false
      failure.value = ''
      needsLogin.value = false
    } catch (error) {
      const text = failureText(error)
      if (text === undefined) console.error(error)
      failure.value = text || '页面出了点问题，请稍后重试'
      needsLogin.value = isLoginMissing(error)
      if (isStale) data.value = undefined
      if (data.value !== undefined || (isPart && (asksLogin || !needsLogin.value))) toast(failure.value)
    }
    loading.value = false
  }
  function renew() {
    isStale = true
    return load()
  }
  if (immediate) void load()
  function tryAgain() {
    if (failure.value) void load()
  }
  onPageShow(tryAgain)
  onReconnect(tryAgain)
  function loadInDoubt(isRefused: boolean) {
    // After a refusal the page may have asked itself.
    if (data.value === undefined || (isRefused && loading.value)) return undefined
    return isHolding ? renew() : load()
  }
  if (!isFixed) reloadInDoubt(loadInDoubt, { keepsTyped: !isHolding })
  return reactive({
    data,
    loading: readonly(loading),
    failure: readonly(failure),
    needsLogin: readonly(needsLogin),
    load,
    renew,
  })
}
