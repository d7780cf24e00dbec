import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { uploadPicture } from '@/utils/api/uploadPicture'
import { onPage } from '@tests/onPage'
import { chooseFiles } from '@tests/phone'
import VideoField from './VideoField.vue'

vi.mock(import('@/utils/api/uploadPicture'), () => ({ uploadPicture: vi.fn() }))

const film = new File(['film'], 'film.mp4', { type: 'video/mp4' })

it.each([
  ['on its tile', {}, '停止上传'],
  ['over the covered page', { uploadingText: '上传中...' }, '取消'],
])('shows %s how far a film is, and keeps it for another try when it is stopped', async (_, props, stop) => {
  const value = ref('')
  const app = await onPage(() =>
    h(VideoField, { ...props, modelValue: value.value, 'onUpdate:modelValue': (url) => (value.value = url) }),
  )
  vi.mocked(uploadPicture).mockImplementation(
    (_path, _fields, { onProgress, signal } = {}) =>
      new Promise((_resolve, reject) => {
        onProgress?.(0.426)
        signal?.addEventListener('abort', () => reject(new Error('stopped')))
      }),
  )
  await app.tap('上传视频')
  chooseFiles(film)
  await app.settle()
  expect(app.text).toMatch('uploadingText' in props ? /上传中\.\.\. 42%/ : /42%/)
  await app.tap(stop)
  expect(app.text.trim()).toBe('点击重试')
  vi.mocked(uploadPicture).mockResolvedValue('/film.mp4')
  await app.tap('点击重试')
  expect(value.value).toBe('/film.mp4')
})

it.each([
  ['a picture', new File(['me'], 'me.jpg', { type: 'image/jpeg' }), '只能选择视频'],
  ['an empty file', new File([], 'film.mp4', { type: 'video/mp4' }), '视频无法打开，请换一个'],
])('takes no %s', async (_, file, words) => {
  const app = await onPage(() => h(VideoField, { modelValue: '' }))
  await app.tap('上传视频')
  chooseFiles(file)
  await app.settle()
  expect(app.text).toContain(words)
  expect(app.has('上传视频')).toBe(true)
})
