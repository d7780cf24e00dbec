import PersonalCentre from './PersonalCentre.vue'
import { withTabBar } from './tabs'

export default withTabBar(PersonalCentre)
