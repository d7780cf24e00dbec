import { defineLevelRights } from '@/modules/distribution/defineLevelRights'
import { gravenelApi } from './api'

export default defineLevelRights({ load: gravenelApi.levels, emptyText: '暂无数据~' })
