import TrainingHome from './TrainingHome.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(TrainingHome)
