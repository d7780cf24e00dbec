import HotelsHome from './HotelsHome.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(HotelsHome)
