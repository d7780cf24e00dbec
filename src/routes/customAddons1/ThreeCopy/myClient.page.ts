import { defineClientList } from '@/editions/teamBonus/defineClientList'
import { threeCopyApi } from './api'

export default defineClientList({ api: threeCopyApi, role: '推荐人：' })
