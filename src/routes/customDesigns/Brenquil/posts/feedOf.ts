import { h } from 'vue'
import { openPage } from '@/platform/pages'
import type { PostKind, PostRecord } from '../community'
import dynamics from './dynamics.vue'
import { postKinds } from './kinds'

/** What all lists of posts have in common: `definePostFeed({ title: '情侣墙', ...feedOf(PostKind.wall), list: … })`. */
export const feedOf = (type: PostKind) => ({
  posts: postKinds[type].shared,
  row: (item: PostRecord) => h(dynamics, { item, type }),
  // What was published, deleted or said on other pages shows on the way back.
  reload: 'show' as const,
})

export const openRelease = (type: PostKind) =>
  openPage('/customDesigns/Brenquil/Sarvelle/dynamicSquare/releaseInfo', { type })
