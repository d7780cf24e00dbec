import { defineEntranceGoods } from '@/editions/teamBonus/defineEntranceGoods'
import { doubleCopyApi } from '../api'

export default defineEntranceGoods({ title: '会员商品', api: doubleCopyApi, entrance: 'doubleCopyFirst' })
