import { defineComponent, h } from 'vue'
import SetPasswordPage from './SetPasswordPage.vue'

/** A page that sets one kind of password. */
export function defineSetPassword(password: InstanceType<typeof SetPasswordPage>['$props']['password']) {
  return defineComponent({ name: 'SetPasswordPage', render: () => h(SetPasswordPage, { password }) })
}
