import TestHome from './TestHome.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(TestHome)
