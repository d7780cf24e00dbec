import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { playsWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import { savePicture } from './savePicture'

it('shows in WeChat, which takes no downloads, all pictures at once, and lays only those into the web that aren’t there', async () => {
  const app = await openApp('/nowhere', { as: 'shopper' })
  playsWeChat.set('1')
  const onTheWeb = 'https://mall.example.com/a.png'
  const code = 'data:image/png;base64,AAAA'
  await savePicture([onTheWeb, code])
  await app.settle()
  expect(app.mall.callsOf(mallApi.default.posterUpload).map(({ query }) => query.file)).toEqual([code])
  expect(document.querySelector('.van-image-preview img')?.getAttribute('src')).toBe(onTheWeb)
  expect(app.text).toContain('1 / 2 长按图片即可保存')
  expect(phone.saved).toEqual([])
})
