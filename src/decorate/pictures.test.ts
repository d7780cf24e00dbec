/*
 * Covers picture blocks from the pure helpers up to mounted components: which link a tap opens,
 * how high a cube is, how slides go round a ring, and what holding a picture does. The link and
 * layout cases call functions directly; the others mount a block on a page, act on its elements
 * and look at the route or the text that follows.
 */
import { describe, expect, it, vi } from 'vitest'
import { h } from 'vue'
import { block } from '@mall/decoration/block'
import { onPage } from '@tests/onPage'
import { phone } from '@tests/phone'
import decorateImgAd from './blocks/decorateImgAd.vue'
import decorateImgAdSwiper from './blocks/decorateImgAdSwiper.vue'
import { cubeHeight, scaled } from './cube'
import { linkOfTap } from './pictures'
import { modulo, ringDistance, ringSlides } from '@/components/ring'

describe('a tap on a picture block', () => {
  const link = { route: '/plugins/bargain/bargain?x=1', activity_id: 7 }
  // Only a picture's own link gets `activity_id` added to its route. A zone's link is handed on as
  // it stands, so its route keeps just `x=1`.
  it.each([
    ['a picture', 0, 'img', '/plugins/bargain/bargain?x=1&activity_id=7'],
    ['a picture where only zones are links', 1, 'img', undefined],
    ['a zone where only zones are links', 1, 'hotzone', '/plugins/bargain/bargain?x=1'],
  ] as const)('on %s opens what the mall has set', (_, oneType, kind, route) => {
    expect(linkOfTap({ oneType }, link, kind, { url: link })?.route).toBe(route)
  })

  it('leaves the link as it is, so that a second tap opens the same', () => {
    // The first result is thrown away. Had the call written the longer route into `link`, the
    // second would carry `activity_id` twice.
    linkOfTap({}, link, 'img', { url: link })
    expect(linkOfTap({}, link, 'img', { url: link })?.route).toBe(
      '/plugins/bargain/bargain?x=1&activity_id=7',
    )
  })
})

it.each([
  ['a picture', 0, '/pages/cart/index', decorateImgAd],
  ['a picture', 1, '/pages/search/index', decorateImgAd],
  ['a slide', 0, '/pages/cart/index', decorateImgAdSwiper],
])('a tap on a zone of %s with oneType %i opens %s', async (_, oneType, route, pictures) => {
  // The zone covers the whole picture, yet with `oneType` 0 a tap on it must still open the
  // picture's link, the cart.
  const zone = { topPer: 0, leftPer: 0, widthPer: 1, heightPer: 1, url: { route: '/pages/search/index' } }
  const picture = { imgUrl: 'a.png', url: { route: '/pages/cart/index' }, hotZone: [zone] }
  const activeItem = { ...block('img-ad', { oneType, imgAdArr: [picture] }), permission: undefined }
  const app = await onPage(() => h(pictures, { activeItem }))
  document.querySelector<HTMLElement>('.zone')?.click()
  await app.settle()
  expect(app.route).toBe(route)
})

it('a cube reaches from its lowest edge down by the space above its first row', () => {
  // The lower row is listed first, so the order of the cells must not matter. The lowest edge is
  // at 100 + 200 = 300, and the 10 above the row with `y` 1 is added again below: 310.
  const cells = [
    { start: { y: 2 }, style: { top: '100px', left: '0px', width: '10px', height: '200px' } },
    { start: { y: 1 }, style: { top: '10px', left: '0px', width: '10px', height: '50px' } },
  ]
  expect(cubeHeight(cells, 'px')).toBe('calc(310 * px)')
  expect(cubeHeight([], 'px')).toBe('calc(0 * px)')
  expect(scaled(cells, 'px')[0]?.place.top).toBe('calc(100 * px)')
})

it.each([2, 3, 5])('a ring of %i slides never moves one across the view', (count) => {
  const slides = ringSlides(Array.from({ length: count }, (_, index) => index))
  for (const position of [-7, -1, 0, 1, 2, 9]) {
    const seenBefore = slides.map((_, index) => ringDistance(index, position, slides.length))
    const seenAfter = slides.map((_, index) => ringDistance(index, position + 1, slides.length))
    // The slide at distance 0 is the one in view. With 3 slides, position -7 must show entry 2, so
    // positions below zero wrap round too.
    expect(slides[seenBefore.indexOf(0)]).toBe(modulo(position, count))
    for (const [index, distance] of seenBefore.entries()) {
      const moved = Math.abs((seenAfter[index] ?? 0) - distance)
      // Slides in view or next to it must move by exactly one step; those farther off may jump to
      // the other end, where nobody sees it.
      if (Math.abs(distance) < 1.9) expect(moved).toBe(1)
    }
  }
})

it('a picture that is held is saved, and its link stays closed', async () => {
  const link = { route: '/pages/cart/index' }
  const activeItem = {
    ...block('img-ad', { imgAdArr: [{ imgUrl: 'https://mall.example.com/a.png', url: link }] }),
    permission: undefined,
  }
  // Makes a new response for each call, since a body can be read only once.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('picture'))
  const app = await onPage(() => h(decorateImgAd, { activeItem }))
  const picture = document.querySelector('.picture')
  picture?.dispatchEvent(new Event('touchstart'))
  await app.wait(600)
  const end = new Event('touchend', { cancelable: true })
  picture?.dispatchEvent(end)
  // Cancelling the end of the touch keeps the browser from sending the click that would open the
  // link.
  expect(end.defaultPrevented).toBe(true)
  expect(app.text).toContain('已保存到相册')
  expect(phone.saved).toHaveLength(1)
})
