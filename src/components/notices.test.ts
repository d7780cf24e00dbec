/*
 * Tests components that speak up around a page: the real-name card, the reload after a login, the
 * head of a ledger and the privacy consent. Each is mounted through onPage and set off from
 * outside, by an exposed method, an app event, props or a stubbed wx object. The results are read
 * from callbacks, the route or the text.
 */
import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import comGlobal from './comGlobal.vue'
import krLinearBox from './krLinearBox.vue'
import verifiedCard from './verifiedCard.vue'
import { emitAppEvent } from '@/utils/page/eventHub'

it('sends a person to the real-name check and goes on when they are back', async () => {
  const card = ref<{ open: () => void }>()
  const heard = vi.fn()
  const app = await onPage(() =>
    h(verifiedCard, {
      ref: card,
      RealAuthContent: '请进行企业认证',
      onHandle: () => heard('handle'),
      onClose: () => heard('close'),
    }),
  )
  card.value?.open()
  await app.settle()
  await app.tap('去认证')
  expect([app.route, app.query]).toEqual([
    '/plugins2/RealProof/enterprise_authentication',
    { enterprise_upgrade: '1' },
  ])
  // Leaving for the check must not count as handled; only coming back does. The exact list
  // afterwards also shows that close was never reported.
  expect(heard).not.toHaveBeenCalled()
  await app.back()
  expect(heard.mock.calls).toEqual([['handle']])
})

it('loads a page again for who has just logged in', async () => {
  const update = vi.fn()
  const app = await onPage(() => h(comGlobal, { onUpdate: update }, () => 'the page'))
  emitAppEvent('loginSuccess')
  await app.settle()
  // Exactly one call means that mounting alone does not ask for an update.
  expect(update).toHaveBeenCalledTimes(1)
})

// With no props the head falls back to general words. A custom person's nickname lies one level
// deeper than user_id, and level_name is a separate prop.
it.each([
  ['nobody', {}, ['平台', 'ID:用户id', '会员等级']],
  [
    'somebody else',
    { isCustomInfo: true, customInfo: { user: { nickname: '周启航' }, user_id: 77 }, level_name: '合伙人' },
    ['周启航', 'ID:77', '合伙人'],
  ],
])('heads a ledger with %s', async (_, props, words) => {
  const app = await onPage(() => h(krLinearBox, { navTitle: '推荐奖励', ...props }))
  for (const word of words) expect(app.text).toContain(word)
})

it('asks for consent to the privacy contract where the app is a mini program', async () => {
  const answered = vi.fn()
  const exitMiniProgram = vi.fn()
  // The stub has to stand before the page opens. It reports at once that consent is needed, and
  // passes answered as the function that takes the shopper's answer.
  vi.stubGlobal('wx', {
    getPrivacySetting: ({ success }: { success: (setting: object) => void }) =>
      success({ needAuthorization: true, privacyContractName: '《青禾隐私保护指引》' }),
    onNeedPrivacyAuthorization: (listener: (answer: unknown) => void) => listener(answered),
    openPrivacyContract: () => {},
    exitMiniProgram,
  })
  const app = await onPage(() => 'a page')
  expect(app.text).toContain('《青禾隐私保护指引》')
  await app.tap('同意')
  expect(answered).toHaveBeenCalledWith({ event: 'agree', buttonId: 'agree-btn' })
  expect(app.has('隐私保护指引')).toBe(false)
  vi.unstubAllGlobals()
})
