import { ploviMerchantApi } from '../api'
import { earnings } from '../records'

export default earnings(ploviMerchantApi.earnings)
