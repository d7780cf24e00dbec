import { clerkApi } from '@/modules/writeOff/api'
import { clerkDesk } from '@/modules/writeOff/clerkDesk'
import { defineWriteOff } from '@/modules/writeOff/defineWriteOff'

export default defineWriteOff(clerkDesk(clerkApi, '/plugins2/Store/writeoff/detail'))
