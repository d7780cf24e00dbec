import { defineClientList } from '@/editions/teamBonus/defineClientList'
import { doubleCopyApi } from './api'

export default defineClientList({ api: doubleCopyApi, role: '推荐人：' })
