import { defineComponent, h, type VNode } from 'vue'
import StaffSettings from './StaffSettings.vue'

export interface StaffSettingsDefinition {
  office: { signOut(): void }
  menu: readonly { name: string; opens: string }[]
  /** Rows that only this office has: cells below its menu. */
  rows?(): VNode
}

/** What the staff of a back office can set, and their way out of it. */
export const defineStaffSettings = (settings: StaffSettingsDefinition) =>
  defineComponent({ name: 'StaffSettings', render: () => h(StaffSettings, { settings }) })
