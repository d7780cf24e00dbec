import { describe, expect, it, vi } from 'vitest'
import * as vue from 'vue'
import { leavesGap } from './leavesGap'

type Vue = typeof vue
// What a build takes.
const builtVue = await vi.importActual<Vue>('vue/dist/vue.runtime.esm-browser.prod.js')

const fail = () => {
  throw new Error('no luck')
}
const lengthOf = (text: string) => text.length

describe.each([
  ['vue', vue],
  ['vue in a build', builtVue],
])('%s', (_, { computed, createApp, h, nextTick, onErrorCaptured, onMounted, ref, watchEffect }) => {
  it.each<[string, boolean, (failsNow: vue.Ref<boolean>) => () => vue.VNodeChild]>([
    ['is set up', true, fail],
    ['is drawn', true, () => fail],
    ['is drawn anew', true, (failsNow) => () => failsNow.value && fail()],
    ['changes its elements', true, (failsNow) => () => h(failsNow.value ? 'no element' : 'p')],
    [
      'reads a computed value in a watcher',
      true,
      () => {
        const text = computed(() => lengthOf(JSON.parse('null')))
        watchEffect(() => void text.value)
        return () => text.value
      },
    ],
    ['watches', false, () => (watchEffect(fail), () => 'drawn')],
    ['has been drawn', false, () => (onMounted(fail), () => 'drawn')],
    ['is tapped', false, () => () => h('button', { onClick: fail })],
  ])('tells whether a component that fails when it %s leaves a gap: %s', async (_when, isGap, setup) => {
    const gaps: boolean[] = []
    const failsNow = ref(false)
    const view = document.createElement('div')
    createApp({
      setup() {
        onErrorCaptured((fault, _instance, source) => {
          gaps.push(leavesGap(fault, source))
          return false
        })
        return () => h({ setup: () => setup(failsNow), render: () => '' })
      },
    }).mount(view)
    failsNow.value = true
    await nextTick()
    view.querySelector('button')?.click()
    expect(gaps).toEqual([isGap])
  })
})
