import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import RichText from './RichText.vue'
import { cleanHtml } from './richText'

it.each([
  ['<p>全场<b>包邮</b></p>', '<p>全场<b>包邮</b></p>'],
  ['<p onclick="steal()">a</p><script>steal()</script>', '<p>a</p>'],
  ['<img src="x" onerror="steal()">', '<img loading="lazy">'],
  [
    '<img src="//cdn.example.com/a.png">',
    '<img src="//cdn.example.com/a.png" loading="lazy" class="awaited">',
  ],
  ['<p>点<b>这里<img src="/a.png"></b></p>', '<p>点<b>这里<img src="/a.png" loading="lazy"></b></p>'],
  ['<img src="/a.png" width="32">', '<img src="/a.png" width="32" loading="lazy">'],
  ['<a href="javascript:steal()">领红包</a>', '<a>领红包</a>'],
  ['<a href="java\tscript:steal()">领红包</a>', '<a>领红包</a>'],
  [
    '<a href="plugins/pages/goods/detail?proId=1">茶</a>',
    '<a href="plugins/pages/goods/detail?proId=1">茶</a>',
  ],
  ['<a href="#">回到顶部</a><a href="#/a">茶</a>', '<a>回到顶部</a><a href="#/a">茶</a>'],
  ['<form action="https://evil.example"><input name="password">密码</form>', '密码'],
  ['<iframe src="https://evil.example"></iframe><svg><script>steal()</script></svg>', ''],
  ['<style>.app{display:none}</style><p id="app" class="page">a</p>', '<p>a</p>'],
  [
    '<div style="position:fixed;z-index:99;color:red;display:flex">a</div>',
    '<div style="color: red; display: flex;">a</div>',
  ],
  [
    '<div style="flex-wrap:wrap;max-width:50%;background-image:url(/a.png)">a</div>',
    '<div style="flex-wrap:wrap;max-width:50%;background-image:url(/a.png)">a</div>',
  ],
  ['<div style="position:fixed">a</div>', '<div>a</div>'],
  [
    '<table border="1"><tbody><tr><td colspan="2" align="center" id="app">a</td></tr></tbody></table>',
    '<table border="1"><tbody><tr><td colspan="2" align="center">a</td></tr></tbody></table>',
  ],
  [
    '<video src="/a.mp4" style="width:640px;height:360px"></video>',
    '<video src="/a.mp4" style="width:640px;height:360px" width="640" height="360"></video>',
  ],
  [
    '<video src="/a.mp4" width="100%" height="auto"></video>',
    '<video src="/a.mp4" width="9" height="16"></video>',
  ],
])('makes of %s %s', (html, clean) => {
  expect(cleanHtml(html)).toBe(clean)
})

it.each(['load', 'error'])('keeps room for a picture until its %s', async (end) => {
  await onPage(() => h(RichText, { html: '<p><img src="/a.png"></p>' }))
  const picture = document.querySelector('.rich-text img')
  expect(picture?.className).toBe('awaited')
  picture?.dispatchEvent(new Event(end))
  expect(picture?.className).toBe('')
})

it('lets a film rest while another page covers it, and leaves one that was paused so', async () => {
  const app = await onPage(() =>
    h(RichText, { html: '<video src="/a.mp4"></video><video src="/b.mp4"></video>' }),
  )
  const [playing, paused] = [...document.querySelectorAll('video')]
  if (!playing || !paused) throw new Error('no films')
  vi.spyOn(playing, 'paused', 'get').mockReturnValue(false)
  const heard: string[] = []
  for (const film of [playing, paused])
    for (const change of ['play', 'pause'] as const)
      film.addEventListener(change, () => heard.push(`${change} ${film.getAttribute('src')}`))
  await app.open('/plugins7/AboutUs/index')
  expect(heard).toEqual(['pause /a.mp4'])
  await app.back()
  expect(heard).toEqual(['pause /a.mp4', 'play /a.mp4'])
})

it('opens links through the app, and pictures in full', async () => {
  const browser = vi.spyOn(window, 'open').mockReturnValue(null)
  const html = `<a href="/plugins/pages/goods/detail?proId=1">看看这款茶</a>
    <a href="https://example.com/">官网</a><img src="https://example.com/a.png" alt="茶园">`
  const app = await onPage(() => h(RichText, { html }))

  await app.tap('官网')
  expect(browser).toHaveBeenCalledWith('https://example.com/', '_blank', 'noopener,noreferrer')
  await app.tap('看看这款茶')
  expect([app.route, app.query]).toEqual(['/plugins/pages/goods/detail', { proId: '1' }])
  await app.back()
  document.querySelector<HTMLElement>('img[alt=茶园]')?.click()
  await app.settle()
  expect(document.querySelectorAll('img[src="https://example.com/a.png"]')).toHaveLength(2)
})
