import { defineCardList } from '@/editions/businessCards/defineCardList'
import { businessCard } from '@/editions/businessCards/editions'

export default defineCardList(businessCard)
