import { Capacitor } from '@capacitor/core'
import { describe, expect, it, vi } from 'vitest'
import { defineComponent, h, ref, useTemplateRef } from 'vue'
import { openPage } from '@/platform/pages'
import type { PickedFile } from '@/platform/pictures'
import { whenTestEnds } from '@tests/endings'
import { openApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'
import CameraView from './CameraView.vue'

/** Lends its cameras as a phone does: one at a time. */
function giveCameras() {
  const log: string[] = []
  let lent = 0
  const getUserMedia = async ({ video }: { video: { facingMode: string } }) => {
    if (lent) throw new Error('the camera is in use')
    lent += 1
    log.push(video.facingMode)
    await new Promise((resolve) => setTimeout(resolve, 50))
    const stop = () => {
      lent -= 1
      log.push('off')
    }
    return { active: true, getTracks: () => [{ stop }] }
  }
  Object.assign(navigator, { mediaDevices: { getUserMedia } })
  vi.spyOn(HTMLVideoElement.prototype, 'videoWidth', 'get').mockReturnValue(1080)
  vi.spyOn(HTMLVideoElement.prototype, 'videoHeight', 'get').mockReturnValue(1920)
  whenTestEnds(() => Reflect.deleteProperty(navigator, 'mediaDevices'))
  return log
}

async function openCameraPage() {
  const taken: (PickedFile | undefined)[] = []
  const page = defineComponent(() => {
    const side = ref<'front' | 'back'>('front')
    const camera = useTemplateRef<InstanceType<typeof CameraView>>('camera')
    const turn = () => (side.value = side.value === 'front' ? 'back' : 'front')
    return () => [
      h(CameraView, { ref: 'camera', side: side.value }),
      h('button', { onClick: async () => taken.push(await camera.value?.take()) }, '拍照'),
      h('button', { onClick: turn }, '翻转'),
      h('button', { onClick: () => openPage('/over') }, '离开'),
    ]
  })
  const over = defineComponent(() => () => '上面的页面')
  const pages = { '/camera': async () => ({ default: page }), '/over': async () => ({ default: over }) }
  const app = await openApp('/camera', { pages })
  return { app, taken }
}

describe('the live camera', () => {
  it('gives the picture of the moment', async () => {
    giveCameras()
    const { app, taken } = await openCameraPage()
    await app.wait(50)
    await app.tap('拍照')
    expect(taken).toMatchObject([{ name: 'photo.jpg', path: expect.stringContaining('blob:') }])
  })

  it('is given back for the other one, however fast one turns, and while the page is covered', async () => {
    const log = giveCameras()
    const { app } = await openCameraPage()
    await app.wait(50)
    await app.doubleTap('翻转')
    await app.tap('翻转')
    await app.tap('翻转')
    await app.wait(200)
    expect(log.at(-1)).toBe('user')
    await app.tap('离开')
    expect(log.at(-1)).toBe('off')
    await app.back()
    await app.wait(50)
    expect(log.at(-1)).toBe('user')
  })

  it('says where to allow it that the app may see nothing, and starts once that was done', async () => {
    const log = giveCameras()
    const { getUserMedia } = navigator.mediaDevices
    const refuse = vi.fn().mockRejectedValue(new DOMException('denied', 'NotAllowedError'))
    Object.assign(navigator.mediaDevices, { getUserMedia: refuse })
    const { app, taken } = await openCameraPage()
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
    await app.tap('翻转')
    expect(app.has('去设置')).toBe(true)
    await app.tap('取消')
    await app.tap('拍照')
    expect([app.has('去设置'), taken]).toEqual([true, [undefined]])
    await app.tap('取消')
    Object.assign(navigator.mediaDevices, { getUserMedia })
    document.dispatchEvent(new Event('visibilitychange'))
    await app.wait(50)
    expect(log).toEqual(['environment'])
  })

  it('leaves it to the phone where the app gets none', async () => {
    const { app, taken } = await openCameraPage()
    await app.tap('拍照')
    expect(document.querySelector('input[type=file]')?.getAttribute('capture')).toBe('user')
    chooseFiles(new File(['tongue'], 'tongue.jpg', { type: 'image/jpeg' }))
    await app.settle()
    expect(taken).toMatchObject([{ name: 'tongue.jpg' }])
  })
})
