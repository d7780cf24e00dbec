import { defineComponent, h, type VNode } from 'vue'
import type { Fields } from '@/modules/form/useForm'
import type { Result, ResultButton } from '@/modules/result/types'
import type { QueryInput } from '@/platform/pages'
import ApplicationPage from './ApplicationPage.vue'

/** What a person is told who has applied. A button with `again` opens the form for another try. */
export interface Outcome extends Result {
  buttons?: readonly (ResultButton & { again?: true })[]
}

/** What has to be agreed to: its text as HTML, or the page that shows it. */
type Agreement<Data> = { title: string; required: string } & (
  { text(data: Data): string | undefined } | { opens(data: Data): string }
)

interface Step<Values, Data> {
  name: string
  fields(values: Values, data: Data): Fields<Values>
}

type Asked<Values, Data> =
  | { fields(values: Values, data: Data): Fields<Values> }
  /** One after another, each checked before the next. */
  | { steps: readonly Step<Values, Data>[] }

export type Application<Values, Data> = Asked<Values, Data> & {
  title: string | ((data: Partial<Data>) => string)
  /** Where the person stands, and what they have sent before. Who must prove who they are first is led there. */
  load?: () => Promise<Data>
  /** What the check is called that the server may ask for first: "请进行企业认证". */
  verification?: string
  /** What is told in place of the form; nothing to who may apply. */
  outcome?(data: Data): Outcome | undefined
  /** True: who has applied goes back; what has come of it is told when they open the page again. */
  leaves?: boolean
  /**
   * Form and result, where they are two pages, the query key that opens the form for another try, and what the result
   * reads from its address, where it asks the server nothing.
   */
  pages?: { form: string; result: string; again?: string; passes?(data: Data): QueryInput }
  /** Above the form and above what has come of it. */
  head?(isOver: boolean): VNode
  /** Above the form: a notice, conditions, what is applied for. */
  panel?(data: Data): VNode | undefined
  /** What the form begins with; for another try what was sent before. */
  values(data: Data): Values
  agreement?: Agreement<Data>
  submitText?: string
  /**
   * Sends the checked values. Answers the page that follows, where it isn't the result, and false when the person
   * thought better of it. `changes`: what differs from what the form began with.
   */
  send(values: Values, data: Data, changes: Partial<Values>): Promise<string | false | void>
}

export type AnyApplication = Application<Record<string, unknown>, object>

/** Everything about applying for something: where a person stands, the form, and what became of it. */
export function defineApplication<Values extends object, Data extends object>(
  application: Application<Values, Data>,
) {
  const checked = application as Application<never, never> as AnyApplication
  return defineComponent({
    name: 'ApplicationPage',
    render: () => h(ApplicationPage, { application: checked }),
  })
}
