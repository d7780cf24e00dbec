import { refundPage } from '@/modules/refunds/refundPage'

export default refundPage
