import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { storedText } from '@/platform/storage'
import { useTransport } from '@/utils/server/transport'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { imGateApi, useImStore, type ChatLoginRecord } from './im'
import { useRootStore } from '@/store/root'

const login: ChatLoginRecord = {
  sdk_app_id: 1400,
  user_id: 101,
  user_sign: 'signature',
  id: 5,
  chat_dialog_type: 1,
  chat_dialog_title: null,
  chat_dialog_rule: '<p>文明聊天</p>',
  is_allow_send_number: 0,
}
answer(imGateApi.loginInfo, () => login)
answer(imGateApi.imCheck, (message) => message)

let mall: Mall
const restart = () => setActivePinia(createPinia())

beforeEach(() => {
  restart()
  mall = new Mall()
  useTransport(async (call) => ({ status: 200, text: await mall.handle(call) }))
  useRootStore().setToken('demo-101')
})

it('stores the chat login as it came, for the chat’s pages to log in with after a restart', async () => {
  const stored = () => JSON.parse(storedText('im_user_info').get())
  // What the server leaves empty is missing.
  const known = { ...login, chat_dialog_title: undefined }
  expect(await useImStore().getImLoginInfo()).toEqual({ code: 0, data: known })
  expect(stored()).toEqual(known)
  useImStore().SET_USER_IM_INFO({ is_allow_send_number: 1 })
  expect(stored()).toEqual({ is_allow_send_number: 1 })
  expect(useImStore().userIMInfo).toMatchObject({ user_sign: 'signature', is_allow_send_number: 1 })
  restart()
  const im = useImStore()
  expect([im.hasCachedLoginInfo, im.userIMInfo.user_sign]).toEqual([false, null])
  expect(im.chatDialogConfig).toMatchObject({
    type: 1,
    title: '',
    content: '<p>文明聊天</p>',
    confirmText: '我已知晓',
  })
})

it('tells the gate of a chat that has just begun', async () => {
  const im = useImStore()
  im.setPluginType('store')
  im.setIsNewChat(true)
  await im.imCheck({ to_user_id: '7', content: '在吗' })
  expect(mall.callsOf(imGateApi.imCheck)[0]?.query).toEqual({
    to_user_id: '7',
    content: '在吗',
    type: 'store',
    is_new_chat: 1,
  })
})

it('leaves nothing of a person to the next one, not even a reply that was still on its way', async () => {
  const im = useImStore()
  await im.getImLoginInfo()
  const release = mall.hold(imGateApi.loginInfo)
  const late = im.getImLoginInfo()

  useRootStore().signOut()
  useRootStore().setToken('demo-102')
  release()
  await late
  expect(im.hasCachedLoginInfo).toBe(false)
  expect(im.chatDialogConfig.content).toBe('')
  expect(storedText('im_user_info').get()).toBe('')
})

it('answers a failure instead of throwing it', async () => {
  mall.refuseNext(imGateApi.imCheck, '不能发送', { code: 7 })
  expect(await useImStore().imCheck({ to_user_id: '7', content: '在吗' })).toEqual({
    code: -1,
    msg: '不能发送',
    data: null,
  })
  useTransport(() => Promise.reject(new Error('offline')))
  expect(await useImStore().getImLoginInfo()).toMatchObject({ code: -1 })
})
