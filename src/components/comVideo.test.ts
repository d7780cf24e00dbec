import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import comVideo from './comVideo.vue'

it.each([
  ['goes on', 'is running', false],
  ['stays paused', 'was paused', true],
])('%s after another page if it %s', async (_, __, isPaused) => {
  const media = HTMLMediaElement.prototype
  const play = vi.spyOn(media, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    this.dispatchEvent(new Event('play'))
  })
  vi.spyOn(media, 'pause').mockImplementation(function (this: HTMLMediaElement) {
    this.dispatchEvent(new Event('pause'))
  })
  const app = await onPage(() => h(comVideo, { src: 'data:video/webm,film', play: true }))
  expect(play).toHaveBeenCalledOnce()
  if (isPaused) document.querySelector('video')?.pause()
  await app.open('/plugins7/AboutUs/index')
  await app.back()
  expect(play).toHaveBeenCalledTimes(isPaused ? 1 : 2)
})
