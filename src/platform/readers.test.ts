import { Popup as VanPopup } from 'vant'
import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import { openDialog } from './dialogs'
import { leadReaders } from './readers'

it('leads to a dialog, names it once its words are there, and leads back to the button where somebody goes back', async () => {
  const title = ref('')
  const dialog = defineComponent(
    () => () => h(VanPopup, { show: true }, () => [title.value && h('h2', title.value), h('button', '确定')]),
  )
  const isAsking = ref(false)
  async function ask() {
    isAsking.value = true
    await openDialog(dialog)
    isAsking.value = false
  }
  leadReaders()
  const app = await onPage(() => h('button', { disabled: isAsking.value, onClick: ask }, '选择门店'))
  await app.tap('选择门店')
  expect(document.activeElement?.getAttribute('role')).toBe('dialog')
  title.value = '附近门店'
  await app.settle()
  expect((document.activeElement as HTMLElement).ariaLabel).toBe('附近门店')
  await app.browserBack()
  expect(document.activeElement).toBe(app.find('选择门店'))
})
