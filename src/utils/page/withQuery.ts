import { defineComponent, h, type Component } from 'vue'
import { useQuery } from '@/platform/pages'

type Defaults = Parameters<typeof useQuery>[0]

/** A page whose definition follows from its query: `withQuery({ cycle_id: '' }, ({ cycle_id }) => defineLedger({ … }))`. */
export function withQuery<Query extends Defaults>(
  defaults: Query,
  define: (query: ReturnType<typeof useQuery<Query>>) => Component,
) {
  return defineComponent({
    setup() {
      const page = define(useQuery(defaults))
      return () => h(page)
    },
  })
}
