import { clerkApi, clerkCalls } from '@/modules/writeOff/api'
import { storeAdmin } from '@/utils/session/backOffices'

/** In the name of the store whose back office is open. */
export const storeClerkApi = storeAdmin.api('store/v2/store', clerkCalls)

export const isAdmin = (type: string) => type === 'admin'
export const apiOf = (type: string) => (isAdmin(type) ? storeClerkApi : clerkApi)
