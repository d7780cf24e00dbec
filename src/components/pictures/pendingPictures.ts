import {
  computed,
  inject,
  onScopeDispose,
  provide,
  shallowReactive,
  watchEffect,
  type InjectionKey,
  type Ref,
} from 'vue'

/** The picture fields of a form that aren't done yet. */
const pendingKey: InjectionKey<Set<symbol>> = Symbol('pending pictures')

/** For a form: true while one of the picture fields below it uploads, or holds a picture that failed. */
export function usePendingPictures() {
  const fields = shallowReactive(new Set<symbol>())
  provide(pendingKey, fields)
  return computed(() => fields.size > 0)
}

/** For a picture field: tells the form around it. */
export function tellPending(isPending: Readonly<Ref<boolean>>) {
  const fields = inject(pendingKey, undefined)
  const field = Symbol('field')
  watchEffect(() => {
    if (isPending.value) fields?.add(field)
    else fields?.delete(field)
  })
  onScopeDispose(() => fields?.delete(field))
}
