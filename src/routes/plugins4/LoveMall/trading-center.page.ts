import { withNewTabbar } from './newTabbar'
import TradingCentre from './TradingCentre.vue'

export default withNewTabbar(TradingCentre)
