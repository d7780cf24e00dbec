import Profile from './Profile.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(Profile)
