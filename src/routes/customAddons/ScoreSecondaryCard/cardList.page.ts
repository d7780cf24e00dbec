import { defineCardShop } from '@/editions/serviceCards/defineCardShop'
import { scoreCardApi } from './api'

export default defineCardShop(scoreCardApi.cards)
