import ClientPage from '@/editions/businessCards/ClientPage.vue'
import { withBusinessCardTabs } from '@/editions/businessCards/editions'

export default withBusinessCardTabs(ClientPage)
