import { defineClientList } from '@/editions/teamBonus/defineClientList'
import { threeCopyApi } from './api'

const { clientHead, agents } = threeCopyApi

export default defineClientList({ api: { clientHead, clients: agents }, who: '代理', role: '推荐人：' })
