import { computed, reactive, ref, shallowReactive } from 'vue'
import type { LabelElement, LabelPicture, LabelText } from './labels'

export type Product = 'box' | 'bottle'

type WithoutPlace<Element> = Omit<Element, 'id' | 'zIndex' | 'rotate'>

/** What lies on the labels of a box and its bottles; one of them is being edited, and at most one element of it. */
export function useLabelDesign() {
  const labels = shallowReactive<Record<Product, readonly LabelElement[]>>({ box: [], bottle: [] })
  const product = ref<Product>('box')
  const activeId = ref(0)
  let lastId = 0

  const elements = computed(() => labels[product.value])
  const active = computed(() => elements.value.find(({ id }) => id === activeId.value))
  const highest = (on = product.value) => Math.max(0, ...labels[on].map(({ zIndex }) => zIndex))

  function change(changes: Partial<LabelText> | Partial<LabelPicture>, changedId = activeId.value) {
    const changed = (element: LabelElement) =>
      element.id === changedId ? ({ ...element, ...changes } as LabelElement) : element
    for (const name of ['box', 'bottle'] as const) labels[name] = labels[name].map(changed)
  }

  return reactive({
    labels,
    product,
    elements,
    active,
    change,
    show(next: Product) {
      product.value = next
      activeId.value = 0
    },
    /** Lays it over all others, on the label that shows unless another is named. */
    add(element: WithoutPlace<LabelText> | WithoutPlace<LabelPicture>, on = product.value) {
      const id = ++lastId
      const added = { ...element, id, zIndex: highest(on) + 1, rotate: 0 }
      labels[on] = [...labels[on], added]
      if (on === product.value) activeId.value = id
    },
    /** Brings it to the front; 0 selects nothing. */
    select(id: number) {
      activeId.value = id
      if (active.value && active.value.zIndex < highest()) change({ zIndex: highest() + 1 })
    },
    remove() {
      labels[product.value] = elements.value.filter(({ id }) => id !== activeId.value)
    },
  })
}

export type LabelDesign = ReturnType<typeof useLabelDesign>
