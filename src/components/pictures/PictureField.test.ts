import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { choosePictures, compressPicture, type PickedFile } from '@/platform/pictures'
import { uploadPicture } from '@/utils/api/uploadPicture'
import { onPage } from '@tests/onPage'
import PictureField from './PictureField.vue'

vi.mock(import('@/platform/pictures'), async (original) => ({
  ...(await original()),
  choosePictures: vi.fn(),
  compressPicture: vi.fn(),
}))
vi.mock(import('@/utils/api/uploadPicture'), () => ({ uploadPicture: vi.fn() }))

const picked = (path: string, size = 100): PickedFile => ({ path, name: path, size, type: 'image/png' })

async function showField(start: string | string[], props: object = {}) {
  const value = ref(start)
  const app = await onPage(() =>
    h(PictureField, {
      ...props,
      modelValue: value.value,
      'onUpdate:modelValue': (now) => (value.value = now),
    }),
  )
  return { app, value }
}

it('keeps the order of choosing, whichever upload ends first, and retries all failed ones by one tap', async () => {
  /** Ends the upload of a picture, well when it is given an address. */
  const end = new Map<string, (url?: string) => void>()
  vi.mocked(uploadPicture).mockImplementation(
    (path) =>
      new Promise((resolve, reject) => {
        end.set(path, (url) => (url ? resolve(url) : reject(Object.assign(new Error(), { msg: '上传失败' }))))
      }),
  )
  vi.mocked(choosePictures).mockResolvedValue(['a', 'b', 'c'].map((path) => picked(path)))
  const { app, value } = await showField(['/old'], { limit: 4 })
  await app.tap('选择图片')
  expect(choosePictures).toHaveBeenCalledWith({ count: 3 })
  expect(app.has('选择图片')).toBe(false)

  end.get('c')?.('/c')
  end.get('a')?.()
  end.get('b')?.()
  await app.settle()
  expect(value.value).toEqual(['/old', '/c'])
  await app.tap('点击重试')
  end.get('b')?.('/b')
  end.get('a')?.('/a')
  await app.settle()
  expect(value.value).toEqual(['/old', '/a', '/b', '/c'])
  await app.tap('删除图片', 0)
  expect(value.value).toEqual(['/a', '/b', '/c'])
})

it('leaves out a picture that can’t be opened, and keeps the others', async () => {
  vi.mocked(uploadPicture).mockImplementation(async (path) => `/${path}`)
  vi.mocked(choosePictures).mockResolvedValue([picked('a'), picked('lost'), picked('c')])
  const { app, value } = await showField([])
  await app.tap('选择图片')
  expect(app.text).toContain('图片无法打开，请换一张')
  expect(value.value).toEqual(['/a', '/c'])
  expect(app.has('上传中')).toBe(false)
})

it('holds one picture for a text, makes a big one smaller until it fits, and refuses what never does', async () => {
  vi.mocked(uploadPicture).mockImplementation(async (path) => `/${path}`)
  vi.mocked(choosePictures).mockResolvedValue([picked('big', 900)])
  const { app, value } = await showField('', { maxBytes: 500, tooBigText: '上传图片不能超出500kb' })

  vi.mocked(compressPicture).mockImplementation(async (path) => picked(`${path}-`, 501))
  await app.tap('选择图片')
  expect(compressPicture).toHaveBeenCalledTimes(8)
  expect(app.text).toContain('上传图片不能超出500kb')

  vi.mocked(compressPicture).mockResolvedValue(undefined)
  await app.tap('选择图片')
  expect(app.text).toContain('图片压缩失败，请重新选择')
  expect(value.value).toBe('')

  vi.mocked(compressPicture).mockImplementation(async (path) =>
    picked(`${path}-`, path === 'big' ? 600 : 500),
  )
  await app.tap('选择图片')
  expect(value.value).toBe('/big--')
  expect(app.has('选择图片')).toBe(false)
})

it('keeps a picture whose replacement can’t be uploaded, and says what became of each', async () => {
  vi.mocked(choosePictures).mockResolvedValue([picked('new')])
  const uploadedText = (replaced?: number) => `第${replaced}张已替换`
  const { app, value } = await showField(['/a', '/b'], { uploadedText })
  vi.mocked(uploadPicture).mockRejectedValueOnce(Object.assign(new Error(), { msg: '图片上传失败' }))
  const replaceSecond = async () => {
    await app.tap('查看图片', 1)
    await app.tap('替换图片')
  }
  await replaceSecond()
  expect(app.text).toContain('图片上传失败')
  expect(value.value).toEqual(['/a', '/b'])
  vi.mocked(uploadPicture).mockResolvedValue('/new')
  await replaceSecond()
  expect(app.text).toContain('第2张已替换')
  expect(value.value).toEqual(['/a', '/new'])
  await app.tap('查看图片', 0)
  await app.tap('删除图片')
  expect(app.text).toContain('图片已删除')
  expect(value.value).toEqual(['/new'])
})
