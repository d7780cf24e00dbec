import type { ChatGroup, Conversation } from '@/modules/chat/records'
import { static_img_url } from '@/utils/mall/mall'

export const chatIcon = (file: string) => static_img_url(`addons/IM/icon/${file}`)

/** Most groups have no picture of their own. */
export const pictureOfGroup = ({ avatar }: ChatGroup) => avatar || chatIcon('groups.svg')

export const pictureOfConversation = ({ userProfile, groupProfile }: Conversation) =>
  groupProfile ? pictureOfGroup(groupProfile) : (userProfile?.avatar ?? '')
