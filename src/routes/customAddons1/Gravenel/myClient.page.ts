import { defineClientList } from '@/editions/teamBonus/defineClientList'
import { gravenelApi } from './api'

export default defineClientList({ api: gravenelApi })
