import { clerkDesk } from '@/modules/writeOff/clerkDesk'
import { defineWriteOff } from '@/modules/writeOff/defineWriteOff'
import { withQuery } from '@/utils/page/withQuery'
import { apiOf } from './api'

export default withQuery({ type: '' }, ({ type }) =>
  defineWriteOff(clerkDesk(apiOf(type), '/plugins2/Store/writeoff/detail', type)),
)
