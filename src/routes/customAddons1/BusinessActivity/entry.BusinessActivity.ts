import type { EntryHooks } from '@/decorate/entryHooks'
import { signInToActivity } from './signIn'

export default {
  homeOpened: signInToActivity,
  loggedIn: signInToActivity,
  userShown: signInToActivity,
} satisfies EntryHooks
