import { expect, it } from 'vitest'
import { h } from 'vue'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import AvatarPicture from './AvatarPicture.vue'
import SpecialInfo from './SpecialInfo.vue'
import { usePage } from '@/platform/pages'

it('shows the mall’s own face for one whose picture has died', async () => {
  const app = await onPage(() => h(AvatarPicture, { src: '/static/avatar/gone.svg' }))
  const [picture] = app.screen.flatMap((layer) => [...layer.querySelectorAll('img')])
  expect(picture?.getAttribute('src')).toBe('/static/avatar/gone.svg')
  picture?.dispatchEvent(new Event('error'))
  await app.settle()
  expect(picture?.getAttribute('src')).toContain('avatar')
  expect(picture?.getAttribute('src')).not.toContain('gone')
})

it('blanks a page and its title where the mall hides such', async () => {
  const clinic = {
    setup() {
      usePage({ title: '科室' })
      return () => h(SpecialInfo, () => '挂号预约')
    },
  }
  const pages = { '/clinic': async () => ({ default: clinic }) }
  const mall = new Mall()
  expect((await openApp('/clinic', { mall, pages })).text.trim()).toBe('科室 挂号预约')
  mall.of(mallConfig).is_hidden_special_info = 1
  expect((await openApp('/clinic', { mall, pages })).text.trim()).toBe('')
})
