/*
 * Checks when the floating chat button appears and when it asks for the unread number. Two small
 * pages stand in for real ones: the first carries the button, the second serves to leave it and
 * come back.
 */
import { defineComponent, h, ref } from 'vue'
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { signOut } from '@/utils/session/session'
import { demoChatApi } from '@/modules/chat/service/demoApi'
import timFloatBtn from './timFloatBtn.vue'

/**
 * Counts the taps in its text, which shows that a tap on the button reaches the page around it.
 */
const home = defineComponent(() => {
  const taps = ref(0)
  return () => [h('main', `点了${taps.value}次`), h(timFloatBtn, { onClick: () => (taps.value += 1) })]
})
const pages = {
  '/pages/test/home': async () => ({ default: home }),
  '/pages/test/next': async () => ({ default: () => h('main', '下一页') }),
}

it('comes after the page, shows what is unread, and nothing of the chat after signing out', async () => {
  const app = await openApp('/pages/test/home', { as: 'shopper', pages })
  // Nothing is asked while the page is opening; the number comes after the wait.
  expect(app.mall.callsOf(demoChatApi.ask)).toEqual([])
  await app.wait(300)
  expect(app.has('124')).toBe(true)
  await app.tap('消息')
  expect(app.has('点了1次')).toBe(true)
  signOut()
  await app.settle()
  expect(app.has('124')).toBe(false)
})

it('asks nothing for a guest, and again when the service could not be reached', async () => {
  const guest = await openApp('/pages/test/home', { pages })
  await guest.wait(300)
  expect(guest.mall.callsOf(demoChatApi.ask)).toEqual([])

  const app = await openApp('/pages/test/home', { as: 'shopper', pages })
  app.mall.lose(demoChatApi.ask)
  await app.wait(300)
  expect(app.has('124')).toBe(false)
  // Returning to the page is what makes the button ask again after the lost call.
  await app.open('/pages/test/next')
  await app.back()
  await app.wait(300)
  expect(app.has('124')).toBe(true)
})
