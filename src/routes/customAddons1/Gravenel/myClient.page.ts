import { defineClientList } from '@/modules/teamBonus/defineClientList'
import { gravenelApi } from './api'

export default defineClientList({ api: gravenelApi })
