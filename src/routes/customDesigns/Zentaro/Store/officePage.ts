import { defineComponent, h, type Component } from 'vue'
import { usePage } from '@/platform/pages'

export const officeColour = '#4B83E0'

/** A definition as a page of the clinics' back office, which has a colour of its own. */
export const officePage = (page: Component) =>
  defineComponent({
    name: 'ClinicOfficePage',
    setup() {
      usePage({ accent: officeColour })
      return () => h(page)
    },
  })
