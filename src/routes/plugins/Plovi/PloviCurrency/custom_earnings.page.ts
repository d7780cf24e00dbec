import { ploviApi } from '../api'
import { earnings } from '../records'

export default earnings(ploviApi.earnings)
