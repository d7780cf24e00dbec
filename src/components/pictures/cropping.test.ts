import { expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { openPage } from '@/platform/pages'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import { addPicture, chooseFiles } from '@tests/phone'
import PictureField from './PictureField.vue'
import { centred, dragged, gripOf } from './placement'

const frame = { width: 300, height: 200 }
const tall = { width: 600, height: 1200 }
const start = centred(tall, frame)
const one = (x: number, y: number) => ({ x, y, spread: 1 })

it.each([
  ['a drag moves it', one(100, 100), one(100, 150), { x: 0, y: -150, scale: 0.5 }],
  ['it never leaves the frame', one(0, 0), one(900, 900), { x: 0, y: 0, scale: 0.5 }],
  ['nor on the other side', one(0, 0), one(-900, -900), { x: 0, y: -400, scale: 0.5 }],
  [
    'what lies between two fingers stays there',
    { x: 150, y: 100, spread: 50 },
    { x: 150, y: 100, spread: 100 },
    { x: -150, y: -500, scale: 1 },
  ],
  [
    'it gets no smaller than the frame',
    { x: 150, y: 100, spread: 100 },
    { x: 150, y: 100, spread: 20 },
    start,
  ],
])('%s', (_, from, to, expected) => {
  expect(start).toEqual({ x: 0, y: -200, scale: 0.5 })
  expect(dragged(start, from, to, tall, frame)).toEqual(expected)
})

it('knows where the fingers are', () => {
  expect(gripOf([])).toBeUndefined()
  expect(gripOf([{ x: 3, y: 4 }])).toEqual({ x: 3, y: 4, spread: 1 })
  const both = [
    { x: 0, y: 0 },
    { x: 6, y: 8 },
  ]
  expect(gripOf(both)).toEqual({ x: 3, y: 4, spread: 10 })
})

/** jsdom loads no pictures. */
function loadPicture() {
  vi.spyOn(HTMLImageElement.prototype, 'naturalWidth', 'get').mockReturnValue(600)
  vi.spyOn(HTMLImageElement.prototype, 'naturalHeight', 'get').mockReturnValue(1200)
  document.querySelector('.cropper img')?.dispatchEvent(new Event('load'))
}

it('asks for a picture and answers the page that wants it cropped', async () => {
  const home = defineComponent(() => {
    const path = ref('')
    const change = () =>
      openPage(
        '/plugins3/BodyFatScale/crop/crop',
        { destWidth: 140, fileType: 'jpg' },
        { on: { pictureCropped: (cropped) => (path.value = cropped) } },
      )
    return () => [h('button', { onClick: change }, '头像'), path.value]
  })
  const app = await openApp('/home', { pages: { '/home': async () => ({ default: home }) } })
  await app.tap('头像')
  await app.tap('确定')
  expect(app.text).toContain('请先选择图片')
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
  loadPicture()
  await app.tap('确定')
  expect(app.route).toBe('/home')
  expect(app.text).toContain('blob:phone/')
})

it('uploads what was cut out of a picture, and nothing when that is left', async () => {
  const urls = ref<string[]>([])
  const app = await onPage(() =>
    h(PictureField, {
      modelValue: urls.value,
      'onUpdate:modelValue': (now) => (urls.value = [now].flat()),
      crop: { width: 140, height: 140 },
    }),
  )
  await addPicture(app)
  await app.tap('取消')
  await app.wait(500)
  expect(urls.value).toEqual([])
  await addPicture(app)
  loadPicture()
  await app.tap('确定')
  await app.wait(500)
  expect(urls.value).toHaveLength(1)
})
