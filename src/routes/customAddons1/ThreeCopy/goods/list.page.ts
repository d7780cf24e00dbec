import { defineEntranceGoods } from '@/editions/teamBonus/defineEntranceGoods'
import { threeCopyApi } from '../api'

export default defineEntranceGoods({ title: '会员商品', api: threeCopyApi, entrance: 'threeCopyFirst' })
