import { defineComponent, h } from 'vue'
import DocumentPage from './DocumentPage.vue'

/** A page that only shows a text: `defineDocument({ title: '使用规则', text: async () => (await api.rules()).rules })`. */
export function defineDocument(document: InstanceType<typeof DocumentPage>['$props']) {
  return defineComponent({ name: 'DocumentPage', render: () => h(DocumentPage, document) })
}
