import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { storedRecord, storedText } from '@/platform/storage'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { answerOf } from './answer'
import { whenSignedOut } from '@/store/signedOut'

/** What the mall gives a member to log in to the chat service with; `user_sign` is a credential. */
export interface ChatLoginRecord {
  sdk_app_id: number | null
  user_id: number | string | null
  user_sign: string | null
  id: number | null
  /** 1: the notice shows each time the chats open; 0 or missing: once a day. */
  chat_dialog_type?: number | null
  chat_dialog_title: string | null
  /** HTML. */
  chat_dialog_rule: string | null
  is_allow_send_number: number
}

/** The mall's notice over the list of chats. */
export interface ChatDialogConfig {
  type: number
  title: string
  content: string
  contentType: string
  isShow: boolean
  confirmText: string
}

/** Of whom a message is and what it says; the mall may refuse it before it is sent. */
export interface SendGateRequest {
  to_user_id: string
  content: string
  is_new_chat: 0 | 1
  type: string
}

/** The mall's own calls around the chat service. */
export const imGateApi = coreApi('', {
  loginInfo: get<Record<string, unknown>, ChatLoginRecord>('im/v1/default/index'),
  imCheck: post<SendGateRequest, unknown>('v1/im/before-send', { once: false }),
  userBehaviorStats: post<Record<string, unknown>, unknown>('v1/im/after-send', { once: false }),
})

const personal = { personal: true }
const entries = {
  login: storedRecord<Partial<ChatLoginRecord>>('im_user_info', () => ({}), personal),
  dialog: storedRecord<Partial<ChatDialogConfig>>('im_chat_dialog_config', () => ({}), personal),
  shownDates: storedRecord<string[]>('im_dialog_shown_dates', () => [], personal),
  isNewChat: storedRecord('isNewChat', () => false, personal),
  pluginType: storedText('IM_plugin_type', personal),
}

/** With what somebody logged in last; empty where nobody did. */
export const storedChatLogin = () => entries.login.get()

/** The days on which the notice was shown that comes once a day. */
export const noticeDays = entries.shownDates

const noLogin: ChatLoginRecord & { isLoading: boolean } = {
  user_sign: null,
  sdk_app_id: null,
  id: null,
  user_id: null,
  isLoading: false,
  chat_dialog_type: 0,
  chat_dialog_title: '',
  chat_dialog_rule: '',
  is_allow_send_number: 0,
}

function dialogWith(type: number, stored: Partial<ChatDialogConfig> = {}): ChatDialogConfig {
  const { title, content, contentType, confirmText } = stored
  return {
    type: stored.type ?? type,
    title: title ?? '',
    content: content ?? '',
    contentType: contentType ?? 'html',
    isShow: false,
    confirmText: confirmText ?? '我已知晓',
  }
}

/** Whatever the mall refuses has one code here. */
async function chatAnswerOf<Data>(...call: Parameters<typeof answerOf<Data>>) {
  const answer = await answerOf(...call)
  return answer.code === 0 ? answer : { ...answer, code: -1 }
}

/** What the chat's pages share, across pages and across runs of the app. */
export const useImStore = defineStore('im', () => {
  const pluginType = ref(entries.pluginType.get())
  /** By the chat service's user id. */
  const userProfileMap = ref<Record<string, unknown>>({})
  const chatDialogConfig = ref(dialogWith(-1, entries.dialog.get()))
  const userIMInfo = ref({ ...noLogin })
  /** The chat that is being written in has just begun. */
  const isNewChat = ref(entries.isNewChat.get())

  const chatDialogType = computed(() => userIMInfo.value.chat_dialog_type)
  const chatDialogTitle = computed(() => userIMInfo.value.chat_dialog_title)
  const chatDialogRule = computed(() => userIMInfo.value.chat_dialog_rule)
  const hasCachedLoginInfo = computed(() =>
    Boolean(userIMInfo.value.sdk_app_id && userIMInfo.value.user_sign),
  )

  function setUserProfileMap(map: Record<string, unknown>) {
    userProfileMap.value = map
  }
  function updateUserProfile({ userID, profile }: { userID: string; profile: unknown }) {
    userProfileMap.value = { ...userProfileMap.value, [userID]: profile }
  }
  function SET_IS_NEW_CHAT(isNew: boolean) {
    isNewChat.value = isNew
    entries.isNewChat.set(isNew)
  }
  function setPluginType(type: string) {
    pluginType.value = type
    entries.pluginType.set(type)
  }
  /** Stored is the record as the mall sent it: with it the chat's pages log in again after a restart. */
  function SET_USER_IM_INFO(record: Partial<ChatLoginRecord>) {
    userIMInfo.value = { ...userIMInfo.value, ...record }
    entries.login.set(record)
  }
  function setChatDialogConfig(change: Partial<ChatDialogConfig>) {
    chatDialogConfig.value = { ...chatDialogConfig.value, ...change }
    const { isShow: _, ...kept } = chatDialogConfig.value
    entries.dialog.set(kept)
  }
  function clearChatDialogCache() {
    chatDialogConfig.value = dialogWith(0)
    entries.dialog.remove()
    entries.shownDates.remove()
  }
  /** The chat forgets the person; the chat service itself is left by its pages. */
  function imLogout() {
    clearChatDialogCache()
    userIMInfo.value = { ...noLogin }
    isNewChat.value = false
    for (const entry of [entries.login, entries.isNewChat, entries.pluginType]) entry.remove()
  }
  whenSignedOut(imLogout)

  function getImLoginInfo(params: Record<string, unknown> = {}) {
    return chatAnswerOf('获取IM登录信息', imGateApi.loginInfo(params), (login) => {
      SET_USER_IM_INFO(login)
      setChatDialogConfig({
        type: login.chat_dialog_type ?? 0,
        title: login.chat_dialog_title ?? '',
        content: login.chat_dialog_rule ?? '',
      })
    })
  }
  function imCheck(message: Pick<SendGateRequest, 'to_user_id' | 'content'>) {
    const is_new_chat = isNewChat.value ? 1 : 0
    return chatAnswerOf('IM消息校验', imGateApi.imCheck({ ...message, type: pluginType.value, is_new_chat }))
  }
  const userBehaviorStats = (params: Record<string, unknown>) =>
    chatAnswerOf('用户行为统计', imGateApi.userBehaviorStats(params))
  const handleChatDialogConfirm = () => setChatDialogConfig({ isShow: false })

  return {
    pluginType,
    userProfileMap,
    chatDialogConfig,
    userIMInfo,
    isNewChat,
    chatDialogType,
    chatDialogTitle,
    chatDialogRule,
    hasCachedLoginInfo,
    setUserProfileMap,
    updateUserProfile,
    SET_IS_NEW_CHAT,
    setPluginType,
    SET_USER_IM_INFO,
    setChatDialogConfig,
    imLogout,
    getImLoginInfo,
    imCheck,
    userBehaviorStats,
    setIsNewChat: SET_IS_NEW_CHAT,
    handleChatDialogConfirm,
    clearChatDialogCache,
  }
})
