import {
  conversationIDOf,
  groupConversationIDOf,
  type ChatGroup,
  type FriendApplication,
} from '@/modules/chat/records'
import { openConversation } from '@/modules/chat/openChat'
import { useChat } from '@/modules/chat/session'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import type { Contact, UserContact } from './contacts'

/** Does its work and tells what the contact is now; nothing when the card has had its day. */
type Work<Given extends unknown[] = []> = (...given: Given) => Promise<Contact | undefined>

export interface TextItem {
  /** A "textarea" is written for the work of a button. */
  type: 'text' | 'textarea'
  label: string
  data: string
}

export interface InputItem {
  type: 'input'
  label: string
  data: string
  submit: Work<[data: string]>
}

interface SwitchItem {
  type: 'switch'
  label: string
  data: boolean
  submit: Work<[isOn: boolean]>
}

type ContactItem = TextItem | InputItem | SwitchItem

interface ContactButton {
  label: string
  type: 'submit' | 'cancel'
  run: Work
}

interface ContactCard {
  lines: { label: string; data: string | number }[]
  items: ContactItem[]
  buttons: ContactButton[]
}

const service = () => useChat().ready()

const enter = (label: string, conversationID: string, contact: Contact): ContactButton => ({
  label,
  type: 'submit',
  run: async () => {
    openConversation(conversationID)
    return contact
  },
})

function blockItem(contact: UserContact): ContactItem {
  const { userID } = contact.user
  return {
    type: 'switch',
    label: '加入黑名单',
    data: contact.kind === 'blocked',
    async submit(isOn) {
      if (isOn) {
        const ends = contact.kind === 'friend' ? '，好友关系也会解除' : ''
        const content = `确定加入黑名单吗？您将不再收到对方的消息${ends}`
        if (!(await askModal({ content }))) return contact
        await (await service()).addToBlacklist(userID)
        return { kind: 'blocked', user: contact.user }
      }
      await (await service()).removeFromBlacklist(userID)
      return { kind: 'stranger', user: contact.user }
    },
  }
}

function friendCard(contact: UserContact): Omit<ContactCard, 'lines'> {
  const { user } = contact
  const { userID } = user
  return {
    items: [
      {
        type: 'input',
        label: '备注名',
        data: user.remark ?? '',
        async submit(remark) {
          await (await service()).remarkFriend(userID, remark)
          return { kind: 'friend', user: { ...user, remark } }
        },
      },
      blockItem(contact),
    ],
    buttons: [
      enter('发送消息', conversationIDOf(userID), contact),
      {
        label: '删除好友',
        type: 'cancel',
        async run() {
          if (!(await askModal({ content: '确定删除该好友吗？' }))) return contact
          await (await service()).deleteFriend(userID)
          return undefined
        },
      },
    ],
  }
}

function strangerCard(contact: UserContact): Omit<ContactCard, 'lines'> {
  const { user } = contact
  const greeting: ContactItem = {
    type: 'textarea',
    label: '验证信息',
    data: `我是${useChat().userProfile?.nick || '商城会员'}`,
  }
  return {
    items: [greeting, blockItem(contact)],
    buttons: [
      {
        label: '添加好友',
        type: 'submit',
        async run() {
          const isFriend = await (await service()).addFriend(user.userID, greeting.data)
          toast(isFriend ? '已添加为好友' : '好友申请已发送')
          return isFriend ? { kind: 'friend', user } : contact
        },
      },
      { ...enter('发送消息', conversationIDOf(user.userID), contact), type: 'cancel' },
    ],
  }
}

function applicationCard(user: FriendApplication): Omit<ContactCard, 'lines'> {
  return {
    items: [{ type: 'text', label: '验证信息', data: user.wording }],
    buttons: [
      {
        label: '同意',
        type: 'submit',
        async run() {
          await (await service()).acceptFriendApplication(user.userID)
          toast('已添加为好友')
          return { kind: 'friend', user }
        },
      },
      {
        label: '拒绝',
        type: 'cancel',
        async run() {
          await (await service()).refuseFriendApplication(user.userID)
          return undefined
        },
      },
    ],
  }
}

function groupCard(contact: Contact & { group: ChatGroup }): ContactCard {
  const { group, kind } = contact
  const { groupID, memberCount, introduction, notification } = group
  const texts = { 群介绍: introduction, 群公告: notification }
  const join: ContactButton = {
    label: '加入群聊',
    type: 'submit',
    async run() {
      const isIn = await (await service()).joinGroup(groupID)
      toast(isIn ? '已加入群聊' : '入群申请已发送')
      return { kind: isIn ? 'group' : 'foundGroup', group }
    },
  }
  const quit: ContactButton = {
    label: '退出群聊',
    type: 'cancel',
    async run() {
      if (!(await askModal({ content: '确定退出该群聊吗？' }))) return contact
      await (await service()).quitGroup(groupID)
      return undefined
    },
  }
  return {
    lines: [
      { label: '群ID', data: groupID },
      { label: '群人数', data: memberCount },
    ],
    items: Object.entries(texts).flatMap(([label, data]) => (data ? [{ type: 'text', label, data }] : [])),
    buttons: kind === 'group' ? [enter('进入群聊', groupConversationIDOf(groupID), contact), quit] : [join],
  }
}

/** What a contact's card tells and offers. */
export function contactCard(contact: Contact): ContactCard {
  if ('group' in contact) return groupCard(contact)
  const { userID, nick, remark } = contact.user
  const lines = [
    ...(remark && nick ? [{ label: '昵称', data: nick }] : []),
    { label: '用户ID', data: userID },
  ]
  switch (contact.kind) {
    case 'friend':
      return { lines, ...friendCard(contact) }
    case 'stranger':
      return { lines, ...strangerCard(contact) }
    case 'application':
      return { lines, ...applicationCard(contact.user) }
    case 'blocked':
      return { lines, items: [blockItem(contact)], buttons: [] }
    case 'customer':
      return { lines: [], items: [], buttons: [enter('发送消息', conversationIDOf(userID), contact)] }
    case 'me':
      return { lines, items: [], buttons: [] }
  }
}
