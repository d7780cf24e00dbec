/*
 * Shows the notice text fetched through the `blindBox` edition's API.
 */
import { blindBox } from '@/editions/blindBox/editions'
import { defineDocument } from '@/modules/document/defineDocument'

export default defineDocument({
  title: '须知',
  text: async () => (await blindBox.api.notice()).content,
})
