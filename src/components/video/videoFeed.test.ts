import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import VideoFeed from './VideoFeed.vue'

it('plays only the video on screen, and asks for more before the last', async () => {
  const place = ref(0)
  const asked: number[] = []
  const list = [1, 2, 3, 4].map((id) => ({ id }))
  const app = await onPage(() =>
    h(VideoFeed<{ id: number }>, {
      list,
      // The last has to be bought.
      film: ({ id }) => ({ src: id === 4 ? undefined : `/${id}.mp4`, cover: `/${id}.svg` }),
      modelValue: place.value,
      'onUpdate:modelValue': (next: number) => (place.value = next),
      onMore: () => asked.push(place.value),
    }),
  )
  const playing = () => [...document.querySelectorAll('video')].map((video) => video.getAttribute('src'))
  const swipe = async (to: number) => {
    const feed = document.querySelector('.feed')
    if (feed) feed.scrollTop = to
    feed?.dispatchEvent(new Event('scroll'))
    await app.settle()
  }
  expect(playing()).toEqual(['/1.mp4'])
  await swipe(2)
  expect(playing()).toEqual(['/3.mp4'])
  expect(asked).toEqual([2])
  await swipe(3)
  expect(playing()).toEqual([])
})
