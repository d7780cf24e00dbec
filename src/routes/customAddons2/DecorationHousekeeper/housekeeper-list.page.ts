import HousekeeperList from './HousekeeperList.vue'
import { withTabBar } from './tabs'

export default withTabBar(HousekeeperList)
