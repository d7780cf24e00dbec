import { storedText } from '@/platform/storage'
import type { AgentIdentityRecord } from './api'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** A member has chosen as whom they are here. */
    updateRole: AgentIdentityRecord
  }
}

/** As whom a member with several identities is here. */
export const roleEntry = storedText('role_id', { personal: true })
