import { defineComponent, h } from 'vue'
import ResultPage from './ResultPage.vue'
import type { Result } from './types'

interface ResultDefinition<Data> {
  title: string
  /** What the result is told with, where its address doesn't say it all. */
  load?: () => Promise<Data>
  result: (data: Data) => Result
}

/** A page that tells how something has ended, and leads on. */
export function defineResult<Data extends object>({ title, load, result }: ResultDefinition<Data>) {
  const told = async () => result((await load?.()) ?? ({} as Data))
  return defineComponent({ name: 'ResultPage', render: () => h(ResultPage, { title, load: told }) })
}
