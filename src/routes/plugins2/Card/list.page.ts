import { defineCardList } from '@/editions/businessCards/defineCardList'
import { olderCard } from '@/editions/businessCards/editions'

export default defineCardList(olderCard)
