import { defineComponent, h } from 'vue'
import type { People } from './people'
import PersonForm from './PersonForm.vue'

export interface PersonFormOptions {
  /** Above the fields: why the mall asks. */
  notice?: string
  submitText?: string
}

/** The page that adds a person or, with an `id` in its query, changes one. */
export function definePersonForm(people: People<object>, options: PersonFormOptions = {}) {
  const props = { people: people.options, ...options }
  return defineComponent({ name: 'PersonFormPage', render: () => h(PersonForm, props) })
}
