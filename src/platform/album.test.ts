import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { savePicture, saveVideo } from './album'

const savePhoto = vi.hoisted(() => vi.fn())
vi.mock('@capacitor-community/media', () => ({ Media: { savePhoto } }))

it.each([
  ['accessDenied', true],
  ['filesystemError', false],
])('leads to the settings after %s: %s', async (code, leads) => {
  savePhoto.mockRejectedValue(Object.assign(new Error(), { code }))
  const app = await openApp('/nowhere')
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  for (const path of ['data:image/png;base64,eA==', 'data:image/png;base64,eQ==']) await savePicture(path)
  await app.settle()
  expect([app.has('去设置'), app.has('保存失败，请稍后重试')]).toEqual([leads, !leads])
  if (leads) await app.tap('取消')
  // Once for all pictures.
  expect(app.has('去设置')).toBe(false)
})

it('doesn’t save a server’s error page as the film', async () => {
  const app = await openApp('/nowhere')
  vi.stubGlobal('fetch', async () => new Response('<h1>404</h1>', { status: 404 }))
  await saveVideo('/film.mp4')
  vi.unstubAllGlobals()
  await app.settle()
  expect([app.has('保存成功'), app.has('保存失败，请稍后重试')]).toEqual([false, true])
})
