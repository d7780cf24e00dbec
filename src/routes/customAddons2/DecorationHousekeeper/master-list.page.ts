import MasterList from './MasterList.vue'
import { withTabBar } from './tabs'

export default withTabBar(MasterList)
