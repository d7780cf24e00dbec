import { describe, expect, it, vi } from 'vitest'
import * as vue from 'vue'
import { leavesGap } from './leavesGap'

type Vue = typeof vue
// What a build takes.
const builtVue = await vi.importActual<Vue>('vue/dist/vue.runtime.esm-browser.prod.js')

const fail = () => {
  throw new Error('no luck')
}

describe.each([
  ['vue', vue],
  ['vue in a build', builtVue],
])('%s', (_, { createApp, h, nextTick, onErrorCaptured, onMounted, ref }) => {
  it.each<[string, boolean, (failsNow: vue.Ref<boolean>) => () => vue.VNodeChild]>([
    ['is set up', true, fail],
    ['is drawn', true, () => fail],
    ['is drawn anew', true, (failsNow) => () => failsNow.value && fail()],
    ['changes its elements', true, (failsNow) => () => h(failsNow.value ? 'no element' : 'p')],
    ['has been drawn', false, () => (onMounted(fail), () => 'drawn')],
    ['is tapped', false, () => () => h('button', { onClick: fail })],
  ])('tells whether a component that fails when it %s leaves a gap: %s', async (_when, isGap, setup) => {
    const sources: string[] = []
    const failsNow = ref(false)
    const view = document.createElement('div')
    createApp({
      setup() {
        onErrorCaptured((_error, _instance, source) => {
          sources.push(source)
          return false
        })
        return () => h({ setup: () => setup(failsNow), render: () => '' })
      },
    }).mount(view)
    failsNow.value = true
    await nextTick()
    view.querySelector('button')?.click()
    expect(sources.map((source) => leavesGap.test(source))).toEqual([isGap])
  })
})
