import ChainStores from './ChainStores.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(ChainStores)
