import { defineComponent, h } from 'vue'
import type { OwnPage } from '@/platform/pages'
import type { People } from './people'
import PeopleList from './PeopleList.vue'

export interface PeopleListOptions<Person> {
  /** What they are called, unless given. */
  title?: string
  emptyText?: string
  /** What a tap on a person does: answers the page that asked for one, or opens the next. */
  tap?(person: Person, page: OwnPage): void
}

/** The page on which somebody keeps their people, and picks one. */
export function definePeopleList<Person extends object>(
  people: People<Person>,
  options: PeopleListOptions<Person> = {},
) {
  const props = { people: people.options, options }
  return defineComponent({ name: 'PeopleListPage', render: () => h(PeopleList, props) })
}
