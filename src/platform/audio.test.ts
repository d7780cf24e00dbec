import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { openApp } from '@tests/kit'
import { useAudio } from './audio'

/** A page with music that resumes and a voice that doesn't. */
const ListeningPage = defineComponent(() => {
  const music = useAudio({ resumes: true })
  const voice = useAudio()
  const button = (name: string, { isPlaying, play }: typeof music) =>
    h('button', { onClick: () => play(`/${name}.mp3`) }, `${name}${isPlaying.value ? '播放中' : ''}`)
  return () => [button('音乐', music), button('语音', voice)]
})
const pages = { '/listen': async () => ({ default: ListeningPage }) }

it('lets one sound be heard at a time, and none on a hidden page', async () => {
  const app = await openApp('/listen', { pages })
  await app.tap('语音')
  await app.tap('音乐')
  expect([app.has('语音'), app.has('音乐播放中')]).toEqual([true, true])
  await app.open('/elsewhere')
  await app.back()
  expect(app.has('音乐播放中')).toBe(false)
  await app.wait(300)
  expect(app.has('音乐播放中')).toBe(true)
  await app.tap('语音')
  await app.open('/elsewhere')
  await app.back()
  await app.wait(300)
  expect([app.has('语音'), app.has('音乐')]).toEqual([true, true])
})
