import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import { chooseFiles } from '@tests/phone'
import { usePendingPictures } from './pendingPictures'
import RoundPictureField from './RoundPictureField.vue'

it('waits for no chooser that was left: older phones don’t tell of it', async () => {
  const sign = ref('')
  const form = defineComponent(() => {
    const isPending = usePendingPictures()
    return () => [
      isPending.value ? '未完成' : '可提交',
      h(RoundPictureField, {
        label: '更换标志',
        instead: '/sign.png',
        modelValue: sign.value,
        'onUpdate:modelValue': (url: string) => (sign.value = url),
      }),
    ]
  })
  const app = await onPage(() => h(form))
  await app.tap('更换标志')
  expect(app.text).toContain('可提交')
  await app.tap('更换标志')
  chooseFiles(new File(['tea'], 'tea.png', { type: 'image/png' }))
  await app.settle()
  expect(sign.value).toContain('/static/upload/')
})
