import { expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import SharedMembers from '@tests/fixtures/SharedMembers.vue'
import { openApp } from '@tests/kit'

it('gives templates the mall as it is now', async () => {
  const app = await openApp('/test/shared', {
    pages: { '/test/shared': async () => ({ default: SharedMembers }) },
  })
  expect(app.text).toContain('￥12.50 2027年01月01日 138****0001 #e3342f 未安装')
  const root = useRootStore()
  root.setMallConfig({
    ...root.mallConfig,
    theme_color: '#0a0',
    basic: { dollars_symbol: '$' },
    addons: ['OperationCenter'],
  })
  await app.settle()
  expect(app.text).toContain('$12.50 2027年01月01日 138****0001 #0a0 已安装')
})
