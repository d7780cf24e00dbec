import { defineTeamCentre } from '@/editions/teamBonus/defineTeamCentre'
import { formatAddress } from '@/platform/pages'
import { homeRoute } from '@/store/root'
import { $share, sharePage } from '@/utils/sharing/share'
import { gravenelApi } from './api'

/** The home page binds who comes by this link to the member. */
const invite = (gravenelId: number | string = '') =>
  sharePage($share.initShareUrl({}, formatAddress({ route: homeRoute, query: { gravenelId } })))

export default defineTeamCentre({
  title: '合伙人中心',
  api: gravenelApi,
  ways: ({ user_id }) => [
    { name: '我的客户', icon: 'friends-o', opens: '/customAddons1/Gravenel/myClient' },
    { name: '权益中心', icon: 'medal-o', opens: '/customAddons1/Gravenel/equityCenter' },
    { name: '分红池', icon: 'balance-list-o', opens: '/customAddons1/Gravenel/bonusPool' },
    { name: '邀请好友', icon: 'share-o', run: () => invite(user_id) },
  ],
})
