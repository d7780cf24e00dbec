import ClientPage from '@/editions/businessCards/ClientPage.vue'
import { withCardTabs } from '@/editions/businessCards/editions'

export default withCardTabs(ClientPage)
