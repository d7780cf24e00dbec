import { defineComponent, h, type Component } from 'vue'
import { useRootStore } from '@/store/root'

/** Whoever logs in on an open page finds it as new, with nothing on it of the person before. */
export function perPerson(content: Component) {
  return defineComponent(() => {
    const root = useRootStore()
    return () => h(content, { key: root.token })
  })
}
