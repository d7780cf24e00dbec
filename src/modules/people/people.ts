import type { Fields } from '@/modules/form/useForm'
import type { RecordContent } from '@/modules/records/types'
import { loadDialog } from '@/platform/dialogs'
import type { OwnPage } from '@/platform/pages'
import type { PagedData, PageRequest } from '@/utils/server/pagedReply'

export interface PeopleOptions<Person, Values> {
  /** What they are called: "就诊人". */
  name: string
  list(request: PageRequest): Promise<PagedData<Person>>
  id(person: Person): number
  /** How one reads in the list; the title alone where one is chosen. */
  line(person: Person): Pick<RecordContent, 'status' | 'lines' | 'note'> & { title: string }
  /** Opens the form: for the person with that id, else for a new one. */
  edit(id?: number): void
  /** What the form begins with. Called as the page is set up, it may watch what is typed. */
  values(): Values
  fields: Fields<NoInfer<Values>> | ((values: NoInfer<Values>) => Fields<NoInfer<Values>>)
  /** The saved person: the form takes over what it has a field for. Left out where people can only be added. */
  load?(id: number): Promise<{ [Name in keyof NoInfer<Values>]?: unknown }>
  /**
   * Saves what was typed, for a new person without an id, and moves on. Of a saved one those fields are missing that
   * came without them and are still empty.
   */
  save(values: NoInfer<Values>, id: number | undefined, page: OwnPage): Promise<unknown>
  /** Left out where nobody is ever removed. */
  remove?(id: number, page: OwnPage): Promise<unknown>
}

/** Once its own types have been checked. */
export type AnyPeople = PeopleOptions<object, Record<string, unknown>>

export interface People<Person> {
  readonly options: AnyPeople
  /** Asks for whom; answers nothing when that was left open, or when somebody is added first. */
  choose(current?: Person): Promise<Person | undefined>
}

/**
 * The people for whom somebody acts: who takes a medicine, who sees a doctor. Made once for an add-on;
 * `definePeopleList` and `definePersonForm` make its pages. Who is the current one, the page or a store knows.
 */
export function people<Person extends object, Values extends object>(
  options: PeopleOptions<Person, Values>,
): People<Person> {
  return {
    options: options as object as AnyPeople,
    async choose(current) {
      return loadDialog<Person>(() => import('./PeopleDialog.vue'), { people: options, current })
    },
  }
}
